/*
 * Carries a match between live game objects, a snapshot and a keyed record that can be written as
 * JSON. Create reads the singletons and both players, and ToDictionary writes what the record
 * constructor later reads, so their keys must change together. OfBoards is another way in: it cuts
 * a record down before handing it to that constructor. SetupScene then lays the stored shots,
 * points and finds on players and grids that already exist. Throughout, number 1 stands for the
 * board and data of the player whose PlayerId is 1, and number 2 for the other.
 */
using System.Globalization;
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>A running match at one moment, from which it can be built again.</summary>
public sealed class GameSnapshot
{
    GameSnapshot() { }

    /// <summary>Fails with a <see cref="KeyNotFoundException"/> or <see cref="FormatException"/> when the record is not that of a match.</summary>
    public GameSnapshot(Record dict)
    {
        // A negative turn is read as 0.
        Turn = Math.Max(0, QVHelper.SafeIntCast(dict["turn"]));
        PlayerId = QVHelper.SafeIntCast(dict["plid"]);
        GameState = (GameState)QVHelper.SafeIntCast(dict["gst"]);
        RuleType = (RuleType)QVHelper.SafeIntCast(dict["rtpe"]);
        GameType = (GameType)QVHelper.SafeIntCast(dict["gtpe"]);
        FleetSetupType = (FleetSetupType)QVHelper.SafeIntCast(dict["fstpe"]);
        Difficulty = (Difficulty)QVHelper.SafeIntCast(dict["diff"]);
        TimerTurn = QVHelper.SafeIntCast(dict["tmrTrn"]);
        // The property keeps its default unless this callback runs, so the key is not required as
        // those read by index are.
        dict.Read("rx_kd", value => RuleSetExtensionKeepDistance = QVHelper.SafeBoolCast(value));
        GridData1 = new SnapshotGridData(Part(dict, "gd1"));
        GridData2 = new SnapshotGridData(Part(dict, "gd2"));
        PlayerData1 = new HumanPlayerData(Part(dict, "pd1"));
        // GameType decides which class reads the second player, so it has to be assigned before
        // this line.
        PlayerData2 = GameType == GameType.SinglePlayer ? new DefaultEnemy(Part(dict, "pd2")) : new HumanPlayerData(Part(dict, "pd2"));
        RunningPlayerData1 = new SnapshotRunningPlayerData(Part(dict, "rpd1"));
        RunningPlayerData2 = new SnapshotRunningPlayerData(Part(dict, "rpd2"));
        RuleSetData = dict.GetValueOrDefault("rsDat") as Record;
        // The flag counts only together with GameOver: a record with "end" = 1 in any other state
        // still gives false.
        IsFoughtOut = GameState == GameState.GameOver && QVHelper.SafeBoolCast(dict.GetValueOrDefault("end"));
    }

    /// <summary>The rules, the fleets and the shots, also those left in the turn, and nothing else that the record says.</summary>
    public static GameSnapshot OfBoards(Record dict)
    {
        // Works on a copy, so the caller's record keeps its own entries. Keys that are not
        // replaced here, such as gst, gtpe and rsDat, reach the constructor as they came.
        var kept = new Record(dict) { ["turn"] = 1L, ["diff"] = 0L, ["tmrTrn"] = 0L };
        foreach (var number in (int[])[1, 2])
        {
            // Drops the loot and the newest shots, which leaves those lists empty.
            kept[$"gd{number}"] = Only($"gd{number}", "hits", "misses", "missesNoStats");
            kept[$"pd{number}"] = OfFleet(Part(dict, $"pd{number}"));
            // Both keys must be there because the constructor reads them by index. The null
            // becomes an empty record, so neither extra finds nor remaining shots are restored.
            kept[$"rpd{number}"] = new Record { ["cPts"] = 0L, ["dta"] = null };
        }
        return new GameSnapshot(kept);

        Record Only(string part, params string[] keys) => new(Part(dict, part).Where(entry => keys.Contains(entry.Key)));

        static Record OfFleet(Record player)
        {
            // The fleet is written anew from what FleetRules reads. Of the player's other entries
            // only id and n survive, and each becomes null if it is no string.
            var (ships, composition) = FleetRules.ReadOf(player);
            return new()
            {
                ["id"] = player.GetValueOrDefault("id") as string, ["n"] = player.GetValueOrDefault("n") as string,
                ["fs"] = new Record { ["li_u"] = ships.ToList<object?>(), ["fst"] = (long)composition },
            };
        }
    }

