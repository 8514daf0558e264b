using Quarvel.Corvane.Tests.Backend;

namespace Quarvel.Corvane.Tests.Stats;

/// <summary>The player's record as it is stored and sent, and what it comes to.</summary>
public sealed class StatisticsTests : GameTest
{
    const string NoMedals = "\"med_rd\":{\"op_str\":0,\"udf_bb\":0,\"udf_cv\":0,\"udf_cr\":0,\"udf_ss\":0,\"udf_dd\":0,\"udf_pt\":0,\"udf_sf\":0}";

    const string FirstHalf = """
        "sp":{"d2":{"fst3":{"rt9":{"w":"2","fg":"14"}}}},"trnmnt":{"decoptsw":5,"cqmwt7":1},"chmshp":{"cqmwT1":2,"elimp8":3},
        "graphs":{"brm":{"52":{"w":1,"br":1200,"dt":638000000000000000},"1":{"l":1,"br":1190,"dt":638006048000000000}}}
        """;

    const string SecondHalf = """
        "g":{"adsc":"0","vdw":"1","tbpf":"25"},"i":{"gw":"10","gl":"5","gt":"15"},
        "med_rd":{"op_str":3,"udf_bb":0,"udf_cv":0,"udf_cr":0,"udf_ss":4,"udf_dd":0,"udf_pt":0,"udf_sf":0},
        "mp":{"qm":{"w":"3","tpep":"1"},"pwf":{"fst1":{"rt4":{"l":"1"}}},"lmp":{"fst2":{"rt1":{"d":"1"}}},
        "hs":{"gt":"4"},"brm":{"bestbr":"1300","br":"1200"}},
        "pwfElim":{"4p":{"mp":2}},"publicElim":{"8p":{"mh":1,"mw":1}},"achp":{"fw":1}
        """;

    public StatisticsTests() : base(showsContent: false) { }

    static Statistics Career => Profile.Instance.Statistics;

    static int LongestRun(Statistics statistics) => statistics.SinglePlayer.Sets.Max(static set => set.RunningWinsInARow);

    static Record Read(params string[] parts) => Json.AsRecord(Json.Read("{\"version\":\"Version21\"," + string.Join(',', parts) + "}"));

    [Fact]
    public void The_record_travels_whole_or_in_halves()
    {
        Assert.Equal(
            Json.Write(Read("\"g\":{\"adsc\":\"0\",\"vdw\":\"0\",\"tbpf\":\"0\"},\"i\":{\"gw\":\"0\",\"gl\":\"0\",\"gt\":\"0\"}", NoMedals,
                "\"mp\":{\"hs\":{\"gt\":\"0\"}}")),
            Json.Write(new Statistics().ToData()));
        var other = new Statistics();
        other.FromData(Read(FirstHalf), 1, isOtherUser: true);
        other.FromData(Read(SecondHalf), 2, isOtherUser: true);
        Assert.Equal(Json.Write(Read(FirstHalf, SecondHalf)), Json.Write(other.ToData()));
        Assert.Equal(Json.Write(Read(FirstHalf)), Json.Write(other.ToData(1)));
        Assert.Equal("""{"version":"Version21"}""", Json.Write(other.ToData(3)));
    }

    /// <summary>What the server has kept takes the place of a half; what it counts itself comes from no record.</summary>
    [Fact]
    public void The_servers_half_replaces_the_own_one()
    {
        Career.QuickMatch.Wins = 7;
        Career.SinglePlayer[Difficulty.Easy]![FleetSetupType.Standard]![RuleType.Chain]!.RunningWinsInARow = 6;
        Career.ImportBaasStatistics(new() { ["champQmWeeklyT1"] = 4L });
        Career.Replace(new(Read(FirstHalf)) { ["version"] = "Version20" }, 1);
        Assert.Equal(6, LongestRun(Career));
        Career.Replace(Read(FirstHalf), 1);
        Assert.Equal((0, 2, 7), (LongestRun(Career), Career.SinglePlayer.Total.Wins, Career.QuickMatch.Wins));
        Career.Save();
        Profile.Instance.Init();
        Assert.Equal(4, Career.Championship.GetCount(LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly, 1));
    }

    [Theory]
    [InlineData(GameType.SinglePlayer, "sp trnmnt chmshp")]
    [InlineData(GameType.MultiPlayerQuickmatch, "trnmnt chmshp mp")]
    [InlineData(GameType.MultiPlayerPlayWithFriendsEliminationMatch, "pwfElim publicElim trnmnt chmshp")]
    [InlineData(GameType.MultiPlayerHotSeated, "")]
    public void A_leaderboard_shows_what_belongs_to_it(GameType gameType, string parts)
    {
        var other = new Statistics();
        other.FromData(Read(FirstHalf, SecondHalf), isOtherUser: true);
        Assert.Equal(parts, string.Join(' ', other.ToData(gameType).Keys));
    }

