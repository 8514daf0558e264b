namespace Brinewake.Engine;

public enum PictureMode
{
    /// <summary>Fills the element.</summary>
    Stretched,

    /// <summary>Fills it, with borders that keep their size.</summary>
    Sliced,

    /// <summary>Lies whole inside it and keeps its proportions.</summary>
    Fitted,

    /// <summary>Covers it and keeps its proportions; what stands out is cut.</summary>
    Covering,
    FilledFromLeft,
    FilledFromRight,
    FilledFromBelow,
    FilledFromAbove,

    /// <summary>Opens like the face of a clock, from the top on.</summary>
    FilledClockwise,

    /// <summary>Only the disc in its middle shows.</summary>
    Disc,
}