    /// <summary>
    /// Holds the shots that player 1 has received, not those he fired.
    /// </summary>
    public SnapshotGridData GridData1 { get; private init; } = new();
    public SnapshotGridData GridData2 { get; private init; } = new();
    public PlayerData PlayerData1 { get; private init; } = null!;
    public PlayerData PlayerData2 { get; private init; } = null!;
    public SnapshotRunningPlayerData RunningPlayerData1 { get; private init; } = new();
    public SnapshotRunningPlayerData RunningPlayerData2 { get; private init; } = new();
    /// <summary>
    /// SetupScene applies neither this nor the state, rule and setup values below; it reads only
    /// the grid data and the running player data.
    /// </summary>
    public int Turn { get; private init; }

    /// <summary>The board's number of whoever receives the match from this device.</summary>
    public int PlayerId { get; private init; }
    public int TimerTurn { get; private init; }
    public GameState GameState { get; private init; }
    public RuleType RuleType { get; private init; }
    /// <summary>
    /// Needs a set accessor, since the constructor assigns it inside a lambda, where init is not
    /// allowed.
    /// </summary>
    public bool RuleSetExtensionKeepDistance { get; private set; }
    public FleetSetupType FleetSetupType { get; private init; }
    public GameType GameType { get; private init; }
    public Difficulty Difficulty { get; private init; }

    /// <summary>Whether both players have fought to the end, and no computer for one who was lost.</summary>
    public bool IsFoughtOut { get; private init; }

    /// <summary>What the rules count, such as the shots left in this turn.</summary>
    public Record? RuleSetData { get; private init; }

    /// <summary>
    /// Captures the running match. A match between two turns names the state that comes next; the next player's shots are then not
    /// those that the last one had left.
    /// </summary>
    public static GameSnapshot Create(GameState? next = null)
    {
        if (!GameSetup.IsAvailable)
            Host.Current.Log.Error("There's no GameSetup!");
        var setup = GameSetup.Instance;
        var manager = GameStateManager.Instance;
        // Without a next state the turn is still going on, and only then are the remaining shots
        // and the rule set's data captured. Otherwise RuleSetData is an empty record, not null.
        var isShooting = next is null;
        var (first, second) = (Player.Player1!, Player.Player2!);
        // A finished game wins over next, and next over the manager's current state: Create(next)
        // after the end still stores GameOver. Without an opponent the receiver's number falls
        // back to 2.
        return new GameSnapshot
        {
            GridData1 = SnapshotGridData.Of(first.Grid),
            GridData2 = SnapshotGridData.Of(second.Grid),
            PlayerData1 = first.PlayerData,
            PlayerData2 = second.PlayerData,
            RunningPlayerData1 = SnapshotRunningPlayerData.Of(first, isShooting),
            RunningPlayerData2 = SnapshotRunningPlayerData.Of(second, isShooting),
            Turn = manager.Turn,
            PlayerId = Player.MyOpponent?.PlayerId ?? 2,
            GameState = manager.GameStateMachine is { IsGameOver: true } ? GameState.GameOver : next ?? manager.CurrentGameState,
            GameType = setup.GameType,
            RuleType = setup.RuleType,
            RuleSetExtensionKeepDistance = setup.RuleSetExtensionKeepDistance,
            FleetSetupType = setup.FleetSetupType,
            Difficulty = setup.Difficulty,
            TimerTurn = setup.TimerTurn,
            IsFoughtOut = manager.GameStateMachine is { IsGameOver: true } && Player.MyOpponent is { Ai: null },
            RuleSetData = isShooting ? RuleSet.GetActiveRuleSet?.GetSnapshotData() : [],
        };
    }

    /// <summary>
    /// Enums are stored by number, so renumbering their members changes what older records mean.
    /// RuleSetData goes in as the same object, not as a copy.
    /// </summary>
    public Record ToDictionary() => new()
    {
        ["gd1"] = GridData1.ToDictionary(),
        ["gd2"] = GridData2.ToDictionary(),
        ["pd1"] = PlayerData1.ToDictionary(),
        ["pd2"] = PlayerData2.ToDictionary(),
        ["rpd1"] = RunningPlayerData1.ToDictionary(),
        ["rpd2"] = RunningPlayerData2.ToDictionary(),
        ["turn"] = (long)Turn,
        ["plid"] = (long)PlayerId,
        ["gst"] = (long)GameState,
        ["rtpe"] = (long)RuleType,
        ["rx_kd"] = RuleSetExtensionKeepDistance ? 1L : 0L,
        ["gtpe"] = (long)GameType,
        ["fstpe"] = (long)FleetSetupType,
        ["diff"] = (long)Difficulty,
        ["tmrTrn"] = (long)TimerTurn,
        ["rsDat"] = RuleSetData,
        ["end"] = IsFoughtOut ? 1L : 0L,
    };

