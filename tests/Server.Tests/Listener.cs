namespace Brinewake.Server.Tests;

/// <summary>A game that hears others, as far as that goes.</summary>
sealed class Listener : IAsyncDisposable
{
    readonly TestLine line;
    readonly List<Record> heard = [];

    Listener(TestLine line)
    {
        this.line = line;
        line.Line.Noticed += notice => heard.Add(Json.AsRecord(Json.AsRecord(Json.Read(notice.Text))["data"]));
    }

    public IServerLine Line => line.Line;
    public string Id => Line.ProfileId!;

    public static async Task<Listener> Open(TestLine line, string? id = null)
    {
        var listener = new Listener(line);
        await line.Arrive(id);
        return listener;
    }

    public Task<Answer> Call<T>(T request) where T : ICall => line.Call(request);
    public Task<Answer> Call(string name, object request, string? id = null) => line.Call(name, request, id);

    /// <summary>Waits until so many notices have come, and gives what each says.</summary>
    public Task<T[]> Hear<T>(int count, Func<Record, T> read) => Until(read, said => said.Length >= count);

    public async Task<T[]> Until<T>(Func<Record, T> read, Func<T[], bool> condition)
    {
        T[] said = [];
        await line.Until(() => condition(said = [.. heard.Select(read)]), () => $"Nothing has come but: {string.Join(", ", said)}");
        return said;
    }

    /// <summary>Words as a game sends them.</summary>
    public static string Write(string words, ChatMessageType type = ChatMessageType.TextMessage) =>
        new ChatRecord { ChatMessageType = type, Message = words }.ToJSON();

    public static ChatRecord Read(Record said)
    {
        var read = new ChatRecord();
        read.FromJSON((string)Json.AsRecord(said["content"])["text"]!);
        return read;
    }

    public static string Text(Record said) => Read(said).Message!;

    public ValueTask DisposeAsync() => line.DisposeAsync();
}
