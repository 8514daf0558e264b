namespace Brinewake.Engine;

/// <summary>What smoke and spray belong to: when it moves, such as a board that makes room for another, they move along.</summary>
public sealed class Ground : Component;
