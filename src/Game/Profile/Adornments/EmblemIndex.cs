namespace Quarvel.Corvane;

/// <summary>All emblems.</summary>
public sealed class EmblemIndex() : DecorationIndex<EmblemIndex>(AdornmentDesign.Emblem);
