using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>What makes the ships of one fleet look alike and different from all others.</summary>
public sealed partial record NationalStyle
{
    public required Rgba Hull { get; init; }
    public required Rgba Deck { get; init; }

    /// <summary>Walls of turrets and bridges, and their roofs.</summary>
    public required Rgba Steel { get; init; }
    public required Rgba Roof { get; init; }

    /// <summary>The thin line around the deck.</summary>
    public required Rgba Trim { get; init; }
    public required Rgba Funnel { get; init; }
    public required Rgba Accent { get; init; }
    public Rgba Bottom { get; init; } = Rgba.Parse("#7A2A22");
    public Rgba Dark { get; init; } = Rgba.Parse("#2B3138");

    public Camouflage Camouflage { get; init; }
    public FlagDesign Flag { get; init; } = FlagDesign.None;
    public TurretShape Turret { get; init; }
    public GunLayout BattleshipGuns { get; init; } = new(2, 0, 1, 3);
    public GunLayout CruiserGuns { get; init; } = new(2, 0, 1, 2);
    public GunLayout DestroyerGuns { get; init; } = new(1, 0, 1, 1);
    public int Funnels { get; init; } = 1;

    /// <summary>How far the top of a funnel stands behind its foot.</summary>
    public float FunnelRake { get; init; } = 0.03f;
    public MastKind Mast { get; init; }

    /// <summary>Beam, fullness of the bow and width of the stern compared with the usual hull.</summary>
    public float Breadth { get; init; } = 1;
    public float Fullness { get; init; } = 1.9f;
    public float Transom { get; init; } = 0.35f;
    public SubmarineCompanion Companion { get; init; }

    /// <summary>The paint of a hull's side, from 0 at the stern to 1 at the bow.</summary>
    public Rgba HullAt(float t) => Camouflage switch
    {
        Camouflage.DarkEnds when t is < 0.16f or > 0.84f => Dark,
        Camouflage.BowStripes when t > 0.84f => Accent,
        Camouflage.Dazzle when (int)(t * 7) % 2 == 1 => Accent,
        Camouflage.Patches when (int)((t * 8) + 1) % 3 == 1 => Deck,
        _ => Hull,
    };

    /// <summary>The deck's paint: planks that differ a little, under the fleet's pattern.</summary>
    public Rgba DeckAt(Vector2 place, int plank, HullLines lines)
    {
        var t = lines.Part(place.Y);
        var slant = t + (place.X / lines.Length * 0.9f);
        var color = Camouflage switch
        {
            Camouflage.DarkEnds when t is < 0.10f or > 0.88f => Dark,
            Camouflage.BowStripes when t > 0.80f => (int)(slant * 34) % 2 == 0 ? Rgba.Parse("#F1EFE6") : Accent,
            Camouflage.Dazzle when (int)((slant * 9) + 0.4f) % 3 == 1 => Rgba.Lerp(Deck, Accent, 0.75f),
            Camouflage.Patches when (int)((slant * 8) + (MathF.Sin(place.Y * 5) * 0.8f) + 2) % 3 == 1 => Rgba.Lerp(Deck, Accent, 0.7f),
            _ => Deck,
        };
        var shade = plank % 2 == 0 ? 0.045f : -0.045f;
        return color.Lit(1 + shade);
    }

    /// <summary>The coat that the ship wears over the fleet's own paint.</summary>
    public Coat? Coat { get; private init; }

    /// <summary>
    /// The same ship under a coat of paint: all that takes it is white and half clear, and stays clear by a part where a plan mixes it with
    /// another colour. Flags, glass, canvas and aircraft keep theirs.
    /// </summary>
    public NationalStyle In(Coat coat)
    {
        return this with
        {
            Coat = coat,
            Camouflage = Camouflage.None,
            Trim = coat.Trim,
            Hull = Bare(0.9f),
            Deck = Bare(1),
            Steel = Bare(0.98f),
            Roof = Bare(0.8f),
            Funnel = Bare(0.92f),
        };

        static Rgba Bare(float tone) => new(tone, tone, tone, 0.5f);
    }
}
