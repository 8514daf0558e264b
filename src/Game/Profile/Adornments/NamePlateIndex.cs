namespace Quarvel.Corvane;

/// <summary>All plates under names.</summary>
public sealed class NamePlateIndex() : DecorationIndex<NamePlateIndex, NamePlate>(AdornmentDesign.NamePlate, static id => new NamePlate(id));
