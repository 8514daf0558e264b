namespace Brinewake.Server.Tests;

/// <summary>A standard fleet as a game places it, and where to hit it. Its boat lies on the tile (4, 4) and the one left of it.</summary>
static class PlacedFleet
{
    static readonly Record boat = new(UnitRecord.Default(UnitType.PatrolBoat, 4, 4)) { ["rot"] = "90" };

    static readonly Record[] others =
    [
        UnitRecord.Default(UnitType.Battleship, 0, 7), UnitRecord.Default(UnitType.Carrier, 1, 7), UnitRecord.Default(UnitType.Cruiser, 3, 8),
        UnitRecord.Default(UnitType.Submarine, 4, 8), UnitRecord.Default(UnitType.Destroyer, 6, 8),
    ];

    public static Record Data => Write([.. others, boat]);
    public static string Text => Scramble(Data);

    /// <summary>The same ships, but the boat lies elsewhere.</summary>
    public static string Moved => Scramble(Write([.. others, new(boat) { ["y"] = "2" }]));

    /// <summary>All tiles but those of the boat.</summary>
    public static (int X, int Y)[] Others => [.. others.SelectMany(UnitRecord.TilesOf)];

    public static (int X, int Y)[] All => [.. Others, .. UnitRecord.TilesOf(boat)];

    /// <summary>The fleet with one fault, or none.</summary>
    public static Record Damage(string? fault) => fault switch
    {
        "number" => Write([.. others, new(boat) { ["id"] = 7L }]),
        "beside the board" => Write([.. others, new(boat) { ["x"] = "0" }]),
        "across another" => Write([.. others, new(boat) { ["y"] = "6" }]),
        "missing" => Write(others),
        "twice" => Write([.. others, boat, boat]),
        "composition" => Write([.. others, boat], FleetSetupType.Classic),
        "damaged" => Write([.. others, new(boat) { ["occpdt"] = new List<object?> { "here" } }]),
        "long" => Write([.. others, new(boat) { ["note"] = new string('H', 20_000) }]),
        _ => Data,
    };

    public static Record Write(Record[] ships, FleetSetupType composition = FleetSetupType.Standard) => new()
    {
        ["li_u"] = ships.ToList<object?>(), ["fst"] = $"{(int)composition}",
    };

    /// <summary>A rated match of two such fleets, as the one who has stayed tells it. These shots have hit the first one.</summary>
    public static string Match(params (int X, int Y)[] hits) => Match(RuleType.Salvo, hits);

    /// <summary>By another rule.</summary>
    public static string Match(RuleType rule, params (int X, int Y)[] hits) => Match(state: 13, rule, hits);

    /// <summary>Nobody has hit anything yet, and the one who tells it has to shoot.</summary>
    public static string MatchInTurnOfTeller(RuleType rule) => Scramble(new(Describe(state: 13, rule, [])) { ["plid"] = 2L });

    /// <summary>With these marks on both boards. The hits lie so far beside their tiles.</summary>
    public static string MarkedMatch(
        RuleType rule, (int X, int Y)[] misses, (int X, int Y)[] hits, float beside = 0, params (int X, int Y)[] givenAway)
    {
        var match = Describe(state: 13, rule, []);
        match["gd1"] = match["gd2"] = new Record
        {
            ["hits"] = hits.Select(object? (tile) => new Record { ["x"] = tile.X + beside, ["y"] = (float)tile.Y }).ToList(),
            ["misses"] = misses.Select(object? (tile) => Place(tile)).ToList(),
            ["missesNoStats"] = givenAway.Select(object? (tile) => Place(tile)).ToList(),
        };
        return Scramble(match);
    }

    /// <summary>The match of two such fleets has ended: the first one is sunk.</summary>
    public static string EndedMatch => Match(state: 15, RuleType.Salvo, All);

    /// <summary>Both players are described like this.</summary>
    public static string MatchOf(Record player) => Scramble(new(Describe(state: 13, RuleType.Salvo, [])) { ["pd1"] = player, ["pd2"] = player });

    /// <summary>The boards have the numbers of nobody. Under those of the two players a game finds others.</summary>
    public static string MatchOfNobody
    {
        get
        {
            var match = Describe(state: 13, RuleType.Salvo, []);
            (match["plid"], match["gd7"], match["pd7"], match["gd-4"], match["pd-4"]) = (7L, match["gd1"], match["pd1"], match["gd2"], match["pd2"]);
            return Scramble(match);
        }
    }

    /// <summary>The turn has three shots by the rules' own count, and one by that of its player.</summary>
    public static string MatchWithTwoCounts(RuleType rule) => Scramble(new(Describe(state: 13, rule, []))
    {
        ["rsDat"] = new Record { ["s"] = "3" }, ["rpd1"] = new Record { ["cPts"] = 0L, ["dta"] = new Record { ["remShots"] = 1L } },
    });

    static string Match(long state, RuleType rule, (int X, int Y)[] hits) => Scramble(Describe(state, rule, hits));

    static Record Describe(long state, RuleType rule, (int X, int Y)[] hits)
    {
        var board = new Record { ["hits"] = hits.Select(static object? (tile) => Place(tile)).ToList(), ["misses"] = new List<object?>() };
        var player = new Record { ["fs"] = Data };
        return new()
        {
            ["gst"] = state, ["plid"] = 1L, ["rtpe"] = (long)rule, ["fstpe"] = (long)FleetSetupType.Standard, ["rx_kd"] = 0L,
            ["gd1"] = board, ["gd2"] = new Record(board) { ["hits"] = new List<object?>() }, ["pd1"] = player, ["pd2"] = player,
        };
    }

    public static string Scramble(Record record) => QVHelper.GetEncrypted(Json.Write(record));
    public static Record Place((int X, int Y) tile) => new() { ["x"] = (float)tile.X, ["y"] = (float)tile.Y };
    public static string Salvo(params (int X, int Y)[] tiles) => Json.Write(tiles.Select(static object? (tile) => Place(tile)).ToList());
}
