namespace Quarvel.Corvane.Tests;

/// <summary>A tournament has its own rules, which its players must not keep.</summary>
public sealed class TournamentRulesTests : GameTest
{
    /// <summary>Without a distance, the water around a sunk ship may hide another one, and nobody ever wins.</summary>
    [Theory]
    [InlineData(FleetSetupType.Russian, true)]
    [InlineData(FleetSetupType.Classic, true)]
    [InlineData(FleetSetupType.Standard, false)]
    public void Ships_keep_the_distance_of_the_tournament_and_then_the_players_own_again(FleetSetupType fleet, bool keepsDistance)
    {
        Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(!keepsDistance);
        EliminationMatchData.Current = new EliminationMatchData
        {
            GameRules = new GameRules { RuleType = RuleType.Salvo, FleetSetupType = fleet, KeepDistance = keepsDistance },
        };
        GameSetup.CreateDefaultPlayWithFriendsEliminationMatchSetup();
        Assert.Equal((fleet, keepsDistance, keepsDistance), InUse());
        GameSetup.Kill();
        Assert.Equal((FleetSetupType.Standard, !keepsDistance, !keepsDistance), InUse());

        // Who comes back into his game may have to place his ships anew after a draw.
        var parts = new[] { "gd1", "gd2", "pd1", "pd2", "rpd1", "rpd2" }.Select(
            static part => KeyValuePair.Create(part, (object?)new Record { ["cPts"] = 0L, ["dta"] = null }));
        GameSetup.Create(new GameSnapshot(new Record(parts)
        {
            ["turn"] = 3L, ["plid"] = 1L, ["gst"] = (long)GameState.Player1Turn, ["rtpe"] = (long)RuleType.Salvo, ["diff"] = 0L, ["tmrTrn"] = 20L,
            ["gtpe"] = (long)GameType.MultiPlayerPlayWithFriendsEliminationMatch, ["fstpe"] = (long)fleet, ["rx_kd"] = keepsDistance,
        }));
        Assert.Equal((fleet, keepsDistance, keepsDistance), InUse());
        GameSetup.Kill();
        Assert.Equal((FleetSetupType.Standard, !keepsDistance, !keepsDistance), InUse());

        static (FleetSetupType Fleet, bool IsWanted, bool IsPlaced) InUse() =>
            (Profile.Instance.CurrentFleetSetupType, Profile.Instance.CurrentRuleSetExtensionKeepDistanceEnabled, RSExtensionKeepDistance.IsEnabled);
    }
}
