namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class BadgeTests : GameTest
{
    public BadgeTests()
    {
        Find(UnitType.Carrier, FleetType.German);
        Find(UnitType.Carrier, FleetType.Japanese);
        Find(UnitType.Submarine, FleetType.German);
        Find(UnitType.Submarine, FleetType.Neutral);
        Profile.Instance.Blueprints.Save();
        foreach (var (unit, ship) in new[] { (UnitType.Carrier, 0), (UnitType.Carrier, 7), (UnitType.Cruiser, 0) })
            PaintJobManager.AddPaintJobId(unit, FleetType.German, ship, "P4_V2", isNew: true);

        static void Find(UnitType unit, FleetType nation) =>
            Profile.Instance.Blueprints.GetOrAdd((unit, nation, 0), () => new(unit, nation)).State = BlueprintState.Unlocked;
    }

    public static TheoryData<FleetType?, UnitType?, int?, int, int> Filters => new()
    {
        { null, null, null, 3, 3 },
        { FleetType.German, null, null, 2, 3 },
        { null, UnitType.Carrier, null, 2, 1 },
        { FleetType.German, UnitType.Carrier, null, 1, 2 },
        { FleetType.German, UnitType.Carrier, 7, 0, 1 },
    };

    [Theory]
    [MemberData(nameof(Filters))]
    public void A_sum_counts_only_what_stands_behind_its_button(FleetType? nation, UnitType? unit, int? ship, int ships, int coats)
    {
        var (found, painted) = (Wear(new BadgeSum { CompletedBlueprints = true }), Wear(new BadgeSum { NewPaintJobs = true }));
        foreach (var badge in new[] { found, painted })
            (badge.FleetType, badge.UnitType, badge.UniqueBattleUnitId) = (nation, unit, ship);
        Assert.Equal((Shown(ships), Shown(coats)), (Read(found), Read(painted)));

        static string? Shown(int count) => count > 0 ? $"{count}" : null;
    }

    [Fact]
    public void A_chosen_entry_is_no_longer_new_and_its_tab_counts_one_less()
    {
        var tab = Wear(new BadgeSum { CompletedBlueprints = true, NewPaintJobs = true, Emblems = true });
        var emblem = new Emblem(5) { IsNew = true };
        Profile.Instance.Emblems.Add(emblem);
        Assert.Equal("7", Read(tab));
        BadgeDelayedDismiss[] entries =
        [
            Wear(new BadgeCompletedBlueprint(Profile.GetBlueprint(UnitType.Carrier, FleetType.German, 0)!)),
            Wear(new BadgeNewPaintJob(UnitType.Carrier, FleetType.German, 7, "P4_V2")),
            Wear(new BadgeDecoration(emblem)),
        ];
        Assert.All(entries, static entry => Assert.Equal("New", Read(entry)));
        Array.ForEach(entries, static entry => entry.SetWatched());
        Assert.All(entries, static entry => Assert.Null(Read(entry)));
        Assert.Equal("4", Read(tab));
        RestartProcess(saves: true);
        Assert.Equal("4", Read(Wear(new BadgeSum { CompletedBlueprints = true, NewPaintJobs = true, Emblems = true })));
    }

    [Fact]
    public void What_needs_only_a_look_is_seen_after_a_while()
    {
        var entry = Wear(new BadgeNewPaintJob(UnitType.Cruiser, FleetType.German, 0, "P4_V2") { IsWatchedOnView = true });
        Step(seconds: 2.5);
        Assert.Equal("New", Read(entry));
        Step(seconds: 1);
        Assert.Null(Read(entry));
    }

    [Fact]
    public void Who_keeps_coming_back_is_asked_for_his_name()
    {
        var badge = Wear(new BadgeSum { NoUserName = true });
        var record = Profile.Instance.Statistics.GetStatsSet(GameType.SinglePlayer, FleetSetupType.Standard, RuleType.Streak, Difficulty.Easy)!;
        record.Wins = 2;
        BadgeController.ForceUpdateBadges();
        Assert.Null(Read(badge));
        record.Wins = 3;
        BadgeController.ForceUpdateBadges();
        Assert.Equal("1", Read(badge));
        Profile.SetDisplayName("Ida");
        Profile.RaiseEvent_DisplayNameChanged("Ida");
        Assert.Null(Read(badge));
    }

    [Fact]
    public void A_kept_count_never_falls_below_none()
    {
        var badge = Wear(new BadgeChatMessage());
        badge.SetCount(120);
        Assert.Equal("99+", Read(badge));
        badge.Subtract(500);
        Assert.Null(Read(badge));
        badge.Increment();
        Assert.Equal("1", Read(badge));
    }

    T Wear<T>(T badge) where T : BadgeController => Kit.Badge(Kit.Box(Interface), badge);

    /// <summary>What the player reads; nothing when the badge hides.</summary>
    static string? Read(BadgeController badge) => badge.Owner.GetInTree<Label>()?.Text;
}
