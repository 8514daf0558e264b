/*
 * Holds both players, the rules, the loot, the turns and the state of a match, and turns them into
 * a record and back. The constructor reads the keys that ToDictionary writes, so both have to
 * change together, and a renamed key makes stored matches lose that value. Optional parts are left
 * out when empty, and the property defaults stand in for them on reading.
 */
namespace Quarvel.Corvane.Networking;

/// <summary>The whole match, as the server keeps it from turn to turn.</summary>
public sealed class AsyncMultiPlayerMatchData
{
    public AsyncMultiPlayerMatchData() { }

    public AsyncMultiPlayerMatchData(Record dict)
    {
        dict.Read("pld_1", value => Player1Data = new HumanPlayerData(Json.AsRecord(value)));
        dict.Read("pld_2", value => Player2Data = new HumanPlayerData(Json.AsRecord(value)));
        dict.Read("fst", value => FleetSetupType = (FleetSetupType)QVHelper.SafeIntCast(value));
        dict.Read("rt", value => RuleType = (RuleType)QVHelper.SafeIntCast(value));
        dict.Read("rx_kd", value => RuleExtensionKeepDistance = QVHelper.SafeBoolCast(value));
        // Builds a new list with one TurnData per entry and keeps their order.
        dict.Read("tns", value => FinishedTurns = [.. Json.AsList(value).Select(static turn => new TurnData(Json.AsRecord(turn)))]);
        dict.Read("lp1", value => LootPlayer1 = ReadLoot(value));
        dict.Read("lp2", value => LootPlayer2 = ReadLoot(value));
        dict.Read("ctrn", value => CurrentTurn = new TurnData(Json.AsRecord(value)));
        // Anything but a string becomes an empty text, so that the length check in ToDictionary
        // doesn't meet null.
        dict.Read("matchId", value => MatchId = value as string ?? "");
        dict.Read("gameState", value => GameState = (GameState)QVHelper.SafeIntCast(value));
    }

    public HumanPlayerData? Player1Data { get; set; }
    public HumanPlayerData? Player2Data { get; set; }
    public FleetSetupType FleetSetupType { get; set; }
    public RuleType RuleType { get; set; }
    public bool RuleExtensionKeepDistance { get; set; }
    /// <summary>
    /// The list can't be replaced from outside, but callers can still add turns to it.
    /// </summary>
    public List<TurnData> FinishedTurns { get; private set; } = [];

    /// <summary>What the host has hidden.</summary>
    public List<LootData> LootPlayer1 { get; set; } = [];
    public List<LootData> LootPlayer2 { get; set; } = [];
    public TurnData? CurrentTurn { get; set; }
    public string MatchId { get; set; } = "";
    public GameState GameState { get; set; }

    public Record ToDictionary()
    {
        var record = new Record();
        if (Player1Data is not null)
            record["pld_1"] = Player1Data.ToDictionary();
        if (Player2Data is not null)
            record["pld_2"] = Player2Data.ToDictionary();
        (record["fst"], record["rt"], record["rx_kd"]) = ((long)FleetSetupType, (long)RuleType, RuleExtensionKeepDistance);
        // Written even without a finished turn, unlike the loot lists, which are left out when
        // empty.
        record["tns"] = FinishedTurns.ConvertAll<object?>(static turn => turn.ToDictionary());
        if (LootPlayer1.Count > 0)
            record["lp1"] = LootPlayer1.ConvertAll<object?>(static loot => loot.ToDictionary());
        if (LootPlayer2.Count > 0)
            record["lp2"] = LootPlayer2.ConvertAll<object?>(static loot => loot.ToDictionary());
        // Null means that no turn is under way in this record, and the key is then missing.
        if (CurrentTurn is not null)
            record["ctrn"] = CurrentTurn.ToDictionary();
        if (MatchId.Length > 0)
            record["matchId"] = MatchId;
        // A state with the value 0 is not written; the reader then keeps the enum's default, which
        // is the same 0.
        record.AddIfNotZero("gameState", (long)GameState);
        return record;
    }

    /// <summary>
    /// Shared by both loot keys, so that the two lists are read in the same way.
    /// </summary>
    static List<LootData> ReadLoot(object? list) => [.. Json.AsList(list).Select(static loot => new LootData(Json.AsRecord(loot)))];
}
