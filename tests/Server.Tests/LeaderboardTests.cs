namespace Brinewake.Server.Tests;

public class LeaderboardTests : ServerTest
{
    /// <summary>In the middle of a week that lies in the middle of a month.</summary>
    static readonly DateTimeOffset quietDay = new(2027, 2, 10, 12, 0, 0, TimeSpan.Zero);

    [Fact]
    public async Task A_match_moves_the_player_among_his_neighbours()
    {
        GoTo(quietDay);
        var (ida, bo, cy) = (await SignIn(), await SignIn(), await SignIn());
        Assert.True((await Play(ida, 500)).SpWeekly!.IsFirstEntry);
        await Play(bo, 300);
        await Play(cy, 300);
        Assert.Equal((2, null), ((await Play(cy, 400)).SpWeekly!.Progress, (await Play(bo, 1)).SpWeekly!.IsFirstEntry));
        Assert.Equal(0, (await Play(bo, 0)).SpWeekly!.Progress);

        var rows = (await ida.Call(new ReadOwnPlace(LeaderboardId.ChampSingleplayerWeekly, 1))).Read<LeaderboardRows>();
        Assert.Equal([(cy.Line.ProfileId, 1, 700L), (ida.Line.ProfileId, 2, 500L), (bo.Line.ProfileId, 3, 301L)],
            rows.Leaderboard.Select(static row => ((string?)row.PlayerId, row.Rank, row.Score)));
        Assert.Equal((3, """{"rank":7}""", """{"cc":"SE","xp":0}"""),
            (rows.LeaderboardSize, rows.Leaderboard[0].Data!.Value.Text, rows.Leaderboard[0].SummaryFriendData!.Value.Text));
        Assert.Equal(300, new TournamentPayoutData(rows.PayoutRules!).GetPayoutReward(1, rows.LeaderboardSize).Gold);

        // Who has no score sees the top; who has left is seen no more.
        var top = (await (await SignIn()).Call(new ReadOwnPlace(LeaderboardId.SingleplayerAlltime))).Read<LeaderboardRows>();
        Assert.Equal(3, top.Leaderboard.Length);
        await cy.Call(new DeleteAccount());
        var part = (await bo.Call(new ReadLeaderboard(LeaderboardId.SingleplayerAlltime, 1, 9))).Read<LeaderboardRows>();
        Assert.Equal((2, bo.Line.ProfileId), (part.LeaderboardSize, Assert.Single(part.Leaderboard).PlayerId));
    }

    [Fact]
    public async Task Friends_are_ranked_among_themselves()
    {
        GoTo(quietDay);
        var (ida, bo, cy) = (await SignIn(), await SignIn(), await SignIn());
        await Task.WhenAll(Play(ida, 500), Play(bo, 300), Play(cy, 900));
        Assert.True((await ida.Call(new AddFriends([bo.Line.ProfileId!, (await SignIn()).Line.ProfileId!]))).IsGood);
        var rows = (await ida.Call(new ReadFriendsLeaderboard(LeaderboardId.SingleplayerWeekly))).Read<LeaderboardRows>();
        Assert.Equal([(ida.Line.ProfileId, 1), (bo.Line.ProfileId, 2)], rows.Leaderboard.Select(static row => ((string?)row.PlayerId, row.Rank)));
    }

    [Fact]
    public async Task A_place_is_paid_once_when_its_player_comes_back()
    {
        GoTo(quietDay);
        var (ida, bo) = (await SignIn(), await SignIn());
        await Play(ida, 500);
        await Play(bo, 400);
        Assert.Null((await Ask(ida)).ResultsId);
        Clock.Move(TimeSpan.FromDays(7));

        // The answer gets lost, and comes again with the same id and with others.
        var id = $"{Guid.NewGuid()}";
        await ida.Call(GetGeneralParameters.Name, Request(null), id);
        var told = (await ida.Call(GetGeneralParameters.Name, Request(null), id)).Read<GetGeneralParameters.Answer>();
        Assert.Equal((told.ResultsId, 300), ((await Ask(ida)).ResultsId, told.Currency[CurrencyId.Gold].Amount));
        var championship = new RecordReader(told.ChampionshipResults!).Part("weeklySp");
        Assert.False(championship.Bool("hadLaurel", true));
        Assert.Equal((1, 500, 100), (championship.Part("tournament").Int("tRank", 0), championship.Part("tournament").Int("score", 0),
            championship.Part("progressChampionship").Int("score", 0)));
        var progress = new RecordReader(told.TournamentResults!);
        Assert.Equal((3200, 0), (progress.Part("weeklySp").Int("rewardPoints", 0), progress.Part("progress").Int("currentPointsDecoWeekly", -1)));
        Assert.Equal((1, 1, 3200), (told.Statistics!["champSpWeeklyT1"], told.Statistics["cntSpWeekT1"], told.Statistics["pointsDecoWeekly"]));
        Assert.Null((await Ask(ida, told.ResultsId)).ResultsId);
        Assert.Equal(300, (await Ask(ida)).Currency[CurrencyId.Gold].Amount);

        // The winner has gone: the second stays the second.
        await ida.Call(new DeleteAccount());
        Assert.Equal(200, (await Ask(bo)).Currency[CurrencyId.Gold].Amount);

        // The month has its champion, though he has not come back yet.
        GoTo(new DateTimeOffset(2027, 3, 2, 0, 0, 0, TimeSpan.Zero));
        var hall = (await bo.Call(new GetHallOfFameContent(GetHallOfFameContent.Singleplayer))).Read<GetHallOfFameContent.Answer>();
        var champion = Assert.Single(hall.Champions!.Leaderboard);
        Assert.Equal((bo.Line.ProfileId, 1, 1L), (champion.PlayerId, champion.Rank, champion.Score));
        var month = (await Ask(bo)).ChampionshipResults!;
        Assert.Equal(20_000 + 71 - 1, new RecordReader(month).Part("monthlySp").Part("tournament").Part("rewards").Int("awardedTitleId", 0));
    }

