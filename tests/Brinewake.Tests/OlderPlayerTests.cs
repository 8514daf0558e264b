using System.Numerics;
using Quarvel.Corvane;
using Quarvel.Corvane.Chat;

namespace Brinewake.Tests;

/// <summary>
/// The folder of a player whose game of 24 December 2026, before there were friends, chat and tournaments, was killed in the middle of a match.
/// </summary>
public sealed class OlderPlayerTests : RoadTest
{
    [Fact]
    public void Opens_with_all_that_he_had_and_his_match_goes_on()
    {
        Host.LetPass(TimeSpan.FromDays(240));
        foreach (var file in Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "Older")))
            File.Copy(file, Path.Combine(DataFolder, Path.GetFileName(file)), overwrite: true);
        RestartProcess();
        StartProgram();

        var profile = Profile.Instance;
        var matches = StatsSet.SumOf([.. profile.Statistics.SinglePlayer.Sets]);
        Assert.Equal(("Skipper Ida", 2223, 5, 1994), (Profile.DisplayName, profile.ExperiencePoints, matches.Wins, matches.TotalScore));
        Assert.Equal(6, profile.Medals.Count);
        Assert.True(Profile.HasBlueprintCompleted(UnitType.PatrolBoat, FleetType.German, 0));
        Assert.Equal("P1_V3", Profile.GetFleetCustomization(FleetSetupType.Standard)!.GetUnitCustomization(UnitType.PatrolBoat, 0)!.ShortCodePaintJob);
        Assert.True(new Frame(2).IsOwned);
        Assert.Equal(2, Options.CustomizeOptions.HitMarkerId);
        Assert.Equal((false, true), (Options.GameOptions.EnableMusic, Options.GameOptions.PreferSplitviewOnEnemyTurn));
        Assert.Equal((true, false), (Options.GameOptions.OpensChatProtection("parents"), Options.GameOptions.OpensChatProtection("children")));
        Assert.True(Blacklist.HasUser("00000000-0000-4000-8000-000000000001"));
        Assert.Contains("a wide sea", Host.Secrets.Get("baas_cds"), StringComparison.Ordinal);

        Tap("SINGLE PLAYER");
        WaitForTurn();
        Assert.Equal(new Vector2(3, 4), Assert.Single(Enemy.Grid.Tiles, static tile => !tile.IsPlain()).GridPosition);
        SinkFleetOf(Enemy);
        StepUntil(() => matches.Wins < StatsSet.SumOf([.. profile.Statistics.SinglePlayer.Sets]).Wins, 60, "the match counts");
    }
}
