/*
 * Prints three medians of 30 rounds for a list of 200 friends: opening it, filtering it, and
 * filtering it to faces not drawn before. Each round makes a host, a renderer and a nested Server
 * that hands over the friends within the call, so no network time gets in. The local Measure times
 * a change with one step and one drawing, and the order of its calls decides what each figure
 * means.
 */
using System.Diagnostics;
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>A player with as many friends as one can have: how long their list takes to open, and to follow what he types.</summary>
static class FriendFigures
{
    const int Width = 1280;
    const int Height = 720;
    const int Friends = 200;
    const int Rounds = 30;

    public static void Print()
    {
        if (Display.FindObstacle() is { } obstacle)
        {
            Console.WriteLine($"Nothing measured. {obstacle}");
            return;
        }
        DesktopWindow.TryOpen("Brinewake figures", Width, Height, isHidden: false);
        var (opening, meeting, filtering) = (new Figure(Rounds), new Figure(Rounds), new Figure(Rounds));
        for (var i = 0; i < Rounds; i++)
        {
            using var host = new HeadlessHost(new HostSettings { Width = Width, Height = Height });
            using var renderer = new Renderer();
            BuiltInContent.Register(host.Assets);
            var canvas = new SceneObject("Canvas");
            canvas.Add(new Canvas());
            // LobbyPlayers is static and outlives a host, so the friends of the round before must
            // go first.
            LobbyPlayers.Forget();
            new SceneObject("Server").Add(new Server(List()));
            var list = PWFLobbyPlayersController.Make(Kit.Screen(canvas, "PLAY WITH FRIENDS"), static (_, _) => { });
            // An uncounted frame, so that the first drawing of the screen does not weigh on the
            // opening.
            Measure(static () => { });
            opening.Add(Measure(LobbyPlayers.Load));
            meeting.Add(Measure(() => list.FilterByName("9")));
            // Moves the list away from "9", so that the next call filters anew, now with faces
            // that were drawn above.
            Measure(() => list.FilterByName("8"));
            filtering.Add(Measure(() => list.FilterByName("9")));

            double Measure(Action change)
            {
                var start = Stopwatch.GetTimestamp();
                change();
                host.Step();
                renderer.Draw(Width, Height);
                // Taken before Finish, which does not count here, unlike in BoardFigures.
                var taken = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                ScreenFigures.Finish();
                return taken;
            }
        }
        DesktopWindow.Close();
        Figure.Print($"A list of {Friends} friends opens", opening.Median, "ms", "goal 16 ms");
        Figure.Print("    is filtered", filtering.Median, "ms", "goal 4 ms");
        Figure.Print("    with faces that were never drawn before", meeting.Median, "ms", "");
    }

    /// <summary>
    /// The friends share 60 portraits: friend 60 has the face of friend 0. Names with a 9 run from
    /// Captain 9 to Captain 199, 38 in all.
    /// </summary>
    static List<Record> List() => [.. Enumerable.Range(0, Friends).Select(static i => new Record
    {
        ["playerId"] = $"{i}", ["name"] = $"Captain {i}", ["online"] = i % 3 == 0,
        ["summaryFriendData"] = new Record
        {
            ["cc"] = i % 2 == 0 ? "NO" : "FR", ["xp"] = 500L * i, ["at"] = (long)(AvatarType.PortraitPerson_1 + (i % 60)),
            ["d_f"] = (long)(i % 12),
            ["lastOnline"] = 638_000_000_000_000_000L + i,
        },
    })];

    sealed class Server(List<Record> friends) : BAASManager
    {
        public override void GetFriendslist(Action<List<Record>> onSuccess, Action<ErrorDetails> onError) => onSuccess(friends);
    }
}
