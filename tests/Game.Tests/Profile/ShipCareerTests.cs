using Quarvel.Corvane.Tests.Match;

namespace Quarvel.Corvane.Tests.Profiles;

/// <summary>Ships that are found piece by piece, learn, and earn their paint.</summary>
public sealed class ShipCareerTests : MatchTest
{
    static Blueprint Own(UnitType unitType, FleetType fleetType = FleetType.Neutral) => Profile.GetBlueprint(unitType, fleetType, 0)!;

    static Loot Find(int amount) => new(default, 0, UnitType.PatrolBoat, FleetType.German, LootType.Grid) { Amount = amount };

    [Fact]
    public void Found_plans_complete_a_ship()
    {
        Assert.Empty(Profile.UpdateBlueprints([Find(100)]));
        Assert.Equal(BlueprintState.New, Own(UnitType.PatrolBoat, FleetType.German).State);
        Assert.Equal(UnitType.PatrolBoat, Assert.Single(Profile.UpdateBlueprints([Find(60)])).UnitType);
        RestartProcess(saves: true);
        var found = Own(UnitType.PatrolBoat, FleetType.German);
        Assert.Equal((BlueprintState.Unlocked, 160), (found.State, found.CurrentAmount));
        Assert.True(Profile.HasBlueprintCompleted(UnitType.PatrolBoat, FleetType.German, 0));
    }

    [Fact]
    public void Who_sails_learns_more_than_who_rests_and_a_new_level_brings_paint()
    {
        Profile.UpdateBlueprints([Find(150)]);
        StartMatch(GameType.SinglePlayer);
        var fleet = Player.MyPlayer!.PlayerData.FleetSetup!;
        var results = new FinalResultData { Player = Player.MyPlayer, Score = 455 };
        BlueprintExperience.ProcessScore(results.Score, fleet, results);
        Assert.Equal((45, 9), (Own(UnitType.Battleship).Experience.XP, Own(UnitType.PatrolBoat, FleetType.German).Experience.XP));
        Assert.All(results.UnitExperienceProgresses, static progress => Assert.False(progress.IsPassive));

        results.UnitExperienceProgresses.Clear();
        BlueprintExperience.ProcessScore(10_000, fleet, results);
        var cruiser = results.UnitExperienceProgresses.Find(static progress => progress.Blueprint.UnitType == UnitType.Cruiser)!;
        Assert.True(cruiser is { PreviousLevel: 0, IsLevelUp: true });
        Assert.Equal(cruiser.Level, cruiser.RewardShortCodes.Distinct().Count());
        Assert.Equal(cruiser.RewardShortCodes, PaintJobManager.Owned.Of(UnitType.Cruiser, FleetType.Neutral, 0));
        Assert.True(results.UnitExperienceProgresses.Find(static progress => progress.Blueprint.FleetType == FleetType.German)
            is { IsPassive: true, IsLevelUp: true });
    }

    [Fact]
    public void A_ship_gets_the_paint_that_it_is_owed_and_a_bought_coat_counts_as_a_level()
    {
        var destroyer = Own(UnitType.Destroyer).Experience;
        destroyer.XP = RuleSetSettings.Instance.GetShipExperiencePointsNeedForLevel(3, UnitType.Destroyer);
        destroyer.CheckAndUpdateRewards();
        destroyer.CheckAndUpdateRewards();
        Assert.Equal(3, PaintJobManager.Owned.Of(UnitType.Destroyer, FleetType.Neutral, 0).Count);
        var next = PaintJobCode.All.First(
            static code => !PaintJobManager.HasPaintJobUnlocked(UnitType.Destroyer, FleetType.Neutral, 0, code.ToString()));
        destroyer.AddPaintJobAndUpdateLevel(next.ToString());
        RestartProcess(saves: true);
        Assert.Equal((4, 4), (Own(UnitType.Destroyer).Experience.Level, PaintJobManager.New.CountOf(UnitType.Destroyer)));
        Assert.True(PaintJobManager.HasPaintJobUnlocked(UnitType.Destroyer, FleetType.Neutral, 0, next.ToString().Replace("V", "CP")));

        destroyer = Own(UnitType.Destroyer).Experience;
        destroyer.AddExperience(long.MaxValue / 2);
        Assert.Equal((1f, 0L, PaintJobCode.All.Count), (destroyer.FillValue, destroyer.NeededForNextLevel, PaintJobManager.Owned.Count));
        Assert.EndsWith(" / MAX", destroyer.CurrentState);

        destroyer.GainInPort(500);
        var learned = destroyer.XP;
        destroyer.AddPaintJobAndUpdateLevel(next.ToString());
        Assert.Equal(learned, destroyer.XP); // no coat takes away what it has learned in port
    }

    [Theory]
    [InlineData("P4_V2", PaintJobType.Camouflage, 2)]
    [InlineData("P1_CP13", PaintJobType.Plastic, 13)]
    [InlineData("default", PaintJobType.Default, 0)]
    [InlineData("Px_V1", PaintJobType.None, 0)]
    [InlineData("V", PaintJobType.None, 0)]
    [InlineData(null, PaintJobType.None, 0)]
    public void A_coat_is_known_by_its_code(string? code, PaintJobType type, int variant) =>
        Assert.Equal(new PaintJobCode(type, variant), PaintJobCode.Read(code));
}
