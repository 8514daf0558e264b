namespace Brinewake.Wire;

/// <summary>Begins a private tournament with players who have accepted the caller's invitation.</summary>
/// <param name="MatchData">Its <see cref="BracketRecord"/>, with the first round drawn.</param>
public sealed record CreateEliminationMatch(CreateEliminationMatch.PlayerName[] PlayerIds, Record MatchData) : ICall<CreateEliminationMatch.Answer>
{
    public static string Name => "elimination/CreateEliminationMatch";

    /// <param name="Platform">Which service has given out the id: always this one.</param>
    public sealed record PlayerName(string Id, string Platform = PlayerName.OwnPlatform)
    {
        public const string OwnPlatform = "BW";
    }

    public sealed record Answer(string MatchId, string ChannelId, ChannelHistory Channel);
}
