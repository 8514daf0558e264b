namespace Quarvel.Corvane;

/// <summary>The local player's shooting in the running match. It survives the process with the match.</summary>
public sealed class RunningGameStats
{
    const string Key = "runningGameStats";

    public bool FirstShotHit { get; set; }
    public int ShipsSunkFirstRound { get; set; }
    public int Shots { get; set; }
    public int Kills { get; set; }
    public int Hits { get; set; }
    public bool FulfilledRequirementsForTurnAround { get; set; }

    /// <summary>Hits in the current turn.</summary>
    public int CurrentHits { get; set; }
    public int MaxHitsTurn { get; set; }
    public UnitType? FirstUnitDestroyed { get; set; }
    public List<BattleUnit> UnitsDestroyedInFirstTurn { get; } = [];

    public void CountHit(BattleUnit unit, int turn)
    {
        FirstShotHit |= Shots == 0;
        Hits++;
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

    public void Save() => StoredDocument.Write(Key, ToDictionary());

    public void Load()
    {
        if (StoredDocument.ReadRecord(Key) is { Count: > 0 } stored)
            FromDictionary(stored);
    }

    public Record ToDictionary()
    {
        var record = new Record();
        record.AddIfTrue("firstshothit", FirstShotHit);
        record["shipssunkfirstround"] = (long)ShipsSunkFirstRound;
        record["hits"] = (long)Hits;
        record["shots"] = (long)Shots;
        record["kills"] = (long)Kills;
        record["curhits"] = (long)CurrentHits;
        record["maxhits"] = (long)MaxHitsTurn;
        record.AddIfTrue("turnaroundreq", FulfilledRequirementsForTurnAround);
        if (FirstUnitDestroyed is { } first)
            record["firstunitdestroyed"] = (long)first;
        record["unitsdestroyedinfirstturn"] = UnitsDestroyedInFirstTurn.ConvertAll<object?>(
            static unit => new Record { ["ut"] = (long)unit.UnitType, ["id"] = (long)unit.UnitId });
        return record;
    }

    public void FromDictionary(Record dictionary)
    {
        var reader = new RecordReader(dictionary);
        FirstShotHit |= reader.Has("firstshothit");
        FulfilledRequirementsForTurnAround |= reader.Has("turnaroundreq");
        ShipsSunkFirstRound = reader.Int("shipssunkfirstround", ShipsSunkFirstRound);
        Hits = reader.Int("hits", Hits);
        Shots = reader.Int("shots", Shots);
        Kills = reader.Int("kills", Kills);
        CurrentHits = reader.Int("curhits", CurrentHits);
        MaxHitsTurn = reader.Int("maxhits", MaxHitsTurn);
        if (reader.Has("firstunitdestroyed"))
            FirstUnitDestroyed = (UnitType)reader.Int("firstunitdestroyed", 0);
        if (!reader.Has("unitsdestroyedinfirstturn"))
            return;
        UnitsDestroyedInFirstTurn.Clear();
        foreach (var sunk in reader.List("unitsdestroyedinfirstturn").OfType<Record>())
        {
            if (sunk.ContainsKey("ut") && sunk.ContainsKey("id") &&
                Player.MyOpponent?.Grid.GetBattleUnitInGrid(UnitRecord.UnitTypeOf(sunk), UnitRecord.IdOf(sunk)) is { } unit)
                UnitsDestroyedInFirstTurn.Add(unit);
        }
    }
}
