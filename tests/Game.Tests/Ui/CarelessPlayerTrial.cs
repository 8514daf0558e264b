/*
 * Drives the whole game with random input and fails on the first logged error or when nothing
 * answers for too long. He_finds_no_fault runs the loop: Act does one random deed, some steps
 * pass, and then the error caught by the log handler is checked. Enter prepares the log, the
 * server if there is one, and the menu, and must run again after each restart. Remember keeps the
 * latest deeds, which are printed with a failure so that it can be traced.
 */
using System.Globalization;
using System.Numerics;
using Brinewake.Line;
using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Ui;

/// <summary>
/// Somebody who presses whatever he sees, turns the window, and fires without a plan. Nothing that he does may lead to an error, or to a
/// screen that no longer answers. Let him stay longer by hand: TAPS=20000 SEED=3 dotnet test tests/Game.Tests --filter CarelessPlayer. With
/// SERVER=ADDRESS he is signed in there as "Careless", whom a crowd of Rivals finds, and often goes to the lobby.
/// </summary>
public sealed class CarelessPlayerTrial : MenuTest
{
    const int Remembered = 15;
    /// <summary>
    /// Counts failures in a row, since a deed that succeeds sets the count back to zero.
    /// </summary>
    const int MostVainTries = 3000;
    readonly Queue<string> lastDone = new();
    readonly string? server = Environment.GetEnvironmentVariable("SERVER");
    ServerLine? line;
    Random chance = new();
    /// <summary>
    /// The first error since the start; later ones are often just its consequences and do not
    /// replace it.
    /// </summary>
    string? error;

    /// <summary>
    /// Null outside a match, without a current player or opponent, and when the grid has been
    /// destroyed. Act then does something other than firing.
    /// </summary>
    static Grid? BoardUnderFire => GameStateManager.IsAvailable ? GameStateManager.Instance.CurrentPlayer?.Opponent?.Grid.Alive() : null;

    [Fact]
    public void He_finds_no_fault()
    {
        var taps = Number("TAPS", 400);
        // A fixed seed, 1 unless told otherwise, makes the same choices again when a failure is
        // looked into.
        chance = new Random(Number("SEED", 1));
        Enter();
        // A vain try uses up a tap as well, so the loop ends even when nothing answers.
        for (var vainTries = 0; taps > 0; taps--)
        {
            try
            {
                Act();
                vainTries = 0;
            }
            catch (OutOfReachException)
            {
                Assert.True(++vainTries < MostVainTries, $"Nothing answers any more.\n{Story}");
            }
            // Three times in four he waits five steps at most, so that deeds also fall into
            // running transitions; otherwise up to 59.
            Step(chance.Next(4) == 0 ? chance.Next(60) : chance.Next(6));
            // Checked after the steps, because a deed may cause its error some steps later.
            Assert.True(error is null, $"{error}\n{Story}");
            if (!Host.IsQuitting)
                continue;
            // He has left the game. What was saved is kept, so the next start also meets matches
            // that were broken off.
            RestartProcess(saves: true);
            Enter();
        }
    }

    /// <summary>
    /// A variable that is set but is no whole number throws, and so does not pass unnoticed as the
    /// usual value.
    /// </summary>
    static int Number(string name, int usual) =>
        int.Parse(Environment.GetEnvironmentVariable(name) ?? usual.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);

    string Story => string.Join('\n', lastDone);

    Vector2 Anywhere => new(chance.Next(Host.Screen.Width), chance.Next(Host.Screen.Height));

    void Enter()
    {
        // Set before the menu opens, so that errors during the start are caught too.
        Host.Log.Written += (level, text, exception) =>
        {
            if (level >= LogLevel.Missing)
                error ??= $"{text}\n{exception}";
        };
        if (server is not null)
            Connect(server);
        OpenMenu();
        if (server is not null)
            BAASManager.Instance.ChangeDisplayName("Careless", static _ => { }, static _ => { });
    }

