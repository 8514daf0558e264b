/*
 * Checks when names and chat are hidden near the end of a ranked season, and what lifts that
 * silence during a match. Prepare sets the static figures that RadioSilenceManager reads, so it
 * has to run before a manager is added. The first test looks at the state right after the manager
 * is added; the second plays a match and records when Lifted is raised.
 */
namespace Quarvel.Corvane.Tests.Match;

public sealed class RadioSilenceTests : MatchTest
{
    /// <summary>
    /// Prepare allows 20 ranked matches. With 5 silent ones, 15 played leaves 5 and hides the
    /// names, while 14 leaves 6 and does not. A figure of 100 covers the whole run from 0 on, and
    /// -1 covers nothing, even with 19 played.
    /// </summary>
    [Theory]
    [InlineData(5, 15, 5, true)]
    [InlineData(5, 14, 5, false)]
    [InlineData(100, 0, 5, true)]
    [InlineData(-1, 19, 5, false)]
    [InlineData(5, 15, 4, false)] // still in the qualification
    [InlineData(5, 15, 5, false, "rematch")]
    [InlineData(5, 15, 5, false, "friends")]
    [InlineData(5, 0, 5, true, "opponent's last matches")]
    [InlineData(5, 0, 5, false, "opponent's qualification")]
    public void The_last_ranked_matches_of_a_week_hide_who_fights(long silent, int played, int qualified, bool expected, string? special = null)
    {
        Prepare(silent, played, qualified);
        var setup = GameSetup.Create();
        setup.GameType = special == "friends" ? GameType.MultiPlayerPlayWithFriends : GameType.MultiPlayerQuickmatch;
        setup.IsRematch = special == "rematch";
        setup.Player1Data = Profile.GetPlayerData();
        // Either side can cause the silence: an opponent with 15 rated games brings it about while
        // the player has 0, unless that opponent is still qualifying.
        setup.Player2Data = new HumanPlayerData
        {
            Name = "Bo", IsRankedGame = true, CurrentRatedGames = special?.StartsWith("opponent", StringComparison.Ordinal) == true ? 15 : 0,
            IsQualifyingGame = special == "opponent's qualification",
        };
        new SceneObject("Match").Add(new RadioSilenceManager());
        Assert.Equal((expected, expected, !expected),
            (RadioSilenceManager.IsOpponentRadioSilent, RadioSilenceManager.IsOpponentViewingYouAsRadioSilent, RadioSilenceManager.IsChatEnabled));
        var name = RadioSilenceManager.GetEncryptedNameIfRadioSilent("Bo");
        Assert.Equal(expected ? 10 : 2, name.Length);
    }

    /// <summary>
    /// A limit of 0 switches that condition off; were it taken literally, the silence would end
    /// before turn 4 or before two ships were sunk.
    /// </summary>
    [Theory]
    [InlineData(4, 0, false)]
    [InlineData(0, 2, true)]
    public void Turns_or_sunk_ships_end_the_silence(long turns, long ships, bool areShipsSunk)
    {
        Prepare(5, 19, 5);
        RadioSilenceManager.OnProcessBackendDataConstants(new() { ["TurnsPlayedTilReveal"] = turns, ["TotalUnitsDestroyedTilReveal"] = ships });
        // Starting at -1 tells an event that was not raised from one raised at turn 0.
        var (lifted, told) = (-1, 0);
        RadioSilenceManager.Lifted += () => lifted = areShipsSunk ? Player.Both.Sum(static player => player.DestroyedUnits) : Manager.Turn;
        Observer.On_System_ReceivedMessage += (_, _) => told++;
        StartMatch(GameType.SinglePlayer);
        // The type is quickmatch just while the manager is added, which makes it silent; the match
        // itself then runs as single player.
        GameSetup.Instance.GameType = GameType.MultiPlayerQuickmatch; // no mode of its own yet
        new SceneObject("Silence").Add(new RadioSilenceManager());
        GameSetup.Instance.GameType = GameType.SinglePlayer;
        Assert.True(RadioSilenceManager.IsOpponentRadioSilent);
        PlayToTheEnd();
        Assert.Equal((areShipsSunk ? 2 : 4, 1, true), (lifted, told, RadioSilenceManager.IsChatEnabled));
    }

    static void Prepare(long silent, int played, int qualified)
    {
        RadioSilenceManager.OnProcessBackendDataConstants(new() { ["NumberLastRadioSilentGames"] = silent });
        (QuickMatchSettings.MAXRankedQMGames, QuickMatchSettings.CurrentRankedQMGames) = (20, played);
        (QuickMatchSettings.MAXQualificationQMGames, QuickMatchSettings.CurrentQualificationQMGames) = (5, qualified);
    }
}
