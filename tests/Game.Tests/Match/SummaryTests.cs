/*
 * Checks what leaves the device about a player and how it is read back. The tests fill the
 * profile, have it write its summary or public data, and feed the result to HumanPlayerData or
 * DetailedPlayerData, as another player's game would. No match is played; where the kind of match
 * matters, a GameSetup is created just to carry it.
 */
namespace Quarvel.Corvane.Tests.Match;

/// <summary>How others see the player: opponents before a match, and everybody in lists.</summary>
public sealed class SummaryTests : GameTest
{
    public SummaryTests() : base(showsContent: false) { }

    /// <summary>
    /// Without a match the figures are sums over all kinds: 5 hard, 1 over wifi and 3 quickmatch
    /// wins make 9. The elimination match falls back to the same sums but adds rwr. The quickmatch
    /// row has no gd, although a draw is recorded.
    /// </summary>
    [Theory]
    [InlineData(GameType.None, """{"gt":0,"gw":9,"gl":3,"gd":1}""")]
    [InlineData(GameType.SinglePlayer, """{"gt":1,"dif":3,"gw":5,"gl":0,"gd":0,"rwr":2}""")]
    [InlineData(GameType.MultiPlayerHotSeated, """{"gt":2,"gw":1,"gl":0,"gd":0}""")]
    [InlineData(GameType.MultiPlayerQuickmatch, """{"gt":3,"gw":3,"gl":3,"rwr":0}""")]
    [InlineData(GameType.MultiPlayerPlayWithFriendsEliminationMatch, """{"gt":0,"gw":9,"gl":3,"gd":1,"rwr":0}""")]
    public void An_opponent_sees_what_was_won_in_such_matches(GameType gameType, string shown)
    {
        var career = Profile.Instance.Statistics;
        var hard = career.GetStatsSet(GameType.SinglePlayer, FleetSetupType.Standard, RuleType.Chain, Difficulty.Hard)!;
        (hard.Wins, hard.RunningWinsInARow) = (5, 2);
        (career.QuickMatch.Wins, career.QuickMatch.Losses, career.QuickMatch.Draws) = (3, 3, 1);
        // Wins over wifi appear under the match at one screen, and the Classic fleet and Salvo
        // rules of this entry do not keep it out of a Standard and Chain setup.
        career.GetStatsSet(GameType.MultiPlayerWifi, FleetSetupType.Classic, RuleType.Salvo, Difficulty.None)!.Wins = 1;
        if (gameType != GameType.None)
        {
            var setup = GameSetup.Create();
            (setup.GameType, setup.FleetSetupType, setup.RuleType, setup.Difficulty) =
                (gameType, FleetSetupType.Standard, RuleType.Chain, Difficulty.Hard);
        }
        Assert.Equal(shown, Json.Write(Profile.GetPlayerData().ShortStatistics));
    }

    /// <summary>Whoever lists the player reads the summary as a player's record.</summary>
    [Fact]
    public void A_summary_reads_as_a_player()
    {
        Profile.SetCountryFlag("NO");
        Profile.SetActiveFrame(new Frame(7));
        Profile.SetActiveEmblem(3);
        Profile.SetActiveLaurel(LaurelType.Champion);
        // The first and the last number belong to none of the three title lists read below, so
        // they must drop out.
        foreach (var id in new[] { 9_999, 15_000, 20_001, 40_000 })
            Profile.Instance.AwardedTitles.Add(new AwardedTitle(id));
        Profile.Instance.Statistics.ImportBaasStatistics(new() { ["champQmWeeklyT2"] = 4L });
        var seen = new HumanPlayerData(Profile.GetUserSummary());
        Assert.Equal(("NO", 7, 3, LaurelType.Champion), (seen.CountryFlag, seen.FrameId, seen.EmblemId, seen.Laurel));
        AwardedTitle[] titles = [.. seen.QuickMatchTitles, .. seen.SinglePlayerTitles, .. seen.BattleRatedMatchTitles];
        // The three lists are joined in a fixed order, so the expected numbers also depend on
        // which list a title falls into.
        Assert.Equal([15_000, 20_001], titles.Select(static title => title.Id));
        // The T2 at the end of the imported key is the rank asked for here, and its value 4 is the
        // count.
        Assert.Equal(4, seen.ChampionshipStats!.GetCount(LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly, 2));
    }

    /// <summary>Whoever looks at the player in detail reads what his own device has stored. A newcomer has no medals to show.</summary>
    [Fact]
    public void What_a_player_shows_reads_as_his_details()
    {
        Profile.SetCountryFlag("NO");
        Profile.SetActiveEmblem(3);
        var career = Profile.Instance.Statistics;
        (career.QuickMatch.Wins, career.QuickMatch.Losses) = (3, 2);
        // The statistics travel in two halves, the first as plain data and the second zipped.
        var shown = new Record
        {
            ["profile_pub"] = Profile.GetPublicProfileData(), ["stats1"] = career.ToData(1), ["zpd_stats2"] = QVZipper.ZipObject(career.ToData(2)),
        };
        var newcomer = new DetailedPlayerData(shown);
        Assert.Equal(("NO", 3, 3, 2), (newcomer.CountryFlag, newcomer.EmblemId, newcomer.Statistics!.GamesWon, newcomer.Statistics.GamesLost));
        // A player without medals must give an empty list and not null.
        Assert.Empty(newcomer.Medals!);
        Profile.Instance.Medals.Add(new Medal(MedalType.Sharpshooter, 2));
        (shown["profile_pub"], shown["zpd_stats2"]) = (Profile.GetPublicProfileData(), "torn");
        var decorated = new DetailedPlayerData(shown);
        Assert.Equal((2, 0), (decorated.GetMedal(MedalType.Sharpshooter)?.Count, decorated.Statistics!.GamesWon));
    }

    /// <summary>A few thousand letters, sent again and again, would else stop the game of whoever reads them.</summary>
    [Fact]
    public void Nothing_told_of_a_player_unfolds_to_more_than_he_can_have()
    {
        var career = Profile.Instance.Statistics;
        career.QuickMatch.Wins = 3;
        // Oversized statistics are ignored, so the 3 wins read as 0 and the rest of the player can
        // still be shown. An oversized fleet or championship record makes the constructor throw
        // instead.
        Assert.Equal(0, new DetailedPlayerData(Tell("zpd_stats2", Json.Write(career.ToData(2)))).Statistics!.GamesWon);
        foreach (var told in (Record[])[Tell("zpd_fs", FleetSetup.StandardDefault().JsonData), Tell("zpd_chmpstats", "{}")])
            Assert.Throws<FormatException>(() => new HumanPlayerData(told));

        // Spaces after a JSON value are allowed and a million of them zip to very little, so the
        // unfolded size is the one thing wrong with this text.
        static Record Tell(string key, string value) => new() { [key] = QVZipper.ZipString(value + new string(' ', 1_000_000)) };
    }
}
