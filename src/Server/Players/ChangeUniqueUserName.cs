using System.Text.Json.Serialization;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Players;

/// <summary>Gives the player a name that nobody else has.</summary>
sealed class ChangeUniqueUserName(OwnNames names)
    : NamedScript<ChangeUniqueUserName.Request, ChangeUniqueUserName.Answer>("ChangeUniqueUserName")
{
    /// <summary>An account without such a name is forced to take one, and offers others in case its own is taken.</summary>
    public sealed record Request(string Name, bool ForceNameChange = false, string[]? AlternativeNames = null);

    /// <summary>A failure tells why, in the form of a refused call.</summary>
    public sealed record Answer
    {
        public Dictionary<string, long>? Statistics { get; init; }
        public string? UniqueName { get; init; }
        public bool? Failed { get; init; }

        [JsonPropertyName("reason_code")]
        public int? ReasonCode { get; init; }

        [JsonPropertyName("status_message")]
        public string? StatusMessage { get; init; }
    }

    protected override async Task<Answer> Run(Player player, Request request)
    {
        if (!OwnNames.MayChange(player))
            return Fail(Reason.NoToken, "You need a token for that.");
        var isForced = request.ForceNameChange && !player.Record.HasOwnName;
        string[] wanted = isForced ? [request.Name, .. request.AlternativeNames ?? []] : [request.Name];
        return await names.Take(player, isForced, wanted) is { } name
            ? new Answer { Statistics = player.Record.Statistics, UniqueName = name }
            : Fail(Reason.NameTaken, "Somebody else has this name.");
    }

    static Answer Fail(int reason, string message) => new() { Failed = true, ReasonCode = reason, StatusMessage = message };
}