    [Fact]
    public async Task Scores_of_lonely_weeks_count_once_and_only_as_fast_as_one_can_play()
    {
        GoTo(quietDay);
        var week = Competition.OfWeek(quietDay).VersionId;
        var ida = await SignIn();
        await Play(ida, 500, "known");
        var scores = new Record
        {
            [$"v{week}"] = new Record { ["cnt"] = 3L, ["score"] = 900L, ["sent"] = new Record { ["known"] = 500L, ["lost"] = 300L } },
            [$"v{week - 1}"] = new Record { ["cnt"] = 1L, ["score"] = 50L }, ["v-1"] = new Record { ["cnt"] = 1L, ["score"] = 7L },
        };
        Assert.True((await ida.Call(new ProcessOfflineScores(new() { ["lbt1"] = scores }))).IsGood);
        Assert.Equal(new long[] { 900, 950, 957 }, await Read());

        for (var match = 0; match < 40; match++)
            await Play(ida, 10_000);
        Assert.InRange((await Read())[0], 99_000, 110_000);

        async Task<long[]> Read() =>
        [
            await ReadOwn(ida, LeaderboardId.SingleplayerWeekly), await ReadOwn(ida, LeaderboardId.SingleplayerMonthly),
            await ReadOwn(ida, LeaderboardId.SingleplayerAlltime),
        ];
    }

    [Fact]
    public async Task Of_merged_players_the_higher_score_stays()
    {
        GoTo(quietDay);
        var (ida, bo) = (await SignIn(), await SignIn());
        await Play(ida, 500);
        await Play(bo, 800);
        Assert.True((await bo.Call(new AttachIdentity(IdentityKind.Apple, "bo") { Token = "proof of bo" })).IsGood);
        Assert.True((await ida.Call(new MergeIdentity(IdentityKind.Apple, "bo") { Token = "proof of bo" })).IsGood);
        var rows = (await ida.Call(new ReadOwnPlace(LeaderboardId.SingleplayerWeekly))).Read<LeaderboardRows>();
        Assert.Equal((1, ida.Line.ProfileId, 800), (rows.LeaderboardSize, rows.Leaderboard[0].PlayerId, rows.Leaderboard[0].Score));
    }

    [Fact]
    public async Task Who_was_paid_for_a_week_can_take_in_another_player_of_it()
    {
        GoTo(quietDay);
        var (id, ida, bo) = (AnonymousId.New(), NewLine(), await SignIn());
        await ida.SignIn(id);
        await Play(ida, 500);
        await Play(bo, 800);
        Assert.True((await bo.Call(new AttachIdentity(IdentityKind.Apple, "bo") { Token = "proof of bo" })).IsGood);
        Clock.Move(TimeSpan.FromDays(7));
        await ida.SignIn(id);
        var gold = (await Ask(ida)).Currency[CurrencyId.Gold].Amount;
        Assert.True((await ida.Call(new MergeIdentity(IdentityKind.Apple, "bo") { Token = "proof of bo" })).IsGood);
        Assert.Equal(gold, (await Ask(ida)).Currency[CurrencyId.Gold].Amount);
        Assert.Equal(800, await ReadOwn(ida, LeaderboardId.SingleplayerAlltime));
    }

    [Theory]
    [InlineData("leaderboard/page", """{"leaderboardId":"x","startIndex":0,"endIndex":9}""")]
    [InlineData("leaderboard/page", """{"leaderboardId":"singleplayer_weekly","startIndex":0,"endIndex":9,"versionId":2147483647}""")]
    [InlineData("leaderboard/page", """{"leaderboardId":"battleratedmatch_division_2147483647","startIndex":0,"endIndex":9}""")]
    [InlineData("leaderboard/page", """{"leaderboardId":"singleplayer_weekly","startIndex":9,"endIndex":0}""")]
    [InlineData("GetHallOfFameContent", """{"contentType":"x"}""")]
    [InlineData("ProcessOfflineScores", """{"scores":{"lbt1":{"v300":{"score":"many"}}}}""")]
    public async Task What_no_game_asks_is_refused(string call, string request) =>
        Assert.Equal(Reason.DamagedRequest, (await (await SignIn()).Call(call, new Document(request))).Reason);

    void GoTo(DateTimeOffset time) => Clock.Move(time - Clock.GetUtcNow());

    static async Task<MovedBoards> Play(TestLine line, int score, string? id = null)
    {
        var match = new FinishSingleplayer
        {
            Score = score, Rscore = 0, GameResultFactor = 1, Lbtype = 1, LbData = new() { ["rank"] = 7L }, Friendsummary = new() { ["cc"] = "SE" },
        };
        return (await line.Call(FinishSingleplayer.Name, match, id)).Read<MatchAnswer>().LbRetval!;
    }

    static GetGeneralParameters Request(string? stored) => new("x", 0, "1", [], [], []) { StoredResults = stored };

    static async Task<GetGeneralParameters.Answer> Ask(TestLine line, string? stored = null) =>
        (await line.Call(Request(stored))).Read<GetGeneralParameters.Answer>();

    static async Task<long> ReadOwn(TestLine line, string board) =>
        (await line.Call(new ReadOwnPlace(board))).Read<LeaderboardRows>().Leaderboard.Single(row => row.PlayerId == line.Line.ProfileId).Score;
}
