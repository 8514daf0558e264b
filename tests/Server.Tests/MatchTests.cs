namespace Brinewake.Server.Tests;

public sealed class MatchTests : ServerTest
{
    const string Won = "{\"score\":\"900\",\"rscore\":\"400\",\"gameResultFactor\":1,\"ranked\":1,\"grantedMedals\":[{\"t\":1,\"c\":1}]}";

    [Fact]
    public async Task Each_quick_match_counts_once_as_what_it_was()
    {
        using var folder = Rule("\"MAXQualificationQMGames\":2,\"MAXRankedQMGames\":2");
        var line = await SignIn();
        Assert.Equal(Reason.NoMatch, (await line.Call("ChampionshipFinishQuickmatch", new Document(Won))).Reason);

        Assert.Null((await Play("ChampionshipFinishQuickmatch")).IsQualified);
        Assert.Equal((1, 0), (await Read("HonorFinishedGames"), await Read("rankedQMGames")));
        Assert.True((await Play("ChampionshipFinishQuickmatch")).IsQualified);
        await Play("ChampionshipFinishQuickmatch");
        Assert.Equal(1, await Read("rankedQMGames"));
        await Play("ChampionshipSurrenderQuickmatch", "{}");
        Assert.Equal((1, 0, 1), (await Read("HonorSurrenderedGames"), await Read("HonorUnfinishedGames"), await Read("rankedQMGames")));

        // He leaves one, which was ranked and ends his run of wins.
        await Start(false);
        Assert.True((await Start(true)).ResetStreak);
        Assert.Equal((1, 2), (await Read("HonorUnfinishedGames"), await Read("rankedQMGames")));
        Assert.Equal(Reason.DamagedRequest, (await line.Call("ChampionshipFinishQuickmatch", new Document(Won.Replace("900", "10001")))).Reason);
        await line.Call("ChampionshipFinishQuickmatch", new Document(Won));
        Assert.Equal((4, 2), (await Read("HonorFinishedGames"), await Read("rankedQMGames")));

        Clock.Move(TimeSpan.FromDays(7));
        Assert.Null((await Start(false)).ResetStreak);
        Assert.Equal((0, 4), (await Read("rankedQMGames"), await Read("HonorFinishedGames")));

        async Task<Told> Start(bool wasRanked) =>
            (await line.Call("ChampionshipStartQuickmatch", wasRanked ? new { lastMatchWasRanked = true } : new { })).Read<Told>();

        // Everything is sent twice, as after a lost answer.
        async Task<Told> Play(string end, string result = Won)
        {
            var id = Guid.NewGuid().ToString();
            for (var tries = 0; tries < 2; tries++)
                await line.Call("ChampionshipStartQuickmatch", new { }, id);
            await line.Call(end, new Document(result), id);
            return (await line.Call(end, new Document(result), id)).Read<Told>();
        }

        async Task<long> Read(string statistic) => (await ReadStatistics(line)).GetValueOrDefault(statistic);
    }

    [Fact]
    public async Task The_server_keeps_how_a_player_describes_himself_on_each_leaderboard()
    {
        var line = await SignIn();
        foreach (var (board, rank) in new[] { (1, 3), (1, 4), (3, 5) })
        {
            Assert.True((await line.Call("FinishPlayWithFriends", new
            {
                score = "900", rscore = "400", gameResultFactor = 1, lbtype = board, lbData = new { rank }, friendsummary = new { rank },
            })).IsGood);
        }
        var kept = (await line.Call(new ReadEntity("MatchSummaries"))).Read<Entity>().Data!.Value.Text;
        Assert.Equal("{\"lbData1\":{\"rank\":4},\"friendsummary\":{\"rank\":5},\"lbData3\":{\"rank\":5}}", kept);
    }

