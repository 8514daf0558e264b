using System.Collections.Concurrent;
using System.Diagnostics;
using Brinewake.Server.Tests;
using Brinewake.Server.Trials;

namespace Brinewake.Bench;

/// <summary>Thousands of players at one server, which runs in a process of its own on an SQLite file.</summary>
static partial class ServerFigures
{
    const int Rooms = 5000;
    const int Bookers = 500;
    const int Players = 100;
    const int Greedy = 8;
    const int Talkers = 10_000;

    /// <summary>So much a game tells of its player with each post.</summary>
    const int SpeakerLength = 700;
    const char Mark = '~';

    /// <summary>So long is the record of a full career that goes up with each match.</summary>
    const int RecordLength = 3000;
    const long AllocatedHere = 1L << 30;
    static readonly TimeSpan measured = TimeSpan.FromSeconds(20);

    /// <summary>How long a player takes from one shot to his next.</summary>
    static readonly TimeSpan turn = TimeSpan.FromSeconds(4);
    static readonly TimeSpan betweenBookings = TimeSpan.FromSeconds(0.5);

    /// <summary>By how much the players of the last pace acted after their moment, in milliseconds.</summary>
    static readonly ConcurrentBag<double> delays = [];

    public static void Print()
    {
        Measure(PrintMatches).GetAwaiter().GetResult();
        Measure(PrintBookings).GetAwaiter().GetResult();
        Measure(PrintRooms).GetAwaiter().GetResult();
        Measure(PrintFetches).GetAwaiter().GetResult();
    }

    public static void PrintTalk() => Measure(PrintPosts).GetAwaiter().GetResult();

    static async Task Measure(Func<ServerProcess, Task> print, Func<string, Task>? prepare = null)
    {
        var folder = Directory.CreateTempSubdirectory("brinewake");
        if (prepare is not null)
            await prepare(folder.FullName);
        await using (var server = await ServerProcess.Start(
            folder.FullName, arguments: ["--SignInsEachMinute", "1000000", "--CallsEachSecond", "1000", "--ConnectionsOfAddress", "1000000", "--Logging:LogLevel:Default", "Error"]))
            await print(server);
        folder.Delete(recursive: true);
    }

    /// <summary>A hundred players, who begin and finish a quick match each second.</summary>
    static async Task PrintMatches(ServerProcess server)
    {
        var lines = await SignIn(server, Players);
        var match = new FinishQuickmatch
        {
            Score = 640, Rscore = 310, GameResultFactor = 1, Ranked = 1, GrantedMedals = [new(3)],
            LbData = new() { ["zpd_statistics"] = new string('x', RecordLength) },
        };
        await Task.WhenAll(lines.Select(Play)); // what the first ones cost a new server is over
        var before = await server.Measure();
        var times = await Pace(lines, TimeSpan.FromSeconds(1), Play);
        Figure.Print("Finished matches in a second", times.Count / measured.TotalSeconds, "", $"asked for {Players}");
        Print("    one in 100 takes longer than", times, 0.99, "goal 50 ms");
        PrintWork(before, await server.Measure(), times.Count);
        foreach (var line in lines)
            await line.DisposeAsync();

        async Task<TimeSpan> Play(TestLine line)
        {
            if (await line.Call(new StartQuickmatch()) is { IsGood: false } refusal)
                throw new InvalidOperationException(refusal.Text);
            var start = Stopwatch.GetTimestamp();
            var answer = await line.Call(match);
            return answer.IsGood ? Stopwatch.GetElapsedTime(start) : throw new InvalidOperationException(answer.Text);
        }
    }

    static async Task PrintBookings(ServerProcess server)
    {
        var lines = await SignIn(server, Bookers);
        var coin = new Give { Currencies = new() { [CurrencyId.Gold] = 1 } };
        var before = await server.Measure();
        var times = await Pace(lines, betweenBookings, async line =>
        {
            var start = Stopwatch.GetTimestamp();
            var answer = await line.Call(coin);
            return answer.IsGood ? Stopwatch.GetElapsedTime(start) : throw new InvalidOperationException(answer.Text);
        });
        var most = Bookers / betweenBookings.TotalSeconds;
        Figure.Print("Bookings in a second", times.Count / measured.TotalSeconds, "", $"asked for {most:0}");
        Print("    one in 100 takes longer than", times, 0.99, "goal 50 ms");
        PrintWork(before, await server.Measure(), times.Count);
        foreach (var line in lines)
            await line.DisposeAsync();
    }

