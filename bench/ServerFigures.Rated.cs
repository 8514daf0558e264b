using System.Collections.Concurrent;
using System.Diagnostics;
using Brinewake.Server.Tests;

namespace Brinewake.Bench;

/// <summary>Rated matches. Unlike those of friends, the server reads and stores each of their salvos.</summary>
static partial class ServerFigures
{
    const int RatedMatches = 1000;

    public static void PrintRated() => Measure(PrintSalvos).GetAwaiter().GetResult();

    static async Task PrintSalvos(ServerProcess server)
    {
        var lines = await SignIn(server, 2 * RatedMatches);
        var places = lines.Select(static (line, place) => (line, place)).ToDictionary();
        var (times, fired) = (new ConcurrentBag<double>(), new long[lines.Count]);
        var seats = lines.ConvertAll(line =>
        {
            var (seat, opponent) = (new RoomSeat(line.Line), places[line] ^ 1);
            seat.EventReceived += (_, _) => times.Add(Stopwatch.GetElapsedTime(fired[opponent]).TotalMilliseconds);
            return seat;
        });
        await Parallel.ForAsync(0, RatedMatches, async (match, _) =>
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
        Figure.Print($"Salvos in a second of {RatedMatches:N0} rated matches", times.Count / measured.TotalSeconds, "", $"{sent.Count - times.Count} lost");
        Print("    half arrive within", [.. times], 0.5, "");
        Print("    99 of 100 within", [.. times], 0.99, "");
        PrintWork(before, after, sent.Count);
        foreach (var line in lines)
            await line.DisposeAsync();

        Task<TimeSpan> Say(TestLine line, params (RoomServiceEvent Code, string Content)[] events)
        {
            var place = places[line];
            fired[place] = Stopwatch.GetTimestamp();
            line.Do(() => Array.ForEach(events, said => seats[place].Send((int)said.Code, said.Content)));
            return Task.FromResult(TimeSpan.Zero);
        }
    }
}
