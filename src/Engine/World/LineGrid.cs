using System.Numerics;
using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>A net of lines in the x-y plane of its object that point forces bend and that springs back.</summary>
public sealed class LineGrid : WorldVisual
{
    const float Stiffness = 60;

    /// <summary>How many pixels from its edge inwards a line is described by the picture below; beyond them it is solid.</summary>
    const float SoftPixels = 8;
    const float Fineness = 8;

    /// <summary>From nothing to solid within the first pixel.</summary>
    static readonly Image softEdge = new DrawnImage(SoftPixels * Fineness, 1, static canvas =>
    {
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(default, new SKPoint(Fineness, 0), [SKColors.Transparent, SKColors.White], SKShaderTileMode.Clamp),
        };
        canvas.DrawPaint(paint);
    });

    readonly int cells;
    readonly int detail;
    readonly Vector2[] offsets;
    readonly Vector2[] speeds;
    readonly WorldVertex[] corners;
    Matrix4x4 world;
    bool moves;

    /// <summary>A square of so many cells, each line bending at so many points for a cell.</summary>
    public LineGrid(int cells, int detail = 2)
    {
        (this.cells, this.detail) = (cells, detail);
        var side = Side;
        offsets = new Vector2[side * side];
        speeds = new Vector2[side * side];
        corners = new WorldVertex[8 * 2 * (cells + 1) * (side - 1)];
        Queue = 2600;
    }

    /// <summary>The part of their speed that the lines keep from one tick to the next.</summary>
    public float Damping { get; set; } = 0.65f;
    public float LineWidth { get; set; } = 0.03f;

    /// <summary>The width of the outer lines and of the middle one.</summary>
    public float ThickLineWidth { get; set; } = 0.05f;
    public Rgba Color { get; set; } = Rgba.White;
    public float CellSize { get; set; } = 1;

    int Side => (cells * detail) + 1;

    /// <summary>Pushes the lines away from a place of the object's frame.</summary>
    public void Push(Vector2 at, float strength, float radius)
    {
        var side = Side;
        for (var i = 0; i < offsets.Length; i++)
        {
            var from = PlaceOf(i % side, i / side) - at;
            var distance = from.Length();
            if (distance >= radius || distance < 1e-4f)
                continue;
            speeds[i] += from / distance * (strength * (1 - (distance / radius)));
        }
        moves = true;
    }

    public void Rest()
    {
        Array.Clear(offsets);
        Array.Clear(speeds);
        moves = false;
    }

    protected override void Tick()
    {
        if (!moves)
            return;
        var seconds = (float)FrameClock.TickLength.TotalSeconds;
        var strongest = 0f;
        for (var i = 0; i < offsets.Length; i++)
        {
            speeds[i] = (speeds[i] - (offsets[i] * (Stiffness * seconds))) * MathF.Pow(Damping, seconds * 10);
            offsets[i] += speeds[i] * seconds;
            strongest = Math.Max(strongest, speeds[i].LengthSquared() + offsets[i].LengthSquared());
        }
        if (strongest < 1e-7f)
            Rest();
    }

    protected internal override void Paint(WorldPainter painter)
    {
        world = Pose.World;
        var used = 0;
        for (var line = 0; line <= cells; line++)
        {
            var half = (line == 0 || line == cells || line * 2 == cells ? ThickLineWidth : LineWidth) / 2;
            AddLine(painter.Camera, line * detail, Side, half, ref used);
            AddLine(painter.Camera, line * detail * Side, 1, half, ref used);
        }
        painter.Quads(corners.AsSpan(0, used), softEdge, Blend.Alpha);
    }

    /// <summary>
    /// Draws through every point from the first on: from the middle to both sides, fading in the last pixel. Neighbouring pieces share
    /// their corners, so that no joint shows.
    /// </summary>
    void AddLine(Camera camera, int first, int step, float half, ref int used)
    {
        var last = Side - 1;
        var stride = moves ? 1 : last;
        var from = Across(0);
        for (var i = stride; i <= last; i += stride)
        {
            var to = Across(i);
            AddQuad(from.Left, from.Middle, to.Middle, to.Left, ref used);
            AddQuad(from.Middle, from.Right, to.Right, to.Middle, ref used);
            from = to;
        }

        (WorldVertex Left, WorldVertex Middle, WorldVertex Right) Across(int i)
        {
            var at = Bent(first + (i * step));
            var along = Bent(first + (Math.Min(i + 1, last) * step)) - Bent(first + (Math.Max(i - 1, 0) * step));
            along = along == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(along);
            // The ends reach as far as the outer lines are wide, so that the corners close.
            if (i == 0 || i == last)
                at += along * (i == 0 ? -half : half);
            var pixel = camera.PixelAt(Vector3.Transform(new Vector3(at, 0), world));
            var across = new Vector2(-along.Y, along.X) * (half + (pixel / 2));
            var solid = Math.Min((half / pixel) + 0.5f, SoftPixels) / SoftPixels;
            return (Corner(at + across, 0), Corner(at, solid), Corner(at - across, 0));
        }
    }

    void AddQuad(in WorldVertex a, in WorldVertex b, in WorldVertex c, in WorldVertex d, ref int used)
    {
        (corners[used], corners[used + 1], corners[used + 2], corners[used + 3]) = (a, b, c, d);
        used += 4;
    }

    Vector2 Bent(int index) => PlaceOf(index % Side, index / Side) + offsets[index];

    WorldVertex Corner(Vector2 at, float solid) => new(Vector3.Transform(new Vector3(at, 0), world), new Vector2(solid, 0.5f), Color);

    Vector2 PlaceOf(int x, int y) => (new Vector2(x, y) / detail - new Vector2(cells / 2f)) * CellSize;
}