    static async Task PrintRooms(ServerProcess server)
    {
        var lines = await SignIn(server, 2 * Rooms);
        var times = new ConcurrentBag<double>();
        var seats = new List<RoomSeat>();
        foreach (var line in lines)
        {
            var seat = new RoomSeat(line.Line);
            seat.EventReceived += (_, sent) => times.Add(Stopwatch.GetElapsedTime((long)sent!).TotalMilliseconds);
            seats.Add(seat);
        }
        await Parallel.ForAsync(0, Rooms, async (room, _) =>
        {
            await lines[2 * room].Open();
            await Enter(lines[2 * room], seats[2 * room], new CreateRoom("1", $"room {room}", new RoomOptions()));
            await lines[2 * room + 1].Open();
            await Enter(lines[2 * room + 1], seats[2 * room + 1], new JoinRoom("1", $"room {room}"));
        });
        await Task.Delay(TimeSpan.FromSeconds(10)); // what entering has cost is over
        times.Clear();
        var before = await server.Measure();
        var places = lines.Zip(seats).ToDictionary();
        GC.TryStartNoGCRegion(AllocatedHere); // else this process stands still for longer than the server
        var sent = await Pace(lines, turn, line =>
        {
            line.Do(() => places[line].Send(3, Stopwatch.GetTimestamp()));
            return Task.FromResult(TimeSpan.Zero);
        });
        var after = await server.Measure();
        await Task.Delay(TimeSpan.FromSeconds(2));
        GC.EndNoGCRegion();
        Figure.Print("Messages in a second between 10,000 players", times.Count / measured.TotalSeconds, "", $"{sent.Count - times.Count} lost");
        Print("    half arrive within", [.. times], 0.5, "goal 2 ms");
        Print("    99 of 100 within", [.. times], 0.99, "goal 41 ms");
        PrintWork(before, after, sent.Count);
        Figure.Print("    the server's memory", after.Megabytes, "MB", "goal 620 MB");
        foreach (var line in lines)
            await line.DisposeAsync();
    }

