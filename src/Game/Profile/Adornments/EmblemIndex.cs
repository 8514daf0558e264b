namespace Quarvel.Corvane;

/// <summary>All emblems.</summary>
public sealed class EmblemIndex() : DecorationIndex<EmblemIndex, Emblem>(AdornmentDesign.Emblem, static id => new Emblem(id));
