using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>What a stored match knows of one board: the shots at it and its hidden loot.</summary>
public sealed class SnapshotGridData
{
    public SnapshotGridData() { }

    public SnapshotGridData(Record dict)
    {
        dict.Read("hits", value => Hits = ReadPlaces(value));
        dict.Read("misses", value => Misses = ReadPlaces(value));
        dict.Read("missesNoStats", value => MissesNoStats = ReadPlaces(value));
        dict.Read("newest", value => Newest = ReadPlaces(value));
        // With more, this device could not tell the match to anybody who comes back.
        dict.Read("loot", value => Loot = [.. Entries(value).Take(Quarvel.Corvane.Loot.MostOnBoard).Select(static item => new Loot(item))]);
    }

    public List<Vector2> Hits { get; private set; } = [];

    /// <summary>Counted misses, finds included.</summary>
    public List<Vector2> Misses { get; private set; } = [];

    /// <summary>Water that was given away around a wreck.</summary>
    public List<Vector2> MissesNoStats { get; private set; } = [];
    public List<Loot> Loot { get; private set; } = [];

    /// <summary>The shots that are still marked as the last ones.</summary>
    public List<Vector2> Newest { get; private set; } = [];

    public static SnapshotGridData Of(Grid board)
    {
        var data = new SnapshotGridData { Loot = board.AllLoot, Newest = board.NewestShots.ConvertAll(static tile => tile.GridPosition) };
        foreach (var marker in board.GetGridMarkerParent().GetAllInTree<GridMarker>(includeInactive: true))
        {
            switch (marker)
            {
                case GMHit:
                    data.Hits.Add(marker.GridPosition);
                    break;
                case GMMiss { IsStatisticsRelated: false }:
                    data.MissesNoStats.Add(marker.GridPosition);
                    break;
                case GMMiss or GMLoot:
                    data.Misses.Add(marker.GridPosition);
                    break;
            }
        }
        // The water around a new wreck is known at once, but shown only when the ship has gone down.
        foreach (var tile in board.Tiles.Where(static tile => tile.IsMarked && tile.GridMarker.Alive() is null))
            (tile.Loot is null ? data.MissesNoStats : data.Misses).Add(tile.GridPosition);
        return data;
    }

    public Record ToDictionary() => new()
    {
        ["hits"] = Hits,
        ["misses"] = Misses,
        ["missesNoStats"] = MissesNoStats,
        ["newest"] = Newest,
        ["loot"] = Loot.ConvertAll<object?>(static item => item.ToDictionary()),
    };

    internal static List<Vector2> ReadPlaces(object? value) =>
        [.. Entries(value).Select(static place => new Vector2(QVHelper.SafeFloatCast(place["x"]), QVHelper.SafeFloatCast(place["y"])))];

    static IEnumerable<Record> Entries(object? value) => Json.AsList(value).Select(Json.AsRecord);
}
