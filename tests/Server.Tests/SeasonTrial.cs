/*
 * Plays week after week against real server processes and compares what each player was told with
 * what the server has booked. A week has three steps in a fixed order: all players finish their
 * matches, EndWeek moves every process seven days ahead, and Collect asks for the results and
 * books them in the player's Ledger. DieDuring wraps the first and the last step and, in some
 * weeks, kills and restarts all processes while the calls are under way. Compare then holds the
 * ledgers against balances, statistics and the hall of fame.
 */
using System.Globalization;

namespace Brinewake.Server.Tests;

/// <summary>
/// A hundred players fight for places while week after week ends in a moment, and the server dies among matches and payments. Whatever has
/// been told must have been booked once.
/// </summary>
public sealed class SeasonTrial : IAsyncDisposable
{
    const int Players = 100;
    const int Season = 14;
    static readonly DateTimeOffset firstDay = new(2027, 1, 4, 12, 0, 0, TimeSpan.Zero);
    readonly Dictionary<TestLine, Ledger> players = [];
    ServerGroup? servers;
    DateTimeOffset? startedAt;

    /// <summary>
    /// The title ids are those that all hundred players together must have won. Fourteen weeks from
    /// firstDay pass the ends of three months and expect three titles; the five weeks of the other
    /// trial pass one and expect one.
    /// </summary>
    [Fact]
    public Task Places_gold_titles_and_counters_are_booked_once() => Play(1, Season, [20_069, 20_070, 20_071]);

    [Fact]
    public async Task They_are_when_several_processes_share_the_boards()
    {
        await using var database = await PostgreSql.Create();
        await Play(2, weeks: 5, [20_069], "--Database", database.ConnectionString);
        await servers!.DisposeAsync(); // before their database
        // DisposeAsync runs after the test, too, and must not dispose of a group whose folder is
        // already deleted.
        servers = null;
    }

    async Task Play(int processes, int weeks, long[] titles, params string[] arguments)
    {
        // Max keeps the divisor of the remainder below from being zero when more kills are asked
        // for than there are weeks. With 2 kills, 14 weeks give 7, so weeks 0 and 7 are deadly; 5
        // weeks give 2, so weeks 0, 2 and 4 are.
        var everySoManyWeeks = Math.Max(1, weeks / Kills.Or(2));
        string[] calm = ["--SignInsEachMinute", "100000", "--CallsEachSecond", "100000", "--SessionHours", "100000"];
        startedAt = TimeProvider.System.GetUtcNow();
        servers = await ServerGroup.Start(processes, [.. calm, .. arguments, "--SecondsAhead", SecondsTo(firstDay)]);
        for (var i = 0; i < Players; i++)
        {
            var line = new TestLine(servers.Addresses[i % processes]);
            // Calls that are under way when the servers die must still get a good answer after the
            // restart, so a line needs patience for longer than that takes.
            line.Line.Patience = [.. Enumerable.Repeat(TimeSpan.FromSeconds(10), 10)];
            players[line] = new Ledger(i);
        }
        await Task.WhenAll(players.Keys.Select(static async line => Assert.True((await line.SignIn(AnonymousId.New())).IsGood)));
        for (var week = 0; week < weeks; week++)
        {
            var isDeadly = week % everySoManyWeeks == 0;
            var now = firstDay.AddDays(7 * week);
            await DieDuring(isDeadly, now, players.Select(static player => Play(player.Key, player.Value)));
            await EndWeek();
            // Taken only after all matches are answered, because Play changes the scores. No two
            // are equal, so the index plus one is the one right place.
            var order = players.Values.OrderByDescending(static ledger => ledger.WeeklyScore).ToList();
            // The clocks have already been moved, so a restart in this step has to begin a week
            // later than one during the matches.
            await DieDuring(isDeadly, now.AddDays(7), players.Select(player => Collect(player.Key, player.Value, order.IndexOf(player.Value) + 1)));
        }
        await Compare(weeks, titles);
    }

    public async ValueTask DisposeAsync()
    {
        foreach (var line in players.Keys)
            await line.DisposeAsync();
        if (servers is not null)
            await servers.DisposeAsync();
    }

    /// <summary>What all have been told adds up to what they have.</summary>
    async Task Compare(int weeks, long[] expected)
    {
        var titles = new List<long>();
        foreach (var (line, ledger) in players)
        {
            // Hands in the id of the last results that were booked. Of this answer only the
            // currencies are read, and nothing is added to the ledger.
            var had = await Ask(line, ledger);
            var data = (await line.Call(new GetAllPlayerData())).Read<Dictionary<string, GetAllPlayerData.Entry>>();
            var statistics = data[GetAllPlayerData.State].Statistics!;
            var adornments = statistics["pointsDecoWeekly"] + statistics["pointsDecoMonthly"];
            Assert.Equal((ledger.Gold, ledger.Adornments), (had.Currency[CurrencyId.Gold].Amount, adornments));
            // Sums all counters that begin with the same name, so it does not matter over how many
            // of them a player's weeks are spread. Each player took part in every week.
            Assert.Equal((weeks, ledger.Months), (Count(statistics, "champSpWeeklyT"), Count(statistics, "champSpChampionshipT")));
            titles.AddRange(ledger.Titles);
        }
        var hall = (await players.Keys.First().Call(new GetHallOfFameContent(GetHallOfFameContent.Singleplayer))).Read<GetHallOfFameContent.Answer>();
        Assert.Equal(expected, titles.Order());
        Assert.Equal(titles.Count, hall.Champions!.Leaderboard.Sum(static champion => champion.Score));

        static long Count(Dictionary<string, long> statistics, string counter) =>
            statistics.Where(entry => entry.Key.StartsWith(counter, StringComparison.Ordinal)).Sum(static entry => entry.Value);
    }

