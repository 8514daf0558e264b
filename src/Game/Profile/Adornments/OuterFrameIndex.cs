namespace Quarvel.Corvane;

/// <summary>All ornaments around frames.</summary>
public sealed class OuterFrameIndex() : DecorationIndex<OuterFrameIndex>(AdornmentDesign.OuterFrame);
