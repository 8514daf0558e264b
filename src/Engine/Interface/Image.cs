using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// A picture as data. Its size is in units of the canvas; the device asks for pixels when it first shows it,
/// and again when it shows at another scale and the picture can do better than be stretched.
/// </summary>
public abstract class Image
{
    protected Image(float width, float height) => (Width, Height) = (width, height);

    public float Width { get; protected set; }
    public float Height { get; protected set; }

    /// <summary>Left, lower, right and upper edges that keep their size when the picture is sliced.</summary>
    public Vector4 Borders { get; init; }

    /// <summary>Whether there is nothing between the borders, so that a frame around a whole screen costs only its edges.</summary>
    public bool IsHollow { get; init; }

    /// <summary>Whether the picture goes on beyond its edges, for surfaces that are tiled with it.</summary>
    public bool Repeats { get; init; }

    /// <summary>
    /// Whether it has a pixel for each one of the screen. Then the nearest will do where no graphics card mixes four of them for nothing.
    /// </summary>
    public bool IsDense { get; init; }

    /// <summary>Whether the picture gains from being drawn anew at another scale.</summary>
    public virtual bool IsScalable => false;

    /// <summary>Whether the pixels take long to make. They are then made aside, and the picture shows some frames later.</summary>
    public bool IsSlow { get; init; }

    /// <summary>Whether the device is to keep the pixels for as long as somebody holds the picture, since nobody else does.</summary>
    public virtual bool IsHandedOver => false;

    /// <summary>Counts the changes of the pixels, so that a device knows when to fetch them again.</summary>
    public int Version { get; protected set; }

    /// <summary>The pixels for this many pixels a unit. May be called on a worker thread.</summary>
    public abstract Bitmap Render(float scale);

    /// <summary>The same on a worker.</summary>
    public virtual Task<Bitmap> RenderAside(float scale) => Task.Run(() => Render(scale));
}
