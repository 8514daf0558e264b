namespace Brinewake.Wire;

/// <summary>Asks for the quick matches that have counted for a player this week. Only the people behind the game hear of them.</summary>
public sealed record GetRankedGames(string UserId) : ICall<GetRankedGames.Answer>
{
    public static string Name => "editor/GetRatedGames";

    /// <param name="Games">From the oldest on.</param>
    /// <param name="OpponentsMatchData">How he stands against each opponent, as his game keeps it.</param>
    public sealed record Answer(Document[] Games, Document? OpponentsMatchData);
}
