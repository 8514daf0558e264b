namespace Quarvel.Corvane;

/// <summary>A hidden item in a match that is played turn by turn through the server.</summary>
public sealed class LootData
{
    public LootData() { }
    public LootData(Loot loot) => (X, Y, Tier) = ((int)loot.Position.X, (int)loot.Position.Y, loot.Tier);
    public LootData(Record dict) => FromDictionary(dict);

    public int X { get; set; }
    public int Y { get; set; }
    public int Tier { get; set; }

    public void FromDictionary(Record dict)
    {
        dict.Read("x", value => X = QVHelper.SafeIntCast(value));
        dict.Read("y", value => Y = QVHelper.SafeIntCast(value));
        dict.Read("t", value => Tier = QVHelper.SafeIntCast(value));
    }

    public Record ToDictionary() => new() { ["x"] = (long)X, ["y"] = (long)Y, ["t"] = (long)Tier };
}
