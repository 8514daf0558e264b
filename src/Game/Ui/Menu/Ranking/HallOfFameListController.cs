namespace Quarvel.Corvane.Interface;

/// <summary>The champions, each with a plate, and below them who has won the last month and the last week.</summary>
sealed class HallOfFameListController(RowList list) : Component
{
    const float LeastWidth = 430;
    const float HeadingHeight = 30;
    const int Winners = 3;

    public static HallOfFameListController Make(SceneObject parent)
    {
        var list = Kit.Rows(parent, "Winners", cellWidth: LeastWidth, spacing: Look.Gap);
        return list.View.Owner.Add(new HallOfFameListController(list));
    }

    /// <summary>Answers whether anybody has won anything.</summary>
    public bool DrawContent(LeaderboardType board, HallOfFameData data)
    {
        list.Clear();
        if (data.Champions.Count > 0)
            AddHeading("Ranking/Champions");
        list.Add(data.Champions, (holder, row) => HallOfChampionsPlate.Make(holder, board, row), HallOfChampionsPlate.Height);
        AddWinners(data, LeaderboardChampionshipType.Championship, board == LeaderboardType.BattleRatedMatch ? "Ranking/Last season" : "Ranking/Last month");
        AddWinners(data, LeaderboardChampionshipType.Weekly, "Ranking/Last week");
        return list.Count > 0;
    }

    void AddWinners(HallOfFameData data, LeaderboardChampionshipType championship, string term)
    {
        var winners = Enumerable.Range(1, Winners)
            .Select(rank => data.GetLeaderboardEntryContent(championship, rank)).OfType<LeaderboardRow>().ToList();
        if (winners.Count == 0)
            return;
        AddHeading(term);
        list.Add(winners, static (holder, row) => LeaderboardListEntry.Make(holder, row), LeaderboardListEntry.Height);
    }

    void AddHeading(string term) => list.Add(
        holder => HeadlineListEntry.Make(holder).Init(Texts.Of(term), Rgba.Clear), HeadingHeight, isWide: true);
}
