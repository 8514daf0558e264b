namespace Quarvel.Corvane;

/// <summary>The ornament around a portrait's frame.</summary>
public sealed class OuterFrame : Adornment
{
    public OuterFrame(int id = 0) : base(id) { }
    public OuterFrame(Record dict) : base(0) => FromDictionary(dict);
}
