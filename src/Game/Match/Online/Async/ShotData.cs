namespace Quarvel.Corvane;

/// <summary>One shot in a match that is played turn by turn through the server.</summary>
public sealed class ShotData
{
    public ShotData() { }
    public ShotData(Record dict) => FromDictionary(dict);

    public int X { get; set; }
    public int Y { get; set; }

    public void FromDictionary(Record dict)
    {
        dict.Read("x", value => X = QVHelper.SafeIntCast(value));
        dict.Read("y", value => Y = QVHelper.SafeIntCast(value));
    }

    public Record ToDictionary() => new() { ["x"] = (long)X, ["y"] = (long)Y };
}
