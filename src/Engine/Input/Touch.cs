using System.Numerics;

namespace Brinewake.Engine;

/// <summary>One finger from its touch to its lifting. Places are pixels from the lower left corner.</summary>
public sealed class Touch
{
    internal Touch(int id, Vector2 at) => (Id, Start, Position) = (id, at, at);

    public int Id { get; }
    public Vector2 Start { get; }
    public Vector2 Position { get; internal set; }

    /// <summary>The way since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>The object of the world under the finger, by the nearest <see cref="PickBox"/>; none where an element covers it.</summary>
    public SceneObject? Picked { get; internal set; }

    /// <summary>The element under the finger that took the touch.</summary>
    public Element? Over { get; internal set; }
    public bool IsOverInterface => Over is not null;

    /// <summary>Whether the finger has left the place where it came down.</summary>
    public bool IsDragged { get; internal set; }
    internal TimeSpan Since { get; init; }
}
