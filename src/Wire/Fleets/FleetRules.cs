using System.Text;

namespace Brinewake.Wire;

/// <summary>
/// Which fleets may fight a match. Both games and the server's room ask here, so nobody plays against ships that one of them does not know.
/// </summary>
/// <param name="KeepsDistance">Whether no ship may touch another, not even at a corner.</param>
public sealed record FleetRules(FleetSetupType Composition, bool KeepsDistance = false)
{
    public const int BoardSize = 10;

    /// <summary>
    /// In bytes, which the other one's game zips when it tells the match to the fleet's owner. With more, it could not tell it when he comes back,
    /// and he would not have lost it. No fleet takes 2000.
    /// </summary>
    const int Longest = 6000;

    /// <summary>Strangers choose nothing.</summary>
    public static readonly FleetRules OfStrangers = new(FleetSetupType.Standard);

    /// <summary>How many of each kind a composition has; none for one that does not exist.</summary>
    public static Dictionary<UnitType, int>? ShipsOf(FleetSetupType composition) => composition switch
    {
        FleetSetupType.Standard => new()
        {
            [UnitType.Battleship] = 1, [UnitType.Carrier] = 1, [UnitType.Cruiser] = 1, [UnitType.Submarine] = 1, [UnitType.Destroyer] = 1,
            [UnitType.PatrolBoat] = 1,
        },
        FleetSetupType.Classic => new()
        {
            [UnitType.Battleship] = 1, [UnitType.Cruiser] = 1, [UnitType.Destroyer] = 2, [UnitType.PatrolBoat] = 1,
        },
        FleetSetupType.Russian => new()
        {
            [UnitType.Cruiser] = 1, [UnitType.Destroyer] = 2, [UnitType.PatrolBoat] = 3, [UnitType.SeaFortress] = 4,
        },
        _ => null,
    };

    /// <summary>
    /// Whether these are the ships of a composition, wherever they lie. Those of a kind are numbered from 1 on, a single one has no number: by
    /// it the other game finds the ship that it has to move.
    /// </summary>
    public static bool IsComplete(IReadOnlyCollection<Record> ships, FleetSetupType composition) =>
        ShipsOf(composition) is { } kinds && ships.Count == kinds.Values.Sum() && kinds.All(kind =>
            ships.Where(ship => UnitRecord.UnitTypeOf(ship) == kind.Key).Select(UnitRecord.IdOf).Order()
                .SequenceEqual(kind.Value == 1 ? [0] : Enumerable.Range(1, kind.Value)));

    /// <summary>The ships of a record as it travels, and of which composition it says to be. Fails for one that is damaged.</summary>
    public static (List<Record> Ships, FleetSetupType Composition) Read(Record fleet) => Encoding.UTF8.GetByteCount(Json.Write(fleet)) > Longest
        ? throw new FormatException("This fleet says more than ships can.")
        : (Json.AsList(fleet["li_u"]).ConvertAll(static ship => UnitRecord.Checked(Json.AsRecord(ship))),
            (FleetSetupType)QVHelper.SafeIntCast(fleet["fst"]));

    /// <summary>The same of a player's record, where his fleet may lie zipped.</summary>
    public static (List<Record> Ships, FleetSetupType Composition) ReadOf(Record player)
    {
        var fleet = player.TryGetValue("zpd_fs", out var zipped) ? zipped : player["fs"];
        return Read(fleet as Record
            ?? Json.AsRecord(Json.Read(StringCompressor.DecompressString(fleet as string ?? "", StringCompressor.LongestOfOthers))));
    }

    /// <summary>Whether a fleet may fight as it stands.</summary>
    public bool Allow(IReadOnlyCollection<Record> ships, FleetSetupType composition)
    {
        if (composition != Composition || !IsComplete(ships, composition))
            return false;
        var taken = new Dictionary<(int X, int Y), Record>();
        foreach (var ship in ships)
        {
            foreach (var (x, y) in UnitRecord.TilesOf(ship))
            {
                if (x is < 0 or >= BoardSize || y is < 0 or >= BoardSize || !taken.TryAdd((x, y), ship))
                    return false;
            }
        }
        return !KeepsDistance || taken.All(tile => Around(tile.Key).All(place => !taken.TryGetValue(place, out var ship) || ship == tile.Value));
    }

    static IEnumerable<(int X, int Y)> Around((int X, int Y) tile) =>
        from x in Enumerable.Range(tile.X - 1, 3)
        from y in Enumerable.Range(tile.Y - 1, 3)
        select (x, y);
}
