using System.Globalization;
using System.Text.Json;

namespace Brinewake.Wire;

/// <summary>The answer to a call: its status, why it was refused, and the text in the shape that the game unwraps.</summary>
public readonly record struct Answer(int Status, int Reason, string Text)
{
    const int Good = 200;

    /// <summary>What the caller's line begins to hear, with the order after which it does, and what it no longer hears, without one.</summary>
    public string? Topics { get; init; }

    public bool IsGood => Status == Good;

    /// <summary>What a service tells: the members of this JSON object stand in "data" themselves.</summary>
    public static Answer OfService(string data, DateTimeOffset now)
    {
        var members = data.AsSpan().Trim()[1..^1].Trim();
        return Compose("", members, members.IsEmpty ? "" : ",", now);
    }

    /// <summary>What a script returned stands in "response".</summary>
    public static Answer OfScript(string response, DateTimeOffset now) => Compose("\"response\":", response, ",", now);

    public static Answer Refused(int status, int reason, string message) => new(status, reason, Json.Write(new Record
    {
        ["status"] = status, ["reason_code"] = reason, ["status_message"] = message,
    }));

    /// <summary>For whoever has changed to another account since he asked.</summary>
    public static Answer OfAccountLeft() => Refused(403, Wire.Reason.AccountLeft, "Another account is open by now.");

    /// <summary>What a good answer carries, read as this form.</summary>
    public T Read<T>()
    {
        using var answer = JsonDocument.Parse(Text);
        var data = answer.RootElement.GetProperty("data");
        return Forms.Read<T>((data.TryGetProperty("response", out var response) ? response : data).GetRawText());
    }

    /// <summary>Joins them at once: an answer may be long, and each step between would be a copy of it.</summary>
    static Answer Compose(string name, ReadOnlySpan<char> members, string comma, DateTimeOffset now) => new(Good, Wire.Reason.None, string.Concat(
        $"{{\"status\":{Good},\"data\":{{{name}", members, string.Create(CultureInfo.InvariantCulture, $"{comma}\"server_time\":{now.ToUnixTimeMilliseconds()}}}}}")));
}
