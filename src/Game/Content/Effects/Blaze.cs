/*
 * Sets a ship alight by hanging particle emitters, a glow and a lamp on it as child objects. Light
 * places three fires along the hull and scales them to the ship's length; AddFlames gives each
 * fire smoke and flames, and AddEmbers adds one shower of sparks for the whole ship. The colour
 * functions take a particle's age, from 0 at birth to 1 at its end.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>The fire of a ship that burns close to the viewer: flames, smoke, embers, and their light on hull and water.</summary>
static class Blaze
{
    /// <summary>Lights the middle of a ship of this length, which lies along the y axis of its object.</summary>
    public static void Light(SceneObject ship, float length)
    {
        // Grows with the ship up to length 5 and then stays at 1; a length of 2 gives 0.55.
        var size = MathF.Min(1, 0.25f + (0.15f * length));
        AddFlames(Part("Blaze", new Vector3(0, 0.05f * length, -0.42f * size)), 1.15f * size, 40);
        AddFlames(Part("Fore", new Vector3(0, 0.23f * length, -0.7f * size)), 0.6f * size, 22);
        AddFlames(Part("Aft", new Vector3(0, -0.2f * length, -0.6f * size)), 0.6f * size, 22);
        AddEmbers(Part("Embers", new Vector3(0, 0, -0.2f)));
        // Lies 0.02 off the sea's level, so that it does not coincide with the water, and
        // stretches with the full length instead of the capped size.
        Part("Shine", new Vector3(0, -0.1f, Sea.Level - 0.02f)).Add(new Sprite
        {
            Image = EffectImages.Glow, Size = new Vector2(1.2f, 1.6f) * length,
            Tint = new Rgba(1, 0.42f, 0.08f, 0.6f), Blend = Blend.Additive, Queue = Sea.Surface + 35,
        });
        Part("Lamp", new Vector3(0, -0.6f, -2.4f)).Add(new Light { Kind = LightKind.Spot, Color = new Rgba(1, 0.72f, 0.42f), Angle = 150, Range = 6 });

        SceneObject Part(string name, Vector3 place) => new(name, ship) { Pose = { Position = place } };
    }

    static void AddFlames(SceneObject fire, float size, float rate)
    {
        // Smoke has half the rate of the flames but lives about three times as long, and it swells
        // from 0.5 to 1.8 of its size. Its queue of 3040 stays below the flames' 3060 and the
        // embers' 3070.
        fire.Add(new Particles
        {
            Image = EffectImages.Puff, Rate = rate * 0.5f, Most = 90, Life = (1.8f, 3.2f), Speed = (0.5f, 1), Size = (size * 0.8f, size * 1.5f),
            Direction = -Vector3.UnitZ, Spread = 16, Radius = size * 0.2f, Pull = new Vector3(0.10f, 0.06f, -0.05f), SpinSpeed = 0.5f,
            Growth = static age => 0.5f + (1.3f * age), Color = Smoke, Queue = 3040,
        });
        fire.Add(new Particles
        {
            Image = EffectImages.Puff, Blend = Blend.Additive, Rate = rate, Most = 60, Life = (0.5f, 1), Speed = (0.5f, 1.2f),
            Size = (size * 0.35f, size * 0.8f), Direction = -Vector3.UnitZ, Spread = 22, Radius = size * 0.3f, SpinSpeed = 1.2f,
            Growth = static age => 1 - (0.6f * age), Color = Flame, Queue = 3060,
        });
    }

    static void AddEmbers(SceneObject embers) => embers.Add(new Particles
    {
        Image = EffectImages.Spark, Blend = Blend.Additive, Rate = 45, Most = 120, Life = (1, 2.4f), Speed = (0.5f, 1.6f),
        Size = (0.025f, 0.06f), Direction = -Vector3.UnitZ, Spread = 45, Radius = 0.8f, Pull = new Vector3(0.15f, 0.1f, 0.1f),
        Color = static age => new Rgba(1, 0.7f - (0.4f * age), 0.3f - (0.25f * age), 1 - (age * age)), Queue = 3070,
    });

    /// <summary>
    /// Green falls from 0.55 to 0.11 while red stays full, so yellowish fire turns deep red as it
    /// fades out.
    /// </summary>
    static Rgba Flame(float age) => new(1, 0.55f - (0.44f * age), 0.22f - (0.23f * MathF.Sqrt(age)), 0.72f * (1 - age));

    /// <summary>Lit by the flames at first, then dark.</summary>
    static Rgba Smoke(float age)
    {
        // Reaches 0 at an age of about 0.42, after which the smoke keeps its dark grey.
        var glow = MathF.Max(0, 1 - (age * 2.4f));
        // The last factor fades smoke in over the first seventh of its life, so puffs do not pop
        // up; alpha peaks there at about 0.43 and then falls to 0.
        return new Rgba(0.10f + (0.75f * glow), 0.10f + (0.32f * glow), 0.13f + (0.05f * glow), 0.5f * (1 - age) * MathF.Min(1, age * 7));
    }
}
