using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>The ways in which a ship goes down. Each burns first, then the sea takes it.</summary>
sealed class SinkMotions(SceneObject ship, SceneObject fore, SceneObject aft, SceneObject lamps, SceneObject[] fires, float cut)
{
    const float Seconds = 9;
    const float Depth = 1.7f;
    const float BurnsFor = 6;

    public Animator Fill(Animator animator) => animator
        .With("Sink1", Down(new Vector3(24, 0, -4)))
        .With("Sink2", Down(new Vector3(-24, 0, 5)))
        .With("Sink3", Down(new Vector3(6, 96, 0)))
        .With("Sink4", Settle(-16))
        .With("Sink5", Break());

    /// <summary>Goes down on an even keel with a list.</summary>
    public Animation Settle(float list) => Down(new Vector3(0, list, 2));

    Animation Down(Vector3 angles) => new(Seconds, (_, seconds) =>
    {
        var t = Begin(seconds);
        ship.Pose.Angles = angles * Smooth(t * 1.3f);
        ship.Pose.Position = new Vector3(0, 0, Depth * t * t);
    });

    /// <summary>Breaks amidships: the broken ends go down first, bow and stern rise.</summary>
    Animation Break() => new(Seconds, (_, seconds) =>
    {
        var t = Begin(seconds);
        var bend = 30 * Smooth(t * 1.5f);
        var drift = 0.16f * Smooth(t * 2);
        Hinge(fore, -bend, drift);
        Hinge(aft, bend, -drift);
        ship.Pose.Position = new Vector3(0, 0, Depth * t * t * t);
    });

    /// <summary>The part of the way down, from 0 to 1. The lamps flicker and die, and the decks burn until the water puts them out.</summary>
    float Begin(float seconds)
    {
        foreach (var fire in fires)
            fire.Active = seconds < BurnsFor;
        lamps.Active = seconds < 0.9f && (int)(seconds * 12) % 3 != 1;
        return seconds / Seconds;
    }

    /// <summary>Turns a half of the ship about the place where it broke.</summary>
    void Hinge(SceneObject half, float angle, float drift)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        half.Pose.Angles = new Vector3(angle, 0, 0);
        half.Pose.Position = new Vector3(0, cut - (cut * cos) + drift, -cut * sin);
    }

    static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - (2 * t));
    }
}
