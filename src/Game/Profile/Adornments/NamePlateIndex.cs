namespace Quarvel.Corvane;

/// <summary>All plates under names.</summary>
public sealed class NamePlateIndex() : DecorationIndex<NamePlateIndex>(AdornmentDesign.NamePlate);
