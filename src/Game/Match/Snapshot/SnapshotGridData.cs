using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>What a stored match knows of one board: the shots at it and its hidden loot.</summary>
public sealed class SnapshotGridData
{
    public SnapshotGridData() { }

    public SnapshotGridData(Record dict)
    {
        dict.Read("hits", value => hits = ReadPlaces(value));
        dict.Read("misses", value => misses = ReadPlaces(value));
        dict.Read("missesNoStats", value => missesNoStats = ReadPlaces(value));
        dict.Read("loot", value => loot = [.. Entries(value).Select(static item => new Loot(item))]);
    }

    public List<Vector2> hits { get; private set; } = [];

    /// <summary>Counted misses, finds included.</summary>
    public List<Vector2> misses { get; private set; } = [];

    /// <summary>Water that was given away around a wreck.</summary>
    public List<Vector2> missesNoStats { get; private set; } = [];
    public List<Loot> loot { get; private set; } = [];

    public static SnapshotGridData Of(Grid board)
    {
        var data = new SnapshotGridData { loot = board.allLoot };
        foreach (var marker in board.GetGridMarkerParent().GetAllInTree<GridMarker>(includeInactive: true))
        {
            switch (marker)
            {
                case GMHit:
                    data.hits.Add(marker.gridPosition);
                    break;
                case GMMiss { IsStatisticsRelated: false }:
                    data.missesNoStats.Add(marker.gridPosition);
                    break;
                case GMMiss or GMLoot:
                    data.misses.Add(marker.gridPosition);
                    break;
            }
        }
        return data;
    }

    public Record ToDictionary() => new()
    {
        ["hits"] = hits,
        ["misses"] = misses,
        ["missesNoStats"] = missesNoStats,
        ["loot"] = loot.ConvertAll<object?>(static item => item.ToDictionary()),
    };

    static List<Vector2> ReadPlaces(object? value) =>
        [.. Entries(value).Select(static place => new Vector2(QVHelper.SafeFloatCast(place["x"]), QVHelper.SafeFloatCast(place["y"])))];

    static IEnumerable<Record> Entries(object? value) => (value as List<object?> ?? []).OfType<Record>();
}
