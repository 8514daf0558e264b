using System.Collections.Concurrent;
using System.Diagnostics;
using Brinewake.Server.Tests;

namespace Brinewake.Bench;

/// <summary>
/// Rated matches. Unlike those of friends, the server reads and stores each of their salvos. MATCHES=2500 plays so many at once.
/// </summary>
static partial class ServerFigures
{
    static readonly int ratedMatches = int.TryParse(Environment.GetEnvironmentVariable("MATCHES"), out var matches) ? matches : 1000;

    public static void PrintRated() => Measure(PrintSalvos, OpenRatedMatches).GetAwaiter().GetResult();

    /// <summary>On any day.</summary>
    static Task OpenRatedMatches(string folder) => File.WriteAllTextAsync(
        Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "Content")).FullName, "constants.json"), """{"BattleRatedGameSettings":null}""");

    static async Task PrintSalvos(ServerProcess server)
    {
        var lines = await SignIn(server, 2 * ratedMatches);
        var places = lines.Select(static (line, place) => (line, place)).ToDictionary();
        var (times, fired) = (new ConcurrentBag<double>(), new long[lines.Count]);
        var (said, heard, lost) = (new int[lines.Count], new int[lines.Count], 0);
        var seats = lines.ConvertAll(line =>
        {
            var (seat, opponent) = (new RoomSeat(line.Line), places[line] ^ 1);
            seat.EventReceived += (_, _) =>
            {
                heard[places[line]]++;
                times.Add(Stopwatch.GetElapsedTime(fired[opponent]).TotalMilliseconds);
            };
            seat.Lost += () => Interlocked.Increment(ref lost);
            return seat;
        });
        await Parallel.ForAsync(0, ratedMatches, async (match, _) =>
        {
            // Nobody else has this version, so these two meet.
            var seek = new SeekRoom(SeekRoom.Rated, $"{match}", "C9 = 1") { OrCreate = new RoomOptions { Properties = new Record { ["C9"] = 1L } } };
            for (var player = 2 * match; player <= 2 * match + 1; player++)
            {
                await lines[player].Open();
                await Enter(lines[player], seats[player], seek);
            }
        });
        await Pace(lines, measured, line => Say(line, (RoomServiceEvent.SendFleetSetup, PlacedFleet.Text), (RoomServiceEvent.SendLoot, "[]")));
        await Task.Delay(TimeSpan.FromSeconds(5));
        times.Clear();
        var before = await server.Measure();
        var sent = await Pace(lines, turn, line => Say(line, (RoomServiceEvent.SendShots, PlacedFleet.Salvo((9, 0), (9, 1), (9, 2)))));
        var after = await server.Measure();
        await Task.Delay(TimeSpan.FromSeconds(2));
        var missing = sent.Count - times.Count;
        Figure.Print($"Salvos in a second of {ratedMatches:N0} rated matches", times.Count / measured.TotalSeconds, "", $"{missing} late or lost");
        Print("    half arrive within", [.. times], 0.5, "");
        Print("    99 of 100 within", [.. times], 0.99, "");
        Print("    99 of 100 are fired late by less than", [.. delays], 0.99, "more than 100 ms: the players are the overload");
        Figure.Print("    players whom the server has lost", lost, "", "goal 0");
        PrintWork(before, after, times.Count);
        foreach (var line in lines)
            await line.DisposeAsync();

        Task<TimeSpan> Say(TestLine line, params (RoomServiceEvent Code, string Content)[] events)
        {
            var place = places[line];
            if (heard[place] < said[place])
                return Task.FromResult(TimeSpan.Zero); // as in a game, nobody fires anew before the other one's salvo has come
            said[place] += events.Length;
            fired[place] = Stopwatch.GetTimestamp();
            line.Do(() => Array.ForEach(events, word => seats[place].Send((int)word.Code, word.Content)));
            return Task.FromResult(TimeSpan.Zero);
        }
    }
}
