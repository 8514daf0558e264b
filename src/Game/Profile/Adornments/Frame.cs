namespace Quarvel.Corvane;

/// <summary>The frame around a player's portrait.</summary>
public sealed class Frame : Adornment
{
    public Frame(int id = 0) : base(id) { }
    public Frame(Record dict) : base(0) => FromDictionary(dict);
}
