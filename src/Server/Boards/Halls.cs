namespace Brinewake.Server.Boards;

/// <summary>Which boards a hall of fame shows.</summary>
/// <param name="Champions">Who has won most championships.</param>
/// <param name="Championship">Its last period that has closed, and the same of a week.</param>
sealed record Halls(string Champions, string Championship, string? Weekly = null)
{
    static readonly Dictionary<string, Halls> all = new()
    {
        [GetHallOfFameContent.Quickmatch] = new(
            LeaderboardId.ChampQuickmatchChampions, LeaderboardId.ChampQuickmatchChampionship, LeaderboardId.ChampQuickmatchWeekly),
        [GetHallOfFameContent.Singleplayer] = new(
            LeaderboardId.ChampSingleplayerChampions, LeaderboardId.ChampSingleplayerChampionship, LeaderboardId.ChampSingleplayerWeekly),
        [GetHallOfFameContent.BattleRated] = new(BoardKind.RatedChampions, BoardKind.RatedSeason),
    };

    public static IEnumerable<(string Board, string Champions)> Championships =>
        all.Values.Select(static hall => (hall.Championship, hall.Champions));

    public static Halls? Find(string contentType) => all.GetValueOrDefault(contentType);
}
