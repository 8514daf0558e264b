using System.Numerics;

namespace Brinewake.Engine;

/// <summary>A net of lines in the x-y plane of its object that point forces bend and that springs back.</summary>
public sealed class LineGrid : WorldVisual
{
    const float Stiffness = 60;
    readonly int cells;
    readonly int detail;
    readonly Vector2[] offsets;
    readonly Vector2[] speeds;
    readonly WorldVertex[] corners;
    bool moves;

    /// <summary>A square of so many cells, each line bending at so many points for a cell.</summary>
    public LineGrid(int cells, int detail = 2)
    {
        (this.cells, this.detail) = (cells, detail);
        var side = Side;
        offsets = new Vector2[side * side];
        speeds = new Vector2[side * side];
        corners = new WorldVertex[6 * 2 * (cells + 1) * (side - 1)];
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
        var world = Pose.World;
        var used = 0;
        for (var line = 0; line <= cells; line++)
        {
            var half = (line == 0 || line == cells || line * 2 == cells ? ThickLineWidth : LineWidth) / 2;
            for (var part = 0; part < Side - 1; part++)
            {
                // Only the ends of a line are longer: parts that cover each other would show as dots.
                var (before, after) = (part == 0 ? half : 0, part == Side - 2 ? half : 0);
                Add(At(line * detail, part), At(line * detail, part + 1), half, before, after);
                Add(At(part, line * detail), At(part + 1, line * detail), half, before, after);
            }
        }
        painter.Triangles(corners.AsSpan(0, used), null, Blend.Alpha);

        Vector2 At(int x, int y) => PlaceOf(x, y) + offsets[(y * Side) + x];

        void Add(Vector2 from, Vector2 to, float half, float before, float after)
        {
            var along = Vector2.Normalize(to - from);
            var across = new Vector2(-along.Y, along.X) * half;
            (from, to) = (from - (along * before), to + (along * after));
            var a = Corner(from - across);
            var c = Corner(to + across);
            corners[used++] = a;
            corners[used++] = Corner(from + across);
            corners[used++] = c;
            corners[used++] = a;
            corners[used++] = c;
            corners[used++] = Corner(to - across);
        }

        WorldVertex Corner(Vector2 at) => new(Vector3.Transform(new Vector3(at, 0), world), default, Color);
    }

    Vector2 PlaceOf(int x, int y) => (new Vector2(x, y) / detail - new Vector2(cells / 2f)) * CellSize;
}
