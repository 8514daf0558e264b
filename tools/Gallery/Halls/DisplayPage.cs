/*
 * Sets the honor, the clock and the rating days, then makes a list with one display to a row. Last
 * it puts the tooltips of four rows into open bubbles at the right, so that they are seen without
 * a pointer. The rows have to exist by then, for the bubbles take their content from them.
 */
namespace Brinewake.Gallery.Halls;

/// <summary>What tells something about a player in a few signs, and beside it what the pointer brings.</summary>
sealed class DisplayPage : Component
{
    static readonly ChampionshipStats career = new(new() { ["cqmwT1"] = 2L, ["cqmwT4"] = 5L, ["cspcT2"] = 1L });

    protected override void Created()
    {
        Honor.ImportData(new() { ["HonorFinishedGames"] = 200L });
        // Noon on a Friday in UTC, weekday 5, which is the first of the two days set below.
        ServerDateTime.Set(new DateTimeOffset(2026, 12, 25, 12, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds());
        BattleRatingMatchSettings.OnProcessBackendDataConstants(new() { ["MINDayOfWeek"] = 5L, ["MAXDayOfWeek"] = 6L });
        var list = Kit.Column(Owner, "Displays", 10);
        list.Element!.Place(new(0, 1), new(0, 1), new(0, 1), new(20, -20), new(400, 500));
        RankDisplay.Make(Row("Rank"), 34).SetRank(25);
        HonorDisplay.Make(Row("Honor"), 30).SetHonor(HonorState.Honorable, 185, 15, 0, isPlayer: true);
        HonorDisplay.Make(Row("New"), 30).SetHonor(HonorState.Undefined, 30, 4, 3, isPlayer: false);
        ChampionshipMedalDisplay.Make(Row("Medals"), slots: 2, height: 36).Init(LeaderboardType.None, career);
        FlagDisplay.Make(Row("Flag"), 36).Init("NO");
        BattleRatingDisplay.Make(Row("Rating")).Init(1140);
        UserOnlineStateDisplay.Make(Row("State")).Sized(share: 1).Init(UserOnlineStatus.Playing);
        var portrait = Kit.Box(Row("Laurel"), "Portrait", 64, 64);
        LaurelDisplay.Make(portrait, 64).SetLaurel(LaurelType.Champion);
        BattleRatedInfoDisplay.Make(Row("Rated"));
        // In portrait the bubbles move down by 450 to leave room for the list: the one for Rank
        // goes from 20 to 470.
        var belowList = Host.Current.Screen.IsLandscape ? 0 : 450;
        foreach (var (name, top) in new[] { ("Rank", 20), ("Honor", 90), ("New", 262), ("Medals", 390) })
        {
            // Each name must be that of a row above whose display has a tooltip; for another the
            // lookup gives null and the page fails here.
            var bubble = Kit.Bubble(Owner, "", default, list.Find(name)!.GetInTree<Tooltip>()!.Content);
            bubble.Element!.Place(new(1, 1), new(1, 1), new(1, 1), new(-20, -top - belowList), bubble.Element.Size);
        }

        SceneObject Row(string name)
        {
            var row = Kit.Row(list, name);
            Kit.Note(row, text: name).Sized(70);
            return row;
        }
    }
}