    public string ToJSON() => Json.Write(ToDictionary());

    /// <summary>Brings the new boards to where the match was. Both fleets must stand.</summary>
    public void SetupScene()
    {
        // Meant to run once on fresh boards: newest shots and finds are appended, so a second run
        // would list them twice.
        foreach (var player in Player.Both)
        {
            var (board, running) = player.PlayerId == 1 ? (GridData1, RunningPlayerData1) : (GridData2, RunningPlayerData2);
            // Points end up between 0 and MaximumRawScore: -5 becomes 0, and a value above the
            // maximum is logged and lowered to it.
            player.Points = Math.Max(0, running.CurrentPoints);
            if (player.Points > Constants.MaximumRawScore)
            {
                Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"Player {player.PlayerId} points too high!"));
                player.Points = Constants.MaximumRawScore;
            }
            // Loot has to lie on the board before the misses, because SetGridMiss looks at the
            // tile's loot to choose the marker.
            player.Grid.SetLoot(board.Loot);
            board.Hits.ForEach(position => SetGridHit(position, player));
            board.Misses.ForEach(position => SetGridMiss(position, player, isStatisticsRelated: true));
            board.MissesNoStats.ForEach(position => SetGridMiss(position, player, isStatisticsRelated: false));
            player.Grid.NewestShots.AddRange(player.Grid.GetTiles(board.Newest).Distinct());
            MatchInterface.Current.ShowNewestShots(player.PlayerId);
        }
        // Needs a loop of its own: SetData looks for markers on the opponent's board, and player
        // 1's finds lie on board 2, which is marked only in the second round above.
        foreach (var player in Player.Both)
            (player.PlayerId == 1 ? RunningPlayerData1 : RunningPlayerData2).SetData(player);
        if (GameStateManager.Instance.RunningStats is not { } stats)
        {
            Host.Current.Log.Error("No running stats!");
            return;
        }
        stats.Load();
        if (Player.MyOpponent is { } opponent)
        {
            // Counted from the markers just laid, so it must follow both loops. It replaces the
            // Hits and Shots that the stats held after Load.
            var count = opponent.Grid.GetGridMarkerCount();
            (stats.Hits, stats.Shots) = (count.Hits, count.Shots);
        }
    }

    /// <summary>Puts back a hit on the player's own board, in the shooter's style.</summary>
    public static void SetGridHit(Vector2 position, Player player)
    {
        // A tile that already bears a live marker is skipped, so the same shot does not cost the
        // unit a second hitpoint.
        if (player.Grid.GetTile(position) is not { } tile || tile.GridMarker.Alive() is not null)
            return;
        if (tile.GetOccupyingUnit() is not { } unit)
        {
            Host.Current.Log.Error("There's no unit!");
            return;
        }
        GridMarker.SetHitMarker(tile, player.Opponent!.PlayerData.HitMarker, animate: true);
        // Damage is not stored but follows from the hits, which is why units must start undamaged.
        // With 2 hitpoints, the first hit leaves 1 and the second leaves 0 and marks the unit as
        // destroyed.
        unit.Hitpoints--;
        if (unit.Hitpoints <= 0)
            unit.MarkAsDestroyed(animate: false);
    }

    public static void SetGridMiss(Vector2 position, Player player, bool isStatisticsRelated)
    {
        // On a ship it would be a place that nobody can hit.
        if (player.Grid.GetTile(position) is not { } tile || tile.GridMarker.Alive() is not null || tile.GetOccupyingUnit() is not null)
            return;
        // Snapshots store found loot among the misses, and the tile's loot tells the two apart.
        // The find goes to the opponent, who fired the shot; isStatisticsRelated plays no part in
        // this case.
        if (tile.Loot is { } loot)
        {
            GridMarker.SetLootMarker(tile, animate: false);
            player.Opponent!.ListLoot.Add(loot);
        }
        else
            GridMarker.SetMissMarker(tile, animate: false, isStatisticsRelated);
    }

    /// <summary>
    /// A missing key fails in the indexer with KeyNotFoundException; a null or a value of another
    /// type gives the FormatException.
    /// </summary>
    static Record Part(Record dict, string key) => dict[key] as Record ?? throw new FormatException($"{key} is no record.");
}
