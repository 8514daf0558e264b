using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>How small lights drift: where from and to, from 0 to 1 of the area, how far they sway, how long it takes, and how they look.</summary>
sealed record Drift(int Count, float From, float To, float Sway, float Seconds, float Size, Rgba Color, Rgba LastColor)
{
    public static readonly Drift Spray = new(14, -0.05f, 0.62f, 0.05f, 4, 0.075f, Rgba.White, Rgba.Parse("#8FDFF2"));
    public static readonly Drift Snow = new(16, 1.05f, -0.05f, 0.06f, 9, 0.07f, Rgba.White, Rgba.White);
    public static readonly Drift Sparks = new(13, -0.05f, 1, 0.08f, 5, 0.06f, Rgba.Parse("#FFD27A"), Rgba.Parse("#FF5A1E"));

    /// <summary>What is thrown up falls back.</summary>
    public float HeightAt(float way) => ReferenceEquals(this, Spray) ? From + ((To - From) * 4 * way * (1 - way)) : From + ((To - From) * way);

    public float ShiftAt(float way, float lot) => MathF.Sin((way + lot) * MathF.Tau) * Sway;
    public Rgba ColorAt(float way) => Rgba.Lerp(Color, LastColor, way).WithAlpha(Math.Min(1, 4 * Math.Min(way, 1 - way)));
    public Vector2 SizeOf(float lot, Area area) => new(area.Height * Size * (0.7f + lot));
}
