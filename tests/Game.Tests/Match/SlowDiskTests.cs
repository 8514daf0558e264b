/*
 * Runs matches on a disk that is slower than the frames and checks that no shot is lost or counted
 * twice. A shot is stored first and shown later, so the tests compare the tiles on the boards with
 * the preferences file itself. Shots lists what a player can see, and Stored rebuilds from the
 * file what a new process would know. The other tests fire by hand, with MakeCaptain set to null
 * so that no captain shoots in between.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;

namespace Quarvel.Corvane.Tests.Match;

public sealed class SlowDiskTests : MatchTest
{
    /// <summary>Short enough for a game to go on during many writes, and long enough for the disk to be late for every frame.</summary>
    static readonly TimeSpan leastFrame = TimeSpan.FromMilliseconds(0.05);

    /// <summary>
    /// Twenty times the least frame, so many frames can pass while one write is under way.
    /// </summary>
    protected override TimeSpan DiskDelay => TimeSpan.FromMilliseconds(1);

    [Theory]
    [InlineData(RuleType.Streak)]
    [InlineData(RuleType.Salvo)]
    public void Whenever_the_process_is_killed_the_match_knows_every_shot_that_has_been_seen(RuleType rules)
    {
        StartMatch(GameType.SinglePlayer, rules: rules, seed: 4);
        var (seen, looks) = (0, 0);
        // Look runs with the steps of the host and is removed after the match, before the count is
        // judged.
        Host.Stepped += Look;
        PlayToTheEnd();
        Host.Stepped -= Look;
        // If many shots appeared between two looks, the check would say little; more than 20
        // separate looks are required.
        Assert.True(looks > 20, $"Only {looks} shots were seen one by one.");

        void Look()
        {
            var start = Stopwatch.GetTimestamp();
            // Spins because a sleeping thread would wake far later than 0.05 milliseconds.
            while (Stopwatch.GetElapsedTime(start) < leastFrame)
                Thread.SpinWait(50);
            var shown = Player.Both.SelectMany(static player => Shots(player.Grid)).ToList();
            // The file is read just when the number of visible shots has changed.
            if (shown.Count == seen)
                return;
            (seen, looks) = (shown.Count, looks + 1);
            var stored = Stored();
            // Stored may hold more than is shown, as a shot can be written before it falls, but
            // not less.
            Assert.True(stored is null || shown.All(stored.Contains), $"Shot {seen} would be lost.");
        }
    }

    [Fact]
    public void A_shot_that_was_on_its_way_falls_when_the_match_goes_on()
    {
        StartMatch(GameType.SinglePlayer);
        Screens.MakeCaptain = null;
        StepUntil(static () => Manager.CurrentPlayer is { IsMe: true }, 60, "the player's turn");
        var file = Path.Combine(DataFolder, "preferences.json");
        Manager.OnCurrentPlayerShotsAtTile(Target);
        // Reads the file and not the preferences in memory, so the loop ends when the shot has
        // really been written.
        while (!File.ReadAllText(file).Contains("sngl_shot", StringComparison.Ordinal))
        {
            Step();
            Thread.Sleep(TimeSpan.FromMilliseconds(10));
        }
        // The tile must still be unmarked here, or the restart would not catch the shot on its
        // way.
        Assert.True(Target.IsPlain());
        RestartProcess();
        Enter(GameSetup.Create(GSMSinglePlayer.GetSnapshot()!));
        StepUntil(static () => !Target.IsPlain(), 3000, "the shot has fallen");
    }

    [Fact]
    public void Who_fires_faster_than_the_disk_loses_no_shot()
    {
        StartMatch(GameType.SinglePlayer, rules: RuleType.ThreeShot);
        Screens.MakeCaptain = null;
        StepUntil(static () => Manager.CurrentPlayer is { IsMe: true }, 60, "the player's turn");
        var other = Target.Grid.GetTile(new Vector2(7, 8))!;
        Manager.OnCurrentPlayerShotsAtTile(Target);
        Manager.OnCurrentPlayerShotsAtTile(other);
        StepUntil(() => !Target.IsPlain() && !other.IsPlain(), 3000, "both have fallen");
        // Both shots are paid for once: three less two leaves one.
        Assert.Equal(1, Manager.CurrentRemainingShots);
    }

    /// <summary>The first shot sinks a boat, around which nothing else can lie.</summary>
    [Fact]
    public void Nobody_fires_at_water_that_his_last_shot_has_given_away()
    {
        StartMatch(GameType.SinglePlayer, rules: RuleType.ThreeShot, fleet: FleetSetupType.Russian);
        Screens.MakeCaptain = null;
        StepUntil(static () => Manager.CurrentPlayer is { IsMe: true }, 60, "the player's turn");
        var boat = Player.MyOpponent!.ListUnits.Find(static unit => unit.Size == 1)!;
        Manager.OnCurrentPlayerShotsAtTile(boat.Connectors[0].ConnectedTile!);
        // Ordered before the first shot has landed. Once the boat sinks, this tile is known water,
        // so the order is dropped without costing a shot: three less the hit and the later open
        // tile leaves one.
        Manager.OnCurrentPlayerShotsAtTile(RSExtensionKeepDistance.GetSurroundingTiles(boat, boat.Grid)[0]);
        StepUntil(() => boat.Hitpoints == 0, 3000, "she is sunk");
        var open = boat.Grid.Tiles.Find(static tile => tile.IsPlain())!;
        Manager.OnCurrentPlayerShotsAtTile(open);
        StepUntil(() => !open.IsPlain(), 3000, "the next one has fallen");
        Assert.Equal(1, Manager.CurrentRemainingShots);
    }

    static Tile Target => Player.MyOpponent!.Grid.GetTile(new Vector2(3, 4))!;

    /// <summary>
    /// A target marker is an aim and no shot, so it is left out along with unmarked tiles.
    /// </summary>
    static IEnumerable<(int, Vector2)> Shots(Grid board) =>
        board.Tiles.Where(static tile => tile.GridMarker.Alive() is not (null or GMTarget))
            .Select(tile => (board.PlayerId, tile.GridPosition));

    /// <summary>What a new process would know of the match; none when it has been counted.</summary>
    HashSet<(int, Vector2)>? Stored()
    {
        var file = Json.AsRecord(Json.Read(File.ReadAllText(Path.Combine(DataFolder, "preferences.json"))));
        if (!file.TryGetValue("s:sngl_snpsht", out var text))
            return null;
        var match = new GameSnapshot(Json.AsRecord(Json.Read((string)text!)));
        var known = new HashSet<(int, Vector2)>();
        foreach (var (board, number) in new[] { (match.GridData1, 1), (match.GridData2, 2) })
        {
            foreach (var place in board.Hits.Concat(board.Misses).Concat(board.MissesNoStats))
                known.Add((number, place));
        }
        // The pending shot is stored apart from the snapshot as two numbers, so "3 4" is column 3,
        // row 4. It falls on the board of whoever is not shooting: board 2 in the first player's
        // turn, otherwise board 1.
        if (file.TryGetValue("s:sngl_shot", out var shot) && ((string)shot!).Split(' ') is [var x, var y])
        {
            var isMine = match.GameState is GameState.Player1Turn or GameState.PreparePlayer1Turn;
            var (column, row) = (int.Parse(x, CultureInfo.InvariantCulture), int.Parse(y, CultureInfo.InvariantCulture));
            known.Add((isMine ? 2 : 1, new Vector2(column, row)));
        }
        // The shots of a salvo fall where it was aimed.
        foreach (var (key, number) in new[] { ("plTgts", 2), ("oppTgts", 1) })
        {
            // A match without salvo data, or without this key, adds nothing.
            foreach (var place in (match.RuleSetData?.GetValueOrDefault(key) as List<object?> ?? []).Select(Json.AsRecord))
                known.Add((number, new Vector2(QVHelper.SafeFloatCast(place["x"]), QVHelper.SafeFloatCast(place["y"]))));
        }
        return known;
    }
}
