namespace Brinewake.Wire;

/// <summary>Asks for the winners of a way to play: all champions, and the first places of the last month and the last week.</summary>
/// <param name="ContentType">"quickmatch", "singleplayer" or "battlerated".</param>
public sealed record GetHallOfFameContent(string ContentType) : ICall<GetHallOfFameContent.Answer>
{
    public const string Quickmatch = "quickmatch";
    public const string Singleplayer = "singleplayer";
    public const string BattleRated = "battlerated";
    public static string Name => "GetHallOfFameContent";

    /// <summary>The score of a champion is the number of his championships.</summary>
    public sealed record Answer(Section? Champions = null, Section? Championship = null, Section? Weekly = null);

    public sealed record Section(LeaderboardRow[] Leaderboard);
}
