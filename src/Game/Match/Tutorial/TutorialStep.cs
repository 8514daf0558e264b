using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>The one thing that the newcomer is to do now, as the screens show it to him.</summary>
/// <param name="Message">The term that says it.</param>
/// <param name="Number">Its place among the steps, from 1.</param>
public sealed record TutorialStep(string Message, int Number)
{
    public const int Count = 5;

    /// <summary>The ship that he is to move or to turn.</summary>
    public BattleUnit? Ship { get; init; }

    /// <summary>Where the ship's anchor goes; without one it is only to be turned.</summary>
    public Vector2? Goal { get; init; }

    /// <summary>The tile that he is to shoot at.</summary>
    public Tile? Tile { get; init; }

    /// <summary>Where his last shot fell, of which the words tell.</summary>
    public Vector2? TileBefore { get; init; }

    /// <summary>His fleet is placed, and he may go into battle.</summary>
    public bool IsReady { get; init; }

    public Grid? Board => Ship.Alive()?.Grid ?? Tile?.Grid;
}
