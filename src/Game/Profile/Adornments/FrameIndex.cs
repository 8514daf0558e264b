namespace Quarvel.Corvane;

/// <summary>All frames.</summary>
public sealed class FrameIndex() : DecorationIndex<FrameIndex>(AdornmentDesign.Frame);
