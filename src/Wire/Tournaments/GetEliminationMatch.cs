namespace Brinewake.Wire;

/// <summary>Reads a tournament in which the player takes part. That it is gone, or not his, is <see cref="Reason.NoSuchTournament"/>.</summary>
public sealed record GetEliminationMatch(string MatchId, string? OwnerId = null) : ICall<GetEliminationMatch.Answer>
{
    public static string Name => "elimination/GetEliminationMatch";

    /// <param name="Match">With "matchId", "matchState", "version", "status" and "players", the owner first.</param>
    public sealed record Answer(Record Match, string ChannelId, ChannelHistory Channel)
    {
        /// <summary>Only when winning the tournament has just been booked.</summary>
        public Dictionary<string, long>? Statistics { get; init; }
    }
}
