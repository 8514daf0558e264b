/*
 * Measures how fast scores come in and places are read on a board with a million players.
 * PrintRanking lets Populate write the players straight into the database, then PrintPlaces signs
 * in scorers and askers on a running server. After a first timed score and an uncounted round of
 * work, both groups run at the same time, and the spread of their times is printed. Describe gives
 * the askers' neighbours documents of realistic length, because those are what the answers carry.
 */
using System.Diagnostics;
using Brinewake.Server;
using Brinewake.Server.Tests;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Bench;

/// <summary>A board with a million players, who all have scored this week.</summary>
static partial class ServerFigures
{
    const int Ranked = 1_000_000;
    const int Scorers = 1000;
    const int Askers = 50;

    /// <summary>Of a full career, as the rows of a board tell it.</summary>
    const int CareerLength = 5700;

    public static void PrintRanking()
    {
        // Both lambdas share this variable: Populate's sets it, and the other reads it only when
        // called. The database therefore has to be filled before the places are measured.
        var folder = "";
        Measure(server => PrintPlaces(server, folder), path => Populate(folder = path)).GetAwaiter().GetResult();
    }

    /// <summary>All but the askers and scorers themselves. Most of them nobody sees, so they describe themselves only where somebody asks.</summary>
    static async Task Populate(string folder)
    {
        await using (await ServerProcess.Start(folder)) // makes the tables
        {
        }
        // The rows carry the version of the competition that runs now, so that they belong to the
        // present week's board.
        var now = RunningCompetitions.At(DateTimeOffset.UtcNow);
        await using var database = ServerProgram.OpenDatabase(["--Data", folder]);
        // Inserting two million rows in one statement can outlast the usual limit for a command.
        database.Database.SetCommandTimeout(TimeSpan.FromMinutes(10));
        // Counts from 1 to a million and writes two rows for each number, one per board, with
        // points from 0 to 99,999. The player's id comes from the number in hexadecimal: 255 gives
        // 000000ff-0000-4000-8000-0000000000ff. The number is also kept in At, where the next
        // statement finds it for the name.
        await database.Database.ExecuteSqlAsync($"""
            with recursive numbers(n) as (select 1 union all select n + 1 from numbers where n < {Ranked})
            insert into "Scores" ("Player", "Board", "Version", "Points", "At", "Week", "IsSettled")
            select printf('%08x-0000-4000-8000-%012x', n, n), board, version, abs(random()) % 100000, n, 0, 0 from numbers, (
                select {LeaderboardId.SingleplayerWeekly} as board, {now.WeeklySp.VersionId} as version
                union all select {LeaderboardId.ChampSingleplayerWeekly}, {now.WeeklySp.VersionId})
            """);
        // Each player has two score rows, so the filter on one board keeps this to one record
        // each. Three braces mark a value here, which leaves the single braces of the JSON as they
        // are.
        await database.Database.ExecuteSqlAsync($$$"""
            insert into "Records" ("Kind", "Id", "Version", "Text", "At")
            select 'player', "Player", 1, '{"createdAt":0,"name":"Player ' || "At" || '"}', 0 from "Scores"
            where "Board" = {{{LeaderboardId.SingleplayerWeekly}}}
            """);
    }

    /// <summary>His neighbours have played a full career.</summary>
    static async Task Describe(string folder, TestLine line)
    {
        // The asker's own answer tells which players are around him, so he must have scored
        // before.
        var answer = await line.Call(new ReadOwnPlace(LeaderboardId.SingleplayerWeekly));
        var rows = answer.IsGood ? answer.Read<LeaderboardRows>() : throw new InvalidOperationException(answer.Text);
        await using var database = ServerProgram.OpenDatabase(["--Data", folder]);
        var (career, summary) = ($"{{\"x\":\"{new string('x', CareerLength)}\"}}", $"{{\"x\":\"{new string('x', 500)}\"}}");
        foreach (var player in rows.Leaderboard.Select(static row => row.PlayerId))
        {
            // Askers may share neighbours, so a document that is already there is left alone
            // instead of failing the insert.
            await database.Database.ExecuteSqlAsync($"""
                insert or ignore into "Documents" ("Player", "Type", "Text", "IsShared")
                values ({player}, 'lbData1', {career}, 0), ({player}, 'FriendSummary', {summary}, 0)
                """);
        }
    }

    static async Task PrintPlaces(ServerProcess server, string folder)
    {
        var askers = await SignIn(server, Askers);
        var scorers = await SignIn(server, Scorers);
        // Timed by itself, because the first score after a start can cost the server more than
        // later ones.
        var first = Stopwatch.GetTimestamp();
        await Score(askers[0]);
        Figure.Print($"First score of a board of {Ranked:N0} after a start", Stopwatch.GetElapsedTime(first).TotalMilliseconds, "ms", "");
        // Everybody scores once before the measurement, which gives each asker a place for
        // Describe to look up.
        await Task.WhenAll(askers.Concat(scorers).Select(Score));
        foreach (var line in askers)
            await Describe(folder, line);
        await Work(); // a new server still compiles for a while what it does most
        var before = await server.Measure();
        var (scores, times) = await Work();
        Figure.Print("Scores that come in in a second", scores.Count / measured.TotalSeconds, "", $"asked for {Scorers}");
        Print("    one in 100 takes longer than", scores, 0.99, "");
        Print("Half know their place among their neighbours within", times, 0.5, "");
        Print("    99 of 100 within", times, 0.99, "goal 20 ms");
        // The work is divided over scores and answers together, since the server did both in the
        // same span.
        PrintWork(before, await server.Measure(), scores.Count + times.Count);
        foreach (var line in askers.Concat(scorers))
            await line.DisposeAsync();

        async Task<(List<double> Scores, List<double> Answers)> Work()
        {
            // Not awaited yet: the scorers must be running while the askers are timed, or the
            // places would be read from a board at rest.
            var coming = Pace(scorers, TimeSpan.FromSeconds(1), Score);
            var answers = await Pace(askers, TimeSpan.FromSeconds(1), Ask);
            return (await coming, answers);
        }
    }

    /// <summary>
    /// Sends a finished match with 0 to 999 points and gives the wait for the answer. A refusal
    /// throws, so it cannot improve the figures.
    /// </summary>
    static async Task<TimeSpan> Score(TestLine line)
    {
        var start = Stopwatch.GetTimestamp();
        var match = new FinishSingleplayer { Score = Random.Shared.Next(1000), Rscore = 0, GameResultFactor = 1, Lbtype = 1 };
        var answer = await line.Call(match);
        return answer.IsGood ? Stopwatch.GetElapsedTime(start) : throw new InvalidOperationException(answer.Text);
    }

    static async Task<TimeSpan> Ask(TestLine line)
    {
        var start = Stopwatch.GetTimestamp();
        var answer = await line.Call(new ReadOwnPlace(LeaderboardId.SingleplayerWeekly));
        return answer.IsGood ? Stopwatch.GetElapsedTime(start) : throw new InvalidOperationException(answer.Text);
    }
}
