namespace Quarvel.Corvane.Interface;

/// <summary>Where the player stands on a board, how long it still runs, and what the places pay.</summary>
sealed class LeaderboardStanding : Component
{
    public const float Height = 196;

    /// <summary>The steps rise to the right, so the words have the upper left corner.</summary>
    const float ShareOfFigures = 0.6f;
    Label caption = null!;
    Label place = null!;
    Label time = null!;
    Row beside = null!;
    Column below = null!;
    SceneObject clock = null!;
    PayoutStairs stairs = null!;
    LeaderboardData? shown;

    public static LeaderboardStanding Make(SceneObject parent) => Kit.Box(parent, "Standing").Add(new LeaderboardStanding());

    public void Init(LeaderboardPageData page)
    {
        shown = page.Current;
        var own = shown.OwnRow;
        caption.Text = own is null || shown.LeaderboardSize < 1 ? Texts.Of("Ranking/Your place")
            : Texts.Of("Ranking/Your place among {count}", ("count", shown.LeaderboardSize));
        place.Style = Look.Display with { Size = own is null ? 32 : 78 };
        // On a wide screen the steps are so high that the time has room below the place, and words are lower than a figure.
        var isBelow = own is null || Host.Current.Screen.IsLandscape;
        (beside.On, below.On, below.Spacing) = (!isBelow, isBelow, own is null ? 0 : -10);
        place.Text = own is not null ? Figures.Write(own.Rank)
            : page.IsLoading || page.Failure is not null || !shown.LacksPlayer ? "–"
            : Texts.Of(shown.HasEnded ? "Ranking/None" : "Ranking/None yet");
        stairs.Init(page);
        time.Text = TellTime();
        clock.Active = time.Text.Length > 0;
    }

    protected override void Created()
    {
        stairs = PayoutStairs.Make(Owner);
        caption = Kit.Caption(Owner, "Ranking/Your place", name: "Caption");
        Top(caption.Owner, 0, 20, 0.72f);
        var figures = Kit.Row(Owner, "Figures");
        beside = figures.Get<Row>()!;
        below = figures.Add(new Column { On = false });
        Top(figures, 17, 70, ShareOfFigures);
        place = Kit.Display(figures, text: "", align: TextAlign.Left, name: "Place");
        (place.Wraps, place.Tint) = (false, Look.Gain);
        // On a high screen the first steps would reach into a time below the place.
        clock = Kit.Row(figures, "Time", 50, spacing: 6).Sized(0, share: 1);
        clock.Get<Row>()!.Align = new(0, 1);
        Kit.Sign(clock, Icon.Clock, Look.Quiet, 18);
        time = Kit.Note(clock, text: "").Sized(0, share: 1);
        (time.Wraps, time.Overflow) = (false, TextOverflow.Shrink);
        time.Owner.Add(new RemainingTimeDisplay(TellTime));

        static void Top(SceneObject part, float from, float height, float share) =>
            part.Element!.Place(new(0, 1), new(share, 1), new(0, 1), new(0, -from), new(0, height));
    }

    /// <summary>Nothing where nothing ends.</summary>
    string TellTime()
    {
        if (shown is { LeaderboardType: LeaderboardType.BattleRatedMatch, RotationType: LeaderboardRotationType.Weekly })
            return BattleRatingMatchSettings.TellOpening();
        if (shown?.GetRemainingTime() is not { Length: > 1 } left)
            return "";
        return Texts.Of("System/Time left: {time}", ("time", left));
    }
}
