namespace Quarvel.Corvane;

/// <summary>The plate under a player's name.</summary>
public sealed class NamePlate : Adornment
{
    public NamePlate(int id = 0) : base(id) { }
    public NamePlate(Record dict) : base(0) => FromDictionary(dict);
}
