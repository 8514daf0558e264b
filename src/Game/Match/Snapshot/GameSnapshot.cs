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
        turn = QVHelper.SafeIntCast(dict["turn"]);
        playerId = QVHelper.SafeIntCast(dict["plid"]);
        gameState = (GameState)QVHelper.SafeIntCast(dict["gst"]);
        ruleType = (RuleType)QVHelper.SafeIntCast(dict["rtpe"]);
        gameType = (GameType)QVHelper.SafeIntCast(dict["gtpe"]);
        fleetSetupType = (FleetSetupType)QVHelper.SafeIntCast(dict["fstpe"]);
        difficulty = (Difficulty)QVHelper.SafeIntCast(dict["diff"]);
        timerTurn = QVHelper.SafeIntCast(dict["tmrTrn"]);
        dict.Read("rx_kd", value => ruleSetExtensionKeepDistance = QVHelper.SafeBoolCast(value));
        gridData1 = new SnapshotGridData(Part(dict, "gd1"));
        gridData2 = new SnapshotGridData(Part(dict, "gd2"));
        playerData1 = new HumanPlayerData(Part(dict, "pd1"));
        playerData2 = gameType == GameType.SinglePlayer ? new DefaultEnemy(Part(dict, "pd2")) : new HumanPlayerData(Part(dict, "pd2"));
        runningPlayerData1 = new SnapshotRunningPlayerData(Part(dict, "rpd1"));
        runningPlayerData2 = new SnapshotRunningPlayerData(Part(dict, "rpd2"));
        ruleSetData = dict.GetValueOrDefault("rsDat") as Record;
    }

    public SnapshotGridData gridData1 { get; private init; } = new();
    public SnapshotGridData gridData2 { get; private init; } = new();
    public PlayerData playerData1 { get; private init; } = null!;
    public PlayerData playerData2 { get; private init; } = null!;
    public SnapshotRunningPlayerData runningPlayerData1 { get; private init; } = new();
    public SnapshotRunningPlayerData runningPlayerData2 { get; private init; } = new();
    public int turn { get; private init; }

    /// <summary>The board's number of whoever receives the match from this device.</summary>
    public int playerId { get; private init; }
    public int timerTurn { get; private init; }
    public GameState gameState { get; private init; }
    public RuleType ruleType { get; private init; }
    public bool ruleSetExtensionKeepDistance { get; private set; }
    public FleetSetupType fleetSetupType { get; private init; }
    public GameType gameType { get; private init; }
    public Difficulty difficulty { get; private init; }

    /// <summary>What the rules count, such as the shots left in this turn.</summary>
    public Record? ruleSetData { get; private init; }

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
        var isShooting = next is null;
        var (first, second) = (Player.Player1!, Player.Player2!);
        return new GameSnapshot
        {
            gridData1 = SnapshotGridData.Of(first.grid),
            gridData2 = SnapshotGridData.Of(second.grid),
            playerData1 = first.playerData,
            playerData2 = second.playerData,
            runningPlayerData1 = SnapshotRunningPlayerData.Of(first, isShooting),
            runningPlayerData2 = SnapshotRunningPlayerData.Of(second, isShooting),
            turn = manager.Turn,
            playerId = Player.MyOpponent?.playerId ?? 2,
            gameState = manager.GameStateMachine is { IsGameOver: true } ? GameState.GameOver : next ?? manager.currentGameState,
            gameType = setup.gameType,
            ruleType = setup.ruleType,
            ruleSetExtensionKeepDistance = setup.ruleSetExtensionKeepDistance,
            fleetSetupType = setup.fleetSetupType,
            difficulty = setup.difficulty,
            timerTurn = setup.TimerTurn,
            ruleSetData = isShooting ? RuleSet.GetActiveRuleSet?.GetSnapshotData() : [],
        };
    }

    public Record ToDictionary() => new()
    {
        ["gd1"] = gridData1.ToDictionary(),
        ["gd2"] = gridData2.ToDictionary(),
        ["pd1"] = playerData1.ToDictionary(),
        ["pd2"] = playerData2.ToDictionary(),
        ["rpd1"] = runningPlayerData1.ToDictionary(),
        ["rpd2"] = runningPlayerData2.ToDictionary(),
        ["turn"] = (long)turn,
        ["plid"] = (long)playerId,
        ["gst"] = (long)gameState,
        ["rtpe"] = (long)ruleType,
        ["rx_kd"] = ruleSetExtensionKeepDistance ? 1L : 0L,
        ["gtpe"] = (long)gameType,
        ["fstpe"] = (long)fleetSetupType,
        ["diff"] = (long)difficulty,
        ["tmrTrn"] = (long)timerTurn,
        ["rsDat"] = ruleSetData,
    };

    public string ToJSON() => Json.Write(ToDictionary());

    /// <summary>Brings the new boards to where the match was. Both fleets must stand.</summary>
    public void SetupScene()
    {
        foreach (var player in Player.Both)
        {
            var (board, running) = player.playerId == 1 ? (gridData1, runningPlayerData1) : (gridData2, runningPlayerData2);
            player.points = running.currentPoints;
            if (player.points > Constants.MaximumRawScore)
                Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"Player {player.playerId} points too high!"));
            player.grid.SetLoot(board.loot);
            board.hits.ForEach(position => SetGridHit(position, player));
            board.misses.ForEach(position => SetGridMiss(position, player, isStatisticsRelated: true));
            board.missesNoStats.ForEach(position => SetGridMiss(position, player, isStatisticsRelated: false));
        }
        foreach (var player in Player.Both)
            (player.playerId == 1 ? runningPlayerData1 : runningPlayerData2).SetData(player);
        if (GameStateManager.Instance.RunningStats is not { } stats)
        {
            Host.Current.Log.Error("No running stats!");
            return;
        }
        stats.Load();
        if (Player.MyOpponent is { } opponent)
        {
            var count = opponent.grid.GetGridMarkerCount();
            (stats.Hits, stats.Shots) = (count.hits, count.shots);
        }
    }

    /// <summary>Puts back a hit on the player's own board, in the shooter's style.</summary>
    public static void SetGridHit(Vector2 position, Player player)
    {
        if (player.grid.GetTile(position) is not { } tile || tile.gridMarker.Alive() is not null)
            return;
        if (tile.GetOccupyingUnit() is not { } unit)
        {
            Host.Current.Log.Error("There's no unit!");
            return;
        }
        GridMarker.SetHitMarker(tile, player.Opponent!.playerData.HitMarker, animate: true, player.Opponent);
        unit.hitpoints--;
        if (unit.hitpoints <= 0)
            unit.MarkAsDestroyed(animate: false);
    }

    public static void SetGridMiss(Vector2 position, Player player, bool isStatisticsRelated)
    {
        if (player.grid.GetTile(position) is not { } tile || tile.gridMarker.Alive() is not null)
            return;
        if (tile.loot is { } loot)
        {
            GridMarker.SetLootMarker(tile, animate: false, player);
            player.Opponent!.listLoot.Add(loot);
        }
        else
            GridMarker.SetMissMarker(tile, animate: false, isStatisticsRelated);
    }

    static Record Part(Record dict, string key) => dict[key] as Record ?? throw new FormatException($"{key} is no record.");
}
