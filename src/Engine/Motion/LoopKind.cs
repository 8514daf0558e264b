namespace Brinewake.Engine;

public enum LoopKind
{
    /// <summary>Each round begins at the start again.</summary>
    Restart,

    /// <summary>Every second round runs backwards.</summary>
    BackAndForth,

    /// <summary>Each round begins where the last one ended.</summary>
    Add,
}
