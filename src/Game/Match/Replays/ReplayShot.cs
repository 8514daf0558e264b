/*
 * Holds the place and kind of a single shot and converts it to and from its record, under keys
 * that both methods must share.
 */
namespace Quarvel.Corvane;

/// <summary>A recorded shot.</summary>
public sealed record ReplayShot(
    int X, int Y, ReplayShotType ShotType = ReplayShotType.Default, ReplaySpecialTile SpecialTileType = ReplaySpecialTile.Default)
{
    public static ReplayShot FromDictionary(Record dict) => new(
        QVHelper.SafeIntCast(dict.GetValueOrDefault("x")), QVHelper.SafeIntCast(dict.GetValueOrDefault("y")),
        (ReplayShotType)QVHelper.SafeIntCast(dict.GetValueOrDefault("st")), (ReplaySpecialTile)QVHelper.SafeIntCast(dict.GetValueOrDefault("stt")));

    /// <summary>
    /// The two kinds are left out when zero, while the coordinates are written even then.
    /// </summary>
    public Record ToDictionary()
    {
        var record = new Record();
        record.AddIfNotZero("stt", (long)SpecialTileType);
        record.AddIfNotZero("st", (long)ShotType);
        record["x"] = (long)X;
        record["y"] = (long)Y;
        return record;
    }
}