    static async Task Play(TestLine line, Ledger ledger)
    {
        ledger.WeeklyScore = 0;
        // Only the first match adds the player's number, the rest are whole hundreds, so the
        // weekly sum modulo 100 is that number. Player 7 may score 1207, 500 and 0, which makes
        // 1707. This holds as long as numbers stay below Players.
        for (var match = 0; match < 3; match++)
        {
            // No two players can have as many points.
            var score = (Players * Random.Shared.Next(30)) + (match == 0 ? ledger.Number : 0);
            var answer = await line.Call(new FinishSingleplayer { Score = score, Rscore = 0, GameResultFactor = 1 });
            Assert.True(answer.IsGood, answer.Text);
            ledger.WeeklyScore += score;
        }
    }

    static async Task Collect(TestLine line, Ledger ledger, int place)
    {
        var told = await Ask(line, ledger);
        // A match that was booked twice or lost in a restart shows here as another score than the
        // one summed up from the answers.
        Assert.Equal((place, ledger.WeeklyScore), ledger.Book(told));
    }

    /// <summary>
    /// Sends back the id of the results booked last, or null the first time. Book adds up whatever
    /// an answer holds, so results told again after that would count twice and fail in Compare.
    /// </summary>
    static async Task<GetGeneralParameters.Answer> Ask(TestLine line, Ledger ledger) =>
        (await line.Call(new GetGeneralParameters("x", 0, "1", [], [], []) { StoredResults = ledger.Stored })).Read<GetGeneralParameters.Answer>();

    async Task DieDuring(bool isDeadly, DateTimeOffset now, IEnumerable<Task> work)
    {
        // The sequence is lazy: the calls begin here, when WhenAll runs through it, and so before
        // the servers are killed.
        var working = Task.WhenAll(work);
        if (isDeadly)
        {
            await Task.Delay(Random.Shared.Next(100), TestContext.Current.CancellationToken);
            // New processes know nothing of the weeks that EndWeek added, so they are given the
            // time anew, behind the value from the first start.
            await servers!.BeginAgain("--SecondsAhead", SecondsTo(now));
        }
        await working;
    }

    async Task EndWeek()
    {
        using var http = new HttpClient();
        // Each process has a clock of its own, so each must be told.
        foreach (var address in servers!.Addresses)
        {
            var moved = await http.PostAsync(
                new Uri($"{address}/trial/clock?seconds={TimeSpan.FromDays(7).TotalSeconds}"), null, TestContext.Current.CancellationToken);
            moved.EnsureSuccessStatusCode();
        }
    }

    /// <summary>
    /// Counts from the start of the trial and not from the present moment. A restart in week 3 thus
    /// gets the first value plus exactly 1,814,400 seconds, and the time the trial itself has taken
    /// is not subtracted.
    /// </summary>
    string SecondsTo(DateTimeOffset time) => (time - startedAt!.Value).TotalSeconds.ToString(CultureInfo.InvariantCulture);

    /// <summary>What one player has been told.</summary>
    sealed class Ledger(int number)
    {
        public int Number => number;
        public long WeeklyScore { get; set; }
        public string? Stored { get; private set; }
        public long Gold { get; private set; }
        public long Adornments { get; private set; }
        public long Months { get; private set; }
        public List<long> Titles { get; } = [];

        /// <summary>Gives the place and the score of the week.</summary>
        public (int, long) Book(GetGeneralParameters.Answer told)
        {
            Stored = told.ResultsId;
            foreach (var result in told.ChampionshipResults!.Values.Concat(told.TournamentResults!.Values).Select(Json.AsRecord))
            {
                var (reader, tournament) = (new RecordReader(result), new RecordReader(result).Part("tournament"));
                Gold += TournamentPayoutData.CreateTournamentPayoutRewardData(tournament.Entries).Gold;
                Adornments += reader.Long("rewardPoints", 0);
                if (tournament.Part("rewards").Has("awardedTitleId"))
                    Titles.Add(tournament.Part("rewards").Long("awardedTitleId", 0));
            }
            Months += told.ChampionshipResults.ContainsKey("monthlySp") ? 1 : 0;
            var week = new RecordReader(told.ChampionshipResults).Part("weeklySp").Part("tournament");
            // Places begin at 1, so the 0 for a missing rank fails in Collect.
            return (week.Int("tRank", 0), week.Long("score", 0));
        }
    }
}
