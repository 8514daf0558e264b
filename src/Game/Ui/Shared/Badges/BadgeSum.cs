namespace Quarvel.Corvane.Interface;

/// <summary>
/// Says on a tab or a button how much is new behind it. What it counts is chosen when it is made:
/// <c>Kit.Badge(tab.Owner, new BadgeSum { NewPaintJobs = true, FleetType = FleetType.German })</c>. It follows all of it by itself.
/// </summary>
public sealed class BadgeSum : BadgeController
{
    /// <summary>Who has played more than so many matches is asked for his name.</summary>
    const int MatchesWithoutName = 2;
    Profile profile = null!;

    /// <summary>Ships of which the last plan was found, and at which the player has not looked.</summary>
    public bool CompletedBlueprints { get; init; }
    public bool NewPaintJobs { get; init; }

    /// <summary>A ship that the player's universal blueprints complete by now, and at which he has not looked.</summary>
    public bool ShipWithinReach { get; init; }
    public bool News { get; init; }

    /// <summary>A player who keeps coming back has no name yet.</summary>
    public bool NoUserName { get; init; }
    public bool Emblems { get; init; }
    public bool Frames { get; init; }
    public bool OuterFrames { get; init; }
    public bool NamePlates { get; init; }
    public bool Gifts { get; init; }

    /// <summary>A ship that the daily battles have brought, and that waits to be claimed.</summary>
    public bool DailyShip { get; init; }

    /// <summary>Counts only ships of this nation, and their paint. So do the next two.</summary>
    public FleetType? FleetType { get; set { field = value; OnUpdateCounter(); } }
    public UnitType? UnitType { get; set { field = value; OnUpdateCounter(); } }

    /// <summary>One ship of the nation and the kind: 0 is the nation's own design.</summary>
    public int? UniqueBattleUnitId { get; set { field = value; OnUpdateCounter(); } }

    public override int Count =>
        (CompletedBlueprints ? profile.Blueprints.Count(ship => ship.IsNewShip && IsCounted(ship)) : 0)
        + (ShipWithinReach && ShipPurchase.NewWithinReach is { } near && IsCounted(near) ? 1 : 0)
        + (NewPaintJobs ? CountNewPaintJobs() : 0)
        + (News ? Social.News.UnreadCount : 0)
        + (NoUserName && profile.ChosenName.Length == 0 && profile.Statistics.GamesTotal > MatchesWithoutName ? 1 : 0)
        + (Emblems ? CountNew(profile.Emblems) : 0)
        + (Frames ? CountNew(profile.Frames) : 0)
        + (OuterFrames ? CountNew(profile.OuterFrames) : 0)
        + (NamePlates ? CountNew(profile.NamePlates) : 0)
        + (Gifts ? Social.Gifts.UnclaimedCount : 0)
        + (DailyShip && DailyBattlesSettings.IsRewardDue ? 1 : 0);

    protected override void Enabled()
    {
        profile = Profile.Instance;
        profile.Blueprints.Saved += OnUpdateCounter;
        profile.Emblems.Saved += OnUpdateCounter;
        profile.Frames.Saved += OnUpdateCounter;
        profile.OuterFrames.Saved += OnUpdateCounter;
        profile.NamePlates.Saved += OnUpdateCounter;
        PaintJobManager.NewPaintJobsChanged += OnUpdateCounter;
        Social.News.On_UnreadNewsCountChanged += OnUpdateCounter;
        Social.Gifts.On_NewGiftsReceived += OnUpdateCounter;
        DailyBattlesSettings.Changed += OnUpdateCounter;
        FreeBlueprintCurrency.OnAmountChanged += OnBalanceChanged;
        Profile.On_ProfileDisplayNameChanged += OnDisplayNameChanged;
        base.Enabled();
    }

    protected override void Disabled()
    {
        base.Disabled();
        profile.Blueprints.Saved -= OnUpdateCounter;
        profile.Emblems.Saved -= OnUpdateCounter;
        profile.Frames.Saved -= OnUpdateCounter;
        profile.OuterFrames.Saved -= OnUpdateCounter;
        profile.NamePlates.Saved -= OnUpdateCounter;
        PaintJobManager.NewPaintJobsChanged -= OnUpdateCounter;
        Social.News.On_UnreadNewsCountChanged -= OnUpdateCounter;
        Social.Gifts.On_NewGiftsReceived -= OnUpdateCounter;
        DailyBattlesSettings.Changed -= OnUpdateCounter;
        FreeBlueprintCurrency.OnAmountChanged -= OnBalanceChanged;
        Profile.On_ProfileDisplayNameChanged -= OnDisplayNameChanged;
    }

    void OnDisplayNameChanged(string name) => OnUpdateCounter();
    void OnBalanceChanged(int amount) => OnUpdateCounter();

    static int CountNew(IReadOnlyList<IDecoration> owned) => owned.Count(static adornment => adornment.IsNew);

    bool IsCounted(Blueprint blueprint) =>
        (FleetType ?? blueprint.FleetType) == blueprint.FleetType && (UnitType ?? blueprint.UnitType) == blueprint.UnitType
        && (UniqueBattleUnitId ?? blueprint.UniqueBattleUnitId) == blueprint.UniqueBattleUnitId;

    int CountNewPaintJobs() => (FleetType, UnitType, UniqueBattleUnitId) switch
    {
        ({ } fleet, { } unit, { } id) => PaintJobManager.New.Of(unit, fleet, id).Count,
        ({ } fleet, { } unit, _) => PaintJobManager.New.CountOf(unit, fleet),
        ({ } fleet, _, _) => PaintJobManager.New.CountOf(fleet),
        (_, { } unit, _) => PaintJobManager.New.CountOf(unit),
        _ => PaintJobManager.New.Count,
    };
}
