using System.Numerics;

namespace Brinewake.Engine;

/// <summary>A rectangle with its origin at the lower left.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(Right, Top);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + (Width / 2), Y + (Height / 2));

    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;
    public Area Grown(float by) => new(X - by, Y - by, Width + (2 * by), Height + (2 * by));

    public static Area Lerp(Area from, Area to, float way) => new(
        float.Lerp(from.X, to.X, way), float.Lerp(from.Y, to.Y, way),
        float.Lerp(from.Width, to.Width, way), float.Lerp(from.Height, to.Height, way));

    public Area Intersect(Area other)
    {
        var x = Math.Max(X, other.X);
        var y = Math.Max(Y, other.Y);
        return new Area(x, y, Math.Max(0, Math.Min(Right, other.Right) - x), Math.Max(0, Math.Min(Top, other.Top) - y));
    }
}