    [Theory]
    [InlineData(90, 7, 2, HonorState.Undefined)]
    [InlineData(90, 3, 7, HonorState.MostHonorable)]
    [InlineData(90, 8, 2, HonorState.Honorable)]
    [InlineData(80, 20, 0, HonorState.Dishonorable)]
    [InlineData(79, 21, 0, HonorState.MostDishonorable)]
    public async Task Honor_is_judged_from_a_hundred_matches_on(int finished, int unfinished, int surrendered, HonorState expected)
    {
        var line = await SignIn();
        await Give(line, "statistics", new()
        {
            ["HonorFinishedGames"] = finished - 1, ["HonorUnfinishedGames"] = unfinished, ["HonorSurrenderedGames"] = surrendered,
        });
        await line.Call("ChampionshipStartQuickmatch", new { });
        await line.Call("ChampionshipFinishQuickmatch", new Document(Won));
        Assert.Equal((long)expected, (await ReadStatistics(line)).GetValueOrDefault("HonorState"));
    }

    [Fact]
    public async Task Rated_matches_cost_tickets_and_move_ratings_as_in_chess()
    {
        using var folder = Rule("");
        var (ida, bo) = (await SignIn(), await SignIn());
        Assert.NotNull((await Start(ida, bo)).Read<Told>().Error);
        Assert.Equal(Reason.NoMatch, (await ida.Call("FinishBattleRatedMatch", new Document(Won))).Reason);
        foreach (var line in new[] { ida, bo })
            await Give(line, "currencies", new() { [CurrencyId.BattleRatedGameTickets] = 3 });

        await Start(ida, bo);
        await Start(bo, ida);
        await ida.Call("FinishBattleRatedMatch", new Document(Won));
        await bo.Call("SurrenderBattleRatedMatch", new { });
        Assert.Equal((416, 384), (await Rating(ida), await Rating(bo)));

        // The weaker one leaves, which he reads when he starts again; the ticket of a match without an opponent comes back.
        await Start(bo, ida);
        Assert.True((await Start(bo, ida)).Read<Told>().MustBeSanctioned);
        Assert.Equal(384 - 15, await Rating(bo));
        await bo.Call("OpponentDisconnectedBeforeGameStart", new { gameType = "brm" });
        Assert.Equal(1, (await bo.Call("trial/Give", new { })).Read<Purse>().Currencies[CurrencyId.BattleRatedGameTickets]);

        var history = Json.AsList((await bo.Call(new ReadEntity("BattleRatedGamesHistory"))).Read<Entity>().Data!.Value.Text is { } text
            ? Json.AsRecord(Json.Read(text))["history"] : null).ConvertAll(Json.AsRecord);
        Assert.Equal(["surrendered", "disconnected"], history.Select(static match => match["info"]));
        Assert.Equal([384L, 369L], history.Select(static match => match["newRating"]));
    }

    [Fact]
    public async Task A_rated_match_that_both_claim_to_have_won_is_a_draw()
    {
        using var folder = Rule("");
        var (ida, bo) = (await SignIn(), await SignIn());
        foreach (var line in new[] { ida, bo })
            await Give(line, "currencies", new() { [CurrencyId.BattleRatedGameTickets] = 3 });
        await Start(ida, bo);
        await Start(bo, ida);
        await ida.Call("FinishBattleRatedMatch", new Document(Won));
        await bo.Call("FinishBattleRatedMatch", new Document(Won));
        Assert.Equal((416, 400), (await Rating(ida), await Rating(bo)));

        // The one who was first loses what he was not due with his next match, and only once; a new match is a new claim.
        Clock.Move(TimeSpan.FromMinutes(10));
        for (var tries = 0; tries < 2; tries++)
            await ida.Call("ChampionshipStartQuickmatch", new { });
        Assert.Equal(400, await Rating(ida));
        await Start(ida, bo);
        await ida.Call("FinishBattleRatedMatch", new Document(Won));
        Assert.Equal(416, await Rating(ida));

        folder.Write("constants", "{\"BattleRatedGameSettings\":{\"MINDayOfWeek\":7,\"MAXDayOfWeek\":7}}");
        Assert.NotNull((await Start(bo, ida)).Read<Told>().Error);
    }

