/*
 * Keeps the two players, the rules and the turns of a match, and converts them to and from a
 * record. AddShot fills Turns while a match is played, and the constructor fills it from a stored
 * one; the playback methods, TurnCount and the results all read that same list.
 * HandleReplayCreated decides after a match whether its replay is uploaded.
 */
using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A match shot by shot, to be watched again.</summary>
public sealed partial class Replay
{
    public Replay() { }

    /// <summary>Reads a recorded match, also in the server's wrapping.</summary>
    public Replay(Record dict)
    {
        // From here on only the inner record is read, if there is one.
        if (dict.GetValueOrDefault("replayData") is Record wrapped)
            dict = wrapped;
        Player1Data = ReadPlayer(dict, "pld_1");
        Player2Data = ReadPlayer(dict, "pld_2");
        dict.Read("fst", value => FleetSetupType = (FleetSetupType)QVHelper.SafeIntCast(value));
        dict.Read("rt", value => RuleType = (RuleType)QVHelper.SafeIntCast(value));
        dict.Read("gameType", value => GameType = (GameType)QVHelper.SafeIntCast(value));
        dict.Read("rx_kd", value => RuleExtensionKeepDistance = QVHelper.SafeBoolCast(value));
        // Without "tns" the replay simply has no turns, but a turn that is not a record makes the
        // whole reading fail.
        foreach (var (turn, shots) in dict.GetValueOrDefault("tns") as Record ?? [])
            Turns.Add(ReplayTurn.FromDictionary(QVHelper.SafeIntCast(turn), shots as Record ?? throw new FormatException("A turn is a record.")));
        // ResultOf takes the last entry for the last turn, so the order in which the record lists
        // its keys must not matter.
        Turns.Sort(static (a, b) => a.Turn.CompareTo(b.Turn));
    }

    public PlayerData? Player1Data { get; set; }
    public PlayerData? Player2Data { get; set; }
    public FleetSetupType FleetSetupType { get; set; }
    public RuleType RuleType { get; set; }
    public GameType GameType { get; set; }
    public bool RuleExtensionKeepDistance { get; set; }
    /// <summary>
    /// AddShot appends a new turn at the end and does not sort.
    /// </summary>
    public List<ReplayTurn> Turns { get; } = [];

    /// <summary>Whether the record is watched; then nothing is added to it.</summary>
    public bool IsReadOnly { get; set; }

    /// <summary>The server asked for every replay of this run.</summary>
    public static bool UploadReplay { get; set; }
    public int TurnCount => Turns.Count;

    /// <summary>
    /// Searches by turn number, not by position, and gives null for a turn that was not recorded.
    /// </summary>
    public ReplayTurn? GetTurn(int turn) => Turns.Find(known => known.Turn == turn);

    public void AddShot(Tile tile, int playerNumber, int turn)
    {
        if (IsReadOnly)
            return;
        // The first shot of a turn, by either player, creates the turn.
        if (GetTurn(turn) is not { } round)
            Turns.Add(round = new ReplayTurn(turn));
        // The position is cut to whole numbers, and the kinds of shot and tile are stored as the
        // tile reports them at this moment.
        round.ShotsOf(playerNumber)
            .Add(new ReplayShot((int)tile.GridPosition.X, (int)tile.GridPosition.Y, tile.ReplayShotType, tile.ReplaySpecialTile));
    }

    public Record ToDictionary()
    {
        var turns = new Record();
        foreach (var turn in Turns)
        {
            // If two turns share a number, the first is kept and the second is only logged.
            if (!turns.TryAdd(UnitRecord.Text(turn.Turn), turn.ToDictionary()))
                Host.Current.Log.Error(string.Create(CultureInfo.InvariantCulture, $"There's already a turn {turn.Turn}"));
        }
        return new Record
        {
            ["pld_1"] = Player1Data?.ToDictionary(),
            ["pld_2"] = Player2Data?.ToDictionary(),
            ["fst"] = (long)FleetSetupType,
            ["rt"] = (long)RuleType,
            ["gameType"] = (long)GameType,
            ["rx_kd"] = RuleExtensionKeepDistance,
            ["tns"] = turns,
        };
    }

    public GameOverResult Player1GameOverResult => ResultOf(1);
    public GameOverResult Player2GameOverResult => ResultOf(2);

    /// <summary>
    /// Sends a finished match to the server when somebody wants to look at it: a quick match won in its first turn, or any on request.
    /// </summary>
    public static void HandleReplayCreated(Replay replay, FinalResultData finalResultData)
    {
        // The remote switch must be on as well; a first turn win alone does not send anything.
        var isSuspicious = replay.TurnCount == 1 && finalResultData.IsWin && RemoteConfigManager.SendReplayWhenFirstTurnWin;
        if ((UploadReplay || isSuspicious) && GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch)
        {
            BAASManager.Instance.UploadPlayerReplay(new(
                Document.Of(replay.ToDictionary()), UnitRecord.Text(Profile.Instance.CombinedStatistics.Statistics.QuickMatch.TotalGames),
                Constants.AppVersion));
        }
    }

    /// <summary>
    /// Judges only by who fired in the last turn: a player without shots there has lost, one who
    /// fired alone has won, and shots from both make a draw. At least one turn must be recorded, or
    /// taking the last one throws.
    /// </summary>
    GameOverResult ResultOf(int playerNumber)
    {
        var last = Turns[^1];
        if (last.ShotsOf(playerNumber).Count == 0)
            return GameOverResult.Loss;
        return last.ShotsOf(3 - playerNumber).Count == 0 ? GameOverResult.Win : GameOverResult.Draw;
    }

    static PlayerData? ReadPlayer(Record dict, string key)
    {
        // The "id" key decides the type: a record that has it is read as a human player, any other
        // as plain PlayerData. A missing player is logged and left null, so the rest of the replay
        // can still be read.
        if (dict.GetValueOrDefault(key) is Record player)
            return player.ContainsKey("id") ? new HumanPlayerData(player) : new PlayerData(player);
        Host.Current.Log.Error($"There's no {key}");
        return null;
    }
}