    /// <summary>Everybody posts once a minute, and 250 hear it.</summary>
    static async Task PrintPosts(ServerProcess server)
    {
        var times = new ConcurrentBag<double>();
        var channels = new ConcurrentDictionary<TestLine, string>();
        // Each enters at once, on the connection of his sign-in: an address has 28,000 ports, and gets them back after a minute.
        var lines = await SignIn(server, Talkers, async line =>
        {
            line.Line.Noticed += notice =>
            {
                if (FindTime(notice.Text) is { } sent)
                    times.Add(Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
            };
            await line.Open();
            channels[line] = (await line.Call(new SubscribeToChannels("en"))).Read<SubscribeToChannels.Answer>().GlobalChannelId!;
        });
        await Task.Delay(TimeSpan.FromSeconds(10)); // what entering has cost is over
        var before = await server.Measure();
        var answers = await Pace(lines, TimeSpan.FromMinutes(1), async line =>
        {
            var start = Stopwatch.GetTimestamp();
            var post = new ChatRecord
            {
                ChatMessageType = ChatMessageType.TextMessage, Message = $"{Mark}{start}{Mark}",
                Speaker = new Record { ["stats"] = new string('x', SpeakerLength) },
            };
            var answer = await line.Call(new PostToChannel(channels[line], post.ToJSON()));
            return answer.IsGood ? Stopwatch.GetElapsedTime(start) : throw new InvalidOperationException(answer.Text);
        });
        await Task.Delay(TimeSpan.FromSeconds(3));
        var after = await server.Measure();
        var most = channels.Values.GroupBy(static channel => channel).Sum(static crowd => crowd.Count() * crowd.Count()) / 60.0;
        Figure.Print($"Posts that arrive in a second at {Talkers:N0} people", times.Count / measured.TotalSeconds, "", $"asked for {most:0}");
        Print("    half arrive within", [.. times], 0.5, "goal 125 ms");
        Print("    99 of 100 within", [.. times], 0.99, "goal 700 ms");
        PrintWork(before, after, answers.Count);
        Figure.Print("    the server's memory", after.Megabytes, "MB", "");
        foreach (var line in lines)
            await line.DisposeAsync();
    }

    /// <summary>When a post was sent, which stands between two marks.</summary>
    static long? FindTime(string text)
    {
        var from = text.IndexOf(Mark) + 1;
        return from > 0 && long.TryParse(text.AsSpan(from, text.IndexOf(Mark, from) - from), out var time) ? time : null;
    }

    /// <summary>Some who store as much as they can and fetch it without a pause, beside one who only plays.</summary>
    static async Task PrintFetches(ServerProcess server)
    {
        var player = (await SignIn(server, 1))[0];
        var greedy = await SignIn(server, Greedy);
        var largest = new Document($"{{\"x\":\"{new string('x', Protocol.LongestRequest - 1000)}\"}}");
        foreach (var line in greedy)
        {
            foreach (var type in new[] { "PrivatePlayerData", "OpponentsMatchData", "PaintJobData" })
                await line.Call(new WriteEntity(type, largest));
        }
        using var end = new CancellationTokenSource(measured);
        var fetching = greedy.Select(line => Task.Run(async () =>
        {
            while (!end.IsCancellationRequested)
                await line.Call(new GetAllPlayerData());
        })).ToList();
        var times = await Pace([player], TimeSpan.FromSeconds(0.05), async line =>
        {
            var start = Stopwatch.GetTimestamp();
            await line.Call(new Heartbeat());
            return Stopwatch.GetElapsedTime(start);
        });
        await Task.WhenAll(fetching);
        Figure.Print($"The server's memory while {Greedy} accounts fetch all they can", (await server.Measure()).Megabytes, "MB", "");
        Print("    one in 100 answers to others takes longer than", times, 0.99, "goal 50 ms");
        foreach (var line in greedy.Append(player))
            await line.DisposeAsync();
    }

    static async Task Enter<T>(TestLine line, RoomSeat seat, T request) where T : ICall
    {
        var answer = await TestLine.Await(answer => line.Do(() => seat.Enter(request, answer)));
        if (!answer.IsGood)
            throw new InvalidOperationException(answer.Text);
    }

    static async Task<List<TestLine>> SignIn(ServerProcess server, int players, Func<TestLine, Task>? andThen = null)
    {
        var lines = new ConcurrentBag<TestLine>();
        await Parallel.ForAsync(0, players, async (_, _) =>
        {
            var line = new TestLine(server.Address);
            lines.Add(line);
            if (await line.SignIn(AnonymousId.New()) is { IsGood: false } answer)
                throw new InvalidOperationException(answer.Text);
            if (andThen is not null)
                await andThen(line);
        });
        return [.. lines];
    }

    /// <summary>Everybody does this again and again at one pace, each in his own moment.</summary>
    static async Task<List<double>> Pace(List<TestLine> lines, TimeSpan pause, Func<TestLine, Task<TimeSpan>> act)
    {
        var times = new ConcurrentBag<double>();
        delays.Clear();
        var begin = Stopwatch.GetTimestamp();
        await Task.WhenAll(lines.Select((line, number) => Task.Run(async () =>
        {
            for (var next = pause * number / lines.Count; next < measured; next += pause)
            {
                var wait = next - Stopwatch.GetElapsedTime(begin);
                if (wait > TimeSpan.Zero)
                    await Task.Delay(wait);
                delays.Add((Stopwatch.GetElapsedTime(begin) - next).TotalMilliseconds);
                times.Add((await act(line)).TotalMilliseconds);
            }
        })));
        return [.. times];
    }

    /// <summary>Unlike times, this says as much on a busy machine.</summary>
    static void PrintWork(ServerWork before, ServerWork after, int times)
    {
        Figure.Print("    the server's processor time for each", (after.ProcessorSeconds - before.ProcessorSeconds) * 1e6 / times, "us", "");
        Figure.Print("    what it allocates for each", (after.AllocatedMegabytes - before.AllocatedMegabytes) * 1024 / times, "KB", "");
        Figure.Print("    what it stands still to clear that away", (after.PausedSeconds - before.PausedSeconds) * 1e6 / times, "us", "");
    }

    static void Print(string what, List<double> times, double share, string goal)
    {
        times.Sort();
        Figure.Print(what, times.Count == 0 ? double.NaN : times[(int)(share * (times.Count - 1))], "ms", goal);
    }
}