    [Fact]
    public async Task The_first_tickets_come_once_with_their_rank()
    {
        var line = await SignIn();
        foreach (var (xp, tickets) in new[] { (4599, 0L), (4600, 5L), (4700, 5L) })
        {
            await line.Call("CheckAndAwardEventTickets", new { xp });
            Assert.Equal(tickets, (await line.Call("trial/Give", new { })).Read<Purse>().Currencies.GetValueOrDefault(CurrencyId.BattleRatedGameTickets));
        }
    }

    [Fact]
    public async Task Whatever_reports_a_match_brings_its_finds()
    {
        using var folder = Rule("");
        var (line, opponent) = (await SignIn(), await SignIn());
        await Give(line, "currencies", new() { [CurrencyId.BattleRatedGameTickets] = 3 });
        var start = $"\"opponent\":{{\"id\":\"{opponent.Line.ProfileId}\"}}";
        const string result = "\"score\":\"900\",\"rscore\":\"400\",\"gameResultFactor\":1";
        (string Script, string Request)[] calls =
        [
            ("ChampionshipStartQuickmatch", ""), ("ChampionshipFinishQuickmatch", result), ("ChampionshipStartQuickmatch", ""),
            ("ChampionshipSurrenderQuickmatch", ""), ("StartBattleRatedMatch", start), ("FinishBattleRatedMatch", result),
            ("StartBattleRatedMatch", start), ("SurrenderBattleRatedMatch", ""), ("ChampionshipFinishSingleplayer", result),
            ("FinishLocalMultiplayer", result), ("FinishPlayWithFriends", result), ("CheckAndAwardEventTickets", "\"xp\":1"), ("ReportFinds", ""),
        ];
        var found = 0;
        foreach (var (script, request) in calls)
        {
            var comma = request.Length > 0 ? "," : "";
            var answer = await line.Call(script, new Document($"{{\"unprocupbs\":\"2\",\"unprocupbsId\":\"{++found}\"{comma}{request}}}"));
            Assert.Contains($"\"FreeBlueprints\":{{\"balance\":{2 * found}}}", answer.Text, StringComparison.Ordinal);
        }
    }

    [Theory]
    [InlineData("\"grantedMedals\":[null]")]
    [InlineData("\"grantedMedals\":[{\"t\":1},{\"t\":1}]")]
    [InlineData("\"opponent\":7")]
    public async Task Forged_results_are_refused(string forged)
    {
        var answer = await (await SignIn()).Call(
            "FinishPlayWithFriends", new Document($"{{\"score\":\"900\",\"rscore\":\"400\",\"gameResultFactor\":1,{forged}}}"));
        Assert.Equal(Reason.DamagedRequest, answer.Reason);
    }

    sealed record Told(bool? ResetStreak = null, bool? IsQualified = null, bool? MustBeSanctioned = null, string? Error = null);
    sealed record All(State PlayerState);
    sealed record State(Dictionary<string, long> Statistics);

    static Task<Answer> Start(TestLine line, TestLine opponent) =>
        line.Call("StartBattleRatedMatch", new { opponent = new { id = opponent.Line.ProfileId, name = "X", battleRating = "9000" } });

    static async Task<long> Rating(TestLine line) => (await ReadStatistics(line))["battleRating"];

    static async Task Give(TestLine line, string kind, Record amounts) =>
        Assert.True((await line.Call("trial/Give", new Record { [kind] = amounts })).IsGood);

    static async Task<Dictionary<string, long>> ReadStatistics(TestLine line) =>
        (await line.Call("GetAllPlayerData", new { })).Read<All>().PlayerState.Statistics;

    EditedFolder Rule(string constants)
    {
        var folder = new EditedFolder(Get<ServerSettings>());
        folder.Write("constants", $"{{{constants}}}");
        return folder;
    }
}
