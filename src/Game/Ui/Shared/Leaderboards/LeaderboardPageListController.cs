/*
 * Fills the row list from one page of a board. DrawContent empties the list, adds the buttons that
 * lead upward, then the rows with a headline at each change of tier, and last the button for the
 * next places. While adding, it notes where the player's own row lands and scrolls there at the
 * end.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>
/// The rows of a board, with the player's own one in the middle. At their ends stand the ways to other places. Rated players stand below the
/// names of their tiers.
/// </summary>
sealed class LeaderboardPageListController(RowList list) : Component
{
    const float HeadlineHeight = 30;

    public static LeaderboardPageListController Make(SceneObject parent)
    {
        var list = Kit.Rows(parent, "Rows");
        return list.View.Owner.Add(new LeaderboardPageListController(list));
    }

    public void DrawContent(LeaderboardPageData page)
    {
        var board = page.Current;
        int? own = null, tier = null;
        list.Clear();
        AddWaysUp(page);
        foreach (var row in page.Rows)
        {
            var rating = QVHelper.SafeIntCast(row.Score);
            // The tier begins as null, so the first row of a battle-rated board gets a headline;
            // later rows get one when their rank differs from the row before. Ranks 5, 5, 4 give
            // headlines above the first and third rows.
            if (board.LeaderboardType == LeaderboardType.BattleRatedMatch
                && LeaderboardSettings.GetBattleRatingData(rating, board.UseBattleRatedSeasonRanks) is var reached && reached.Rank != tier)
            {
                tier = reached.Rank;
                list.Add(holder => HeadlineListEntry.Make(holder).Init(reached.GetTitle(), reached.BackgroundColor), HeadlineHeight);
            }
            // Read before the row is added, the count is the row's own index, with buttons and
            // headlines included.
            if (row.PlayerId == Profile.UniqueId)
                own = list.Count;
            list.Add(holder => LeaderboardListEntry.Make(holder, row, board), LeaderboardListEntry.HeightOf(row));
        }
        if (page.HasNext)
            AddWays([("Ranking/Next places", page.ShowNext)]);
        if (own is { } index)
            list.Begin(index);
        else
            list.View.JumpToStart();
    }

    void AddWaysUp(LeaderboardPageData page)
    {
        List<(string, Action)> ways = [];
        if (page.HasPrevious)
            ways.Add(("Ranking/Previous places", page.ShowPrevious));
        // At most one of these two shows. The way to the top needs a first row below rank 1, so an
        // empty page does not offer it.
        if (page.OffersAroundMe && !page.IsAroundMe)
            ways.Add(("Ranking/My place", () => page.SetAroundMe(true)));
        else if (page.IsAroundMe && page.Rows is [{ Rank: > 1 }, ..])
            ways.Add(("Ranking/To the top", () => page.SetAroundMe(false)));
        if (ways.Count > 0)
            AddWays(ways);
    }

    void AddWays(IReadOnlyList<(string Term, Action Go)> ways) => list.Add(holder =>
    {
        holder.Add(new Row { Spacing = Look.Gap });
        foreach (var (term, go) in ways)
            Kit.SecondaryButton(holder, term, go).Title!.Style = Look.Control with { Size = 20 };
    }, Look.TouchHeight);
}
