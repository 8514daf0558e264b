namespace Quarvel.Corvane;

/// <summary>All frames.</summary>
public sealed class FrameIndex() : DecorationIndex<FrameIndex, Frame>(AdornmentDesign.Frame, static id => new Frame(id));
