/*
 * Tallies hits, misses and sunk ships shot by shot, and carries them over a restart of the
 * program. CountHit and CountMiss raise the counters, while Save and Load move them to and from a
 * stored document whose key depends on the type of the match in GameSetup, so that must be set
 * first. One method, Visit, names the fields for reading and for writing, which keeps the two in
 * step. When the match is over, Statistics takes the first shot and the ships sunk in round one
 * from here.
 */
namespace Quarvel.Corvane;

/// <summary>The local player's shooting in the running match. It survives the process with the match.</summary>
public sealed class RunningGameStats
{
    /// <summary>A match against the computer may wait while people play each other.</summary>
    static string Key => GameSetup.Instance.GameType == GameType.SinglePlayer ? "runningGameStats" : "runningGameStats_people";

    public bool FirstShotHit { get; set; }
    public int ShipsSunkFirstRound { get; set; }
    public int Shots { get; set; }
    public int Kills { get; set; }
    public int Hits { get; set; }
    public bool FulfilledRequirementsForTurnAround { get; set; }

    /// <summary>Hits in the current turn.</summary>
    public int CurrentHits { get; set; }
    public int MaxHitsTurn { get; set; }
    public int MissesInARow { get; private set; }
    public UnitType? FirstUnitDestroyed { get; set; }
    public List<BattleUnit> UnitsDestroyedInFirstTurn { get; private set; } = [];

    public void CountHit(BattleUnit unit, int turn)
    {
        // Shots is not raised in this method, so the first shot is known by Shots still being 0:
        // whoever counts it must do so after this call.
        FirstShotHit |= Shots == 0;
        Hits++;
        MissesInARow = 0;
        // With CurrentHits and MaxHitsTurn both 2, this hit makes both 3; with a maximum of 5 only
        // CurrentHits moves.
        MaxHitsTurn = Math.Max(MaxHitsTurn, ++CurrentHits);
        if (unit.Hitpoints > 0)
            return;
        Kills++;
        FirstUnitDestroyed ??= unit.UnitType;
        if (turn != 1)
            return;
        ShipsSunkFirstRound++;
        UnitsDestroyedInFirstTurn.Add(unit);
    }

    public void CountMiss() => MissesInARow++;

    public void Save()
    {
        // Those of a match that waits for its player stay.
        if (!TutorialManager.IsTutorialRunning)
            StoredDocument.Write(Key, ToDictionary());
    }

    public void Load() => StoredFields.Read(StoredDocument.Open(Key), Visit);
    public void FromDictionary(Record dictionary) => StoredFields.Read(new RecordReader(dictionary), Visit);
    public Record ToDictionary() => StoredFields.Write(Visit);

    void Visit(StoredFields fields)
    {
        FirstShotHit = fields.Mark("firstshothit", FirstShotHit, form: true);
        ShipsSunkFirstRound = fields.Number("shipssunkfirstround", ShipsSunkFirstRound);
        Hits = fields.Number("hits", Hits);
        Shots = fields.Number("shots", Shots);
        Kills = fields.Number("kills", Kills);
        CurrentHits = fields.Number("curhits", CurrentHits);
        MaxHitsTurn = fields.Number("maxhits", MaxHitsTurn);
        MissesInARow = fields.Number("missesinarow", MissesInARow);
        FulfilledRequirementsForTurnAround = fields.Mark("turnaroundreq", FulfilledRequirementsForTurnAround, form: true);
        // Choice needs a value, so null is kept out: otherwise a match without a sunk ship would
        // be stored with the default unit type as its first.
        if (fields.IsStored("firstunitdestroyed") || FirstUnitDestroyed is not null)
            FirstUnitDestroyed = fields.Choice("firstunitdestroyed", FirstUnitDestroyed ?? default);
        UnitsDestroyedInFirstTurn = fields.Value("unitsdestroyedinfirstturn", UnitsDestroyedInFirstTurn, ReadUnits, static units =>
            units.ConvertAll<object?>(static unit => new Record { ["ut"] = (long)unit.UnitType, ["id"] = (long)unit.UnitId }));
    }

    /// <summary>
    /// Only type and id are stored, and the units themselves are looked up in the opponent's grid.
    /// That grid must therefore be filled before loading; entries that lack a key or find no unit
    /// are dropped.
    /// </summary>
    static List<BattleUnit> ReadUnits(object? list) => [.. (list as List<object?> ?? []).OfType<Record>()
        .Where(static sunk => sunk.ContainsKey("ut") && sunk.ContainsKey("id"))
        .Select(static sunk => Player.MyOpponent?.Grid.GetBattleUnitInGrid(UnitRecord.UnitTypeOf(sunk), UnitRecord.IdOf(sunk)))
        .OfType<BattleUnit>()];
}