    /// <summary>His time goes no faster than the answers come.</summary>
    void Connect(string address)
    {
        _ = line?.DisposeAsync();
        // The local variable ties the question below to this very line; the field will hold
        // another one after the next restart.
        var opened = line = new ServerLine(new LineSettings { Servers = [address], Post = Host.Post, Time = TimeProvider.System });
        Host.AwaitsAnswer = () => opened.AwaitsAnswer;
        GameScenes.Connect(opened);
    }

    void Act()
    {
        // The lobby is entered from the main menu alone, with no window in the way, and then one
        // time in four.
        if (line is not null && Panel.CurrentPanel is MainNavigationSnapPanel && WindowManager.CurrentWindow is null && chance.Next(4) == 0)
        {
            Remember("goes to the lobby");
            Tap("WITH A FRIEND");
            return;
        }
        // Out of a hundred: 20 fire, 60 tap a button, 6 drag, 5 press Escape, 2 turn the window, 2
        // type, 1 minimises and 4 wait. Without a board to fire at, the first 20 fall through to
        // the buttons, which then get 80.
        switch (chance.Next(100))
        {
            case < 20 when BoardUnderFire is { } board:
                Remember("fires");
                Fire(board);
                break;
            case < 80:
                var buttons = Host.Scenes.FindAll<Button>().FindAll(static button => button is { On: true, Owner.ActiveInTree: true });
                // Having no button counts as a vain try, just like a button that cannot be
                // reached, because the loop catches the same exception.
                var button = buttons.Count > 0 ? buttons[chance.Next(buttons.Count)].Owner : throw new OutOfReachException("There is no button.");
                // He likes to play on.
                if (button.Name == "EXIT" && chance.Next(10) > 0)
                    break;
                // Remembered before the tap, so that a deed that fails is part of the story too.
                Remember($"taps {button.Path}");
                Tap(button);
                break;
            case < 86:
                Remember("drags");
                Host.Drag(Anywhere, Anywhere, chance.Next(12));
                break;
            case < 91:
                Remember("presses Escape");
                Press(Key.Escape);
                break;
            case < 93:
                Remember("turns the window");
                var (width, height) = chance.Next(2) == 0 ? (540, 960) : (1280, 720);
                Host.Screen.Resize(width, height);
                break;
            case < 95:
                Remember("types");
                Type("Ida");
                Press(Key.Enter);
                break;
            case < 96:
                Remember("looks at something else");
                Host.Minimise();
                Step(chance.Next(30));
                Host.Minimise(false);
                break;
            default:
                Remember("waits");
                Step(chance.Next(400));
                break;
        }
    }

    /// <summary>At ships more often than by luck: matches come to an end, and so do their results.</summary>
    void Fire(Grid board)
    {
        // Board and camera are looked up anew for each shot, since the one before may have ended
        // the match or changed the view.
        for (var shots = 0; shots < 20 && board.Alive()?.ActiveGridCam.Alive() is { } camera; shots++)
        {
            var plain = board.Tiles.Where(static tile => tile.IsPlain()).ToList();
            var good = plain.FindAll(static tile => tile.GetOccupyingUnit() is not null);
            // When ships are left to hit, two shots in three are aimed at them, and the third goes
            // to any tile not yet shot at, which may hide a ship as well.
            var choice = good.Count > 0 && chance.Next(3) > 0 ? good : plain;
            if (choice.Count == 0)
                return;
            var at = camera.WorldToScreen(choice[chance.Next(choice.Count)].Pose.WorldPosition);
            Host.TapAt(new(at.X, at.Y));
            Step(chance.Next(60));
        }
    }

    void Remember(string deed)
    {
        // Drops the oldest deed first, so that no more than 15 are kept.
        if (lastDone.Count == Remembered)
            lastDone.Dequeue();
        lastDone.Enqueue($"{deed} [{Panel.CurrentPanel?.GetType().Name} {WindowManager.CurrentWindow?.GetType().Name}]");
    }
}
