namespace Brinewake.Engine;

/// <summary>
/// What smoke and spray belong to: when it moves or becomes smaller, such as a board that makes room for another, they follow.
/// </summary>
public sealed class Ground : Component;
