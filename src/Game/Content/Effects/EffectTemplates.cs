/*
 * Builds the particle templates for explosions and water splashes, and puts together fires that
 * burn on. Register hands Assets a factory for each template name; Effects.Play later loads a
 * template by that name, borrows an object from its pool, places it and only then calls Play on
 * the Particles in it. That is why the explosion and splash particles set PlaysAtOnce to false,
 * while AddFire builds straight onto its parent and leaves that setting alone. The growth and
 * colour functions are written for an age from 0 to 1, and the colours fade to no opacity at 1.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// Explosions, fire and splashes. They are laid on the board turned by 90 degrees about x, so that minus y leads up to the viewer.
/// </summary>
static class EffectTemplates
{
    /// <summary>
    /// Fits only what Effects.Play lays down with angles of (90, 0, 0). AddFire sets no angles, so
    /// it aims its particles along minus z instead.
    /// </summary>
    static readonly Vector3 up = -Vector3.UnitY;

    /// <summary>A slow wind over the board carries smoke away.</summary>
    static readonly Vector3 wind = new(0.26f, 0.19f, 0);

    /// <summary>
    /// The names must match those in Effects letter for letter: Effects.Play returns without a word
    /// when no template has the name, so a misspelt one shows nothing instead of failing.
    /// </summary>
    public static void Register(Assets assets)
    {
        // These strengths are the ones in Effects.hitSelection, so a new one must be added in both
        // places. Each pass has its own strength variable, so each factory keeps its own number.
        foreach (var strength in (ReadOnlySpan<int>)[5, 7, 11])
            assets.Register($"MobileExplosion3D_{strength}", () => Explosion(strength));
        assets.Register("ParticleSystemWaterSplash", static () => Splash());
    }

    static ObjectTemplate Explosion(int strength) => new($"MobileExplosion3D_{strength}", root =>
    {
        // Strength 5 gives 0.925, 7 gives 0.995 and 11 gives 1.135, so sizes and speeds differ
        // only a little; the counts of smoke, flames and sparks, which follow strength itself,
        // differ far more.
        var force = 0.75f + (strength * 0.035f);
        root.Add(new Particles
        {
            Image = EffectImages.Glow, Blend = Blend.Additive, Burst = 1, PlaysAtOnce = false, Life = (0.28f, 0.28f), Speed = (0, 0),
            Size = (2.4f * force, 2.4f * force),
            Color = static age => new Rgba(1, 0.86f, 0.6f, 0.95f * (1 - age)),
        });
        // The square root makes the ring spread fast and then slow down: a quarter of the way
        // through its life it already has 0.25 + 0.75 * 0.5 = 0.625 of its full size.
        root.Add(new Particles
        {
            Image = EffectImages.Ring, Blend = Blend.Additive, Burst = 1, PlaysAtOnce = false, Life = (0.5f, 0.5f), Speed = (0, 0),
            Size = (1.9f * force, 1.9f * force),
            Growth = static age => 0.25f + (0.75f * MathF.Sqrt(age)), Color = static age => new Rgba(1, 0.7f, 0.4f, 0.5f * (1 - age)),
        });
        // Strength changes only the number of puffs here, not their size or speed. The Queue
        // values rise from smoke through flames to sparks (3010, 3020, 3030), an order to keep
        // when adding a layer.
        root.Add(new Particles
        {
            Image = EffectImages.Puff, Burst = strength, PlaysAtOnce = false, Life = (1.6f, 3.2f), Speed = (0.15f, 0.6f),
            Size = (0.5f, 0.85f), Direction = up, Spread = 80, Radius = 0.12f,
            Drag = 1.2f, Pull = wind, SpinSpeed = 0.6f, Growth = static age => 0.55f + (0.9f * MathF.Sqrt(age)), Color = Smoke, Queue = 3010,
        });
        root.Add(new Particles
        {
            Image = EffectImages.Puff, Blend = Blend.Additive, Burst = strength + 4, PlaysAtOnce = false, Life = (0.35f, 0.95f),
            Speed = (0.3f, 1.3f * force), Size = (0.42f * force, 0.9f * force), Direction = up, Spread = 95,
            Radius = 0.08f, Drag = 3, SpinSpeed = 1.5f, Growth = static age => 0.5f + age, Color = Flame, Queue = 3020,
        });
        // Squaring the age keeps sparks bright for longer than an even fade would: halfway through
        // its life a spark still has an opacity of 0.75.
        root.Add(new Particles
        {
            Image = EffectImages.Spark, Blend = Blend.Additive, Burst = strength * 2, PlaysAtOnce = false, Life = (0.4f, 1.1f),
            Speed = (1.2f, 3.2f * force), Size = (0.035f, 0.075f), Direction = up, Spread = 88,
            Drag = 1.6f, Color = static age => new Rgba(1, 0.78f - (0.4f * age), 0.35f - (0.3f * age), 1 - (age * age)), Queue = 3030,
        });
    });

    static ObjectTemplate Splash() => new("ParticleSystemWaterSplash", root =>
    {
        for (var ring = 0; ring < 2; ring++)
        {
            // The first ring is 1.25 wide and lives 0.9, the second is 0.9 wide and lives 1.4, so
            // the smaller one outlasts the larger.
            var life = 0.9f + (ring * 0.5f);
            root.Add(new Particles
            {
                Image = EffectImages.Ring, Burst = 1, PlaysAtOnce = false, Life = (life, life), Speed = (0, 0),
                Size = (1.25f - (ring * 0.35f), 1.25f - (ring * 0.35f)),
                Growth = static age => 0.2f + (0.8f * MathF.Sqrt(age)), Color = static age => Foam(0.55f * (1 - age)),
            });
        }
        root.Add(new Particles
        {
            Image = EffectImages.Puff, Burst = 9, PlaysAtOnce = false, Life = (0.45f, 0.95f), Speed = (0.1f, 0.55f), Size = (0.22f, 0.42f),
            Direction = up, Spread = 85, Radius = 0.05f, Drag = 2.2f,
            SpinSpeed = 1, Growth = static age => 0.5f + age, Color = static age => Foam(0.8f * (1 - age)), Queue = 3010,
        });
        root.Add(new Particles
        {
            Image = EffectImages.Spark, Burst = 22, PlaysAtOnce = false, Life = (0.35f, 0.8f), Speed = (0.6f, 1.7f), Size = (0.03f, 0.07f),
            Direction = up, Spread = 80, Drag = 1.5f,
            Color = static age => Foam(1 - age), Queue = 3020,
        });
    });

    /// <summary>A fire that goes on until it is stopped, with its smoke.</summary>
    public static SceneObject AddFire(SceneObject parent, string name, float size, float rate)
    {
        var fire = new SceneObject(name, parent);
        // Shifting the age to start at 0.12 skips nearly all of the fade-in in Smoke: a new puff
        // starts at about 0.59 opacity instead of 0, and still reaches age 1, and so no opacity,
        // at its end.
        fire.Add(new Particles
        {
            Image = EffectImages.Puff, Rate = rate * 0.35f, Most = 16, Life = (1.8f, 3f), Speed = (0.05f, 0.2f),
            Size = (size * 0.9f, size * 1.5f), Direction = -Vector3.UnitZ, Spread = 50,
            Pull = wind, SpinSpeed = 0.5f, Growth = static age => 0.4f + (0.9f * age), Color = static age => Smoke(0.12f + (age * 0.88f)),
            Queue = 3060,
        });
        // Flames shrink from 0.9 to 0.4 of their size as they age, while the smoke above grows
        // from 0.4 to 1.3.
        fire.Add(new Particles
        {
            Image = EffectImages.Puff, Blend = Blend.Additive, Rate = rate, Most = 24, Life = (0.35f, 0.7f), Speed = (0.05f, 0.25f),
            Size = (size * 0.5f, size * 0.95f), Direction = -Vector3.UnitZ, Spread = 70,
            Radius = size * 0.42f, Pull = wind, SpinSpeed = 1.2f, Growth = static age => 0.9f - (0.5f * age), Color = Flame, Queue = 3070,
        });
        return fire;
    }

    /// <summary>
    /// The tint is fixed; callers do the fading by passing an opacity that falls to 0 with age.
    /// </summary>
    static Rgba Foam(float opacity) => new(0.82f, 0.94f, 0.98f, opacity);

    /// <summary>White-hot, then orange, then a red that dies.</summary>
    static Rgba Flame(float age) => new(1, 0.82f - (0.62f * age), 0.42f - (0.40f * MathF.Sqrt(age)), 0.85f * (1 - age));

    /// <summary>Lit from below at first, then dark, then thin.</summary>
    static Rgba Smoke(float age)
    {
        // The glow is 1 at birth and gone from age 0.2 on; without the lower limit it would turn
        // negative and pull red and green below their dark values.
        var glow = Math.Max(0, 1 - (age * 5));
        // The last factor fades a puff in until age 0.125, so that it does not pop into view; from
        // there only 1 - age counts.
        return new Rgba(0.10f + (0.5f * glow), 0.11f + (0.2f * glow), 0.13f, 0.7f * (1 - age) * Math.Min(1, age * 8));
    }
}