    [Fact]
    public void Shares_are_of_all_matches_and_never_more_than_all()
    {
        Assert.Equal((-1, -1, -1), (Career.WinRate, Career.HitRate, Career.GetRate(RuleType.Salvo)));
        (Career.QuickMatch.Wins, Career.QuickMatch.Draws) = (2, 1);
        Assert.Equal((2, 1, 1, 1), (Career.GamesTotal, Career.GamesDraw, Career.WinRate, Career.QuickMatchRate));
        Career.FromData(Read(FirstHalf, SecondHalf));
        // 2 against the computer, 3 and 1 against people, 15 of the first version
        Assert.Equal((21, 15, 6, 2 / 21f), (Career.GamesTotal, Career.GamesWon, Career.GamesLost, Career.GetRate(RuleType.SixShot)));
        Assert.Equal((2 / 4f, 1, 0), (Career.GetRate(FleetSetupType.Russian), Career.GetRate(Difficulty.Medium), Career.GetRate(Difficulty.Easy)));
    }

    [Theory]
    [InlineData(StatisticsCategory.General, StatisticsType.Wins, 15)]
    [InlineData(StatisticsCategory.General, StatisticsType.TotalBlueprintsFound, 25)]
    [InlineData(StatisticsCategory.General, StatisticsType.BestScore, -666)]
    [InlineData(StatisticsCategory.Quickmatch, StatisticsType.WinRate, 1f)]
    [InlineData(StatisticsCategory.SinglePlayer, StatisticsType.ShortestGame, 14)]
    [InlineData(StatisticsCategory.SinglePlayer, StatisticsType.TotalShots, 0L)]
    [InlineData(StatisticsCategory.EliminationMatch, StatisticsType.Wins, -666)]
    public void A_screen_asks_for_one_figure(StatisticsCategory category, StatisticsType type, object value)
    {
        Career.FromData(Read(FirstHalf, SecondHalf));
        Assert.Equal(value, Career.GetValue(category, type, FleetSetupType.Russian, RuleType.SixShot, Difficulty.Medium));
    }

    [Fact]
    public void A_curve_keeps_ten_weeks_over_the_turn_of_the_year()
    {
        var monday = new DateTime(2026, 11, 2);
        foreach (var week in new[] { 0 }.Concat(Enumerable.Range(49, 11)))
        {
            var begin = monday.AddDays(7 * week);
            Career.Graphs.BattleRatedMatchGraph.GetWeek(begin.GetIso8601WeekOfYear(), begin).CountRated(GameOverResult.Win, 1200 + week);
        }
        Career.Save();
        RestartProcess();
        var weeks = Career.Graphs.BattleRatedMatchGraph.GetLatestWeeklyStats(99);
        Assert.Equal([42, 43, 44, 45, 46, 47, 48, 49, 50, 51], weeks.Select(static week => week.Id));
        Assert.All(weeks, static week => Assert.Equal(1, week.TotalGames));
    }

    [Fact]
    public void What_the_first_version_has_saved_counts_once()
    {
        Constants.FirstVersionKey = "7654321";
        PlayerPrefsWrapper.SetString("backup", QVHelper.EasyEncryption(
            """{"sgGamePoints":900,"sgProfileName":"Ida","sgGamesWon":30,"sgGamesLost":"10"}""", Constants.FirstVersionKey));
        Profile.Data.ExperiencePoints = 1000;
        (Career.QuickMatch.Wins, Career.SinglePlayer[Difficulty.Easy]![FleetSetupType.Standard]![RuleType.Chain]!.Wins) = (4, 2);
        Assert.True(StatsImport.HandleStatsImport(Profile.Instance));
        Career.QuickMatch.Wins++;
        Assert.False(StatsImport.HandleStatsImport(Profile.Instance));
        Assert.Equal((24, 10, 40, 31), (Career.ImportedWins, Career.ImportedLosses, Career.ImportedGames, Career.GamesWon));
        Assert.Equal((1000, "Ida", true), (Profile.Instance.ExperiencePoints, Profile.DisplayName, UserFlags.HasSeenTutorial));
    }

    [Fact]
    public void The_record_of_the_generation_before_is_fetched_once_and_added()
    {
        var server = new PlayedServer();
        new SceneObject("Backend").Add(new CloudBackendManager(server));
        Statistics.ProcessAttributes(new() { ["statistics20Exist"] = "exists" });
        var completed = 0;
        Statistics.DownloadOldStatisticsIfAvailable(() => completed++);
        server.Tell("""{"entityType":"StatisticsBackup20","data":{"stats1":{"version":"Version20","sp":{"d1":{"fst1":{"rt1":{"w":"3","rwr":"3"}}}}},"statistics":{"cntQmWeekT2":4}}}""");
        Step();
        RestartProcess();
        Statistics.ServerHasOldStatistics = true;
        Statistics.DownloadOldStatisticsIfAvailable(() => completed++);
        Assert.Equal(2, completed);

        var played = Career.SinglePlayer[Difficulty.Easy]![FleetSetupType.Standard]![RuleType.Streak]!;
        (played.Wins, played.RunningWinsInARow) = (2, 1);
        var both = Profile.Instance.CombinedStatistics.Statistics;
        Assert.Equal((5, 1, 4), (both.GamesWon, LongestRun(both), both.Tournament.GetQuickmatchWeeklyCount(2)));
        Options.GameOptions.OnlyShowLatestVersionStatistics = true;
        Assert.Same(Career, Profile.Instance.CombinedStatistics.Statistics);
    }
}
