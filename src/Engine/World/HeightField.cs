using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// How far meshes reach towards a viewer who looks along z at the middle of a sheet. It tells what hides the light from a place.
/// It needs no device, works on worker threads and gives the same everywhere.
/// </summary>
sealed class HeightField(int columns, int rows, float scale, float distance = 0) : IDisposable
{
    public const float Nothing = float.MaxValue;
    readonly float[] depths = Empty(columns * rows);

    /// <summary>Receives each visible sample of a triangle: its place in the sheet and the weights of the three corners.</summary>
    public delegate void Plot(int at, float a, float b, float c);

    public int Columns => columns;
    public int Rows => rows;
    public float this[int at] => depths[at];

    /// <summary>A projection that keeps planes plane, so that depth may be interpolated on the sheet.</summary>
    public Vector3 Project(Vector3 seen)
    {
        var near = distance > 0 ? distance / (distance + seen.Z) : 1;
        return new Vector3((columns / 2f) + (seen.X * near * scale), (rows / 2f) - (seen.Y * near * scale), seen.Z * near);
    }

    /// <summary>The place before the viewer that shows at a sample; the way back from <see cref="Project"/>.</summary>
    public Vector3 PlaceAt(int column, int row)
    {
        var depth = depths[(row * columns) + column];
        var near = distance > 0 ? (distance - depth) / distance : 1;
        return new Vector3((column + 0.5f - (columns / 2f)) / near / scale, ((rows / 2f) - row - 0.5f) / near / scale, depth / near);
    }

    public void Add(Mesh mesh, Matrix4x4 pose)
    {
        var points = Array.ConvertAll(mesh.Positions, position => Project(Vector3.Transform(position, pose)));
        for (var i = 0; i < mesh.Indices.Length; i += 3)
            Fill(points[mesh.Indices[i]], points[mesh.Indices[i + 1]], points[mesh.Indices[i + 2]], null);
    }

    public void Fill(Vector3 a, Vector3 b, Vector3 c, Plot? plot)
    {
        // Front faces run clockwise, which is a positive area where rows grow downwards.
        var area = ((b.X - a.X) * (c.Y - a.Y)) - ((c.X - a.X) * (b.Y - a.Y));
        if (area <= 1e-6f)
            return;
        var top = Math.Max(0, (int)MathF.Floor(Math.Min(a.Y, Math.Min(b.Y, c.Y))));
        var bottom = Math.Min(rows - 1, (int)MathF.Ceiling(Math.Max(a.Y, Math.Max(b.Y, c.Y))));
        var left = Math.Max(0, (int)MathF.Floor(Math.Min(a.X, Math.Min(b.X, c.X))));
        var right = Math.Min(columns - 1, (int)MathF.Ceiling(Math.Max(a.X, Math.Max(b.X, c.X))));
        float stepU = (b.Y - c.Y) / area, stepV = (c.Y - a.Y) / area;
        for (var row = top; row <= bottom; row++)
        {
            float x = left + 0.5f, y = row + 0.5f;
            var u = (((b.X - x) * (c.Y - y)) - ((c.X - x) * (b.Y - y))) / area;
            var v = (((c.X - x) * (a.Y - y)) - ((a.X - x) * (c.Y - y))) / area;
            for (var column = left; column <= right; column++, u += stepU, v += stepV)
            {
                var w = 1 - u - v;
                if (u < 0 || v < 0 || w < 0)
                    continue;
                var depth = (a.Z * u) + (b.Z * v) + (c.Z * w);
                var at = (row * columns) + column;
                if (depth >= depths[at])
                    continue;
                depths[at] = depth;
                plot?.Invoke(at, u, v, w);
            }
        }
    }

    /// <summary>How much of the light from a direction reaches a place: walks towards it and looks for something higher on the way.</summary>
    public float Sunlight(int column, int row, float depth, Vector3 towardsLight)
    {
        const int steps = 22;
        const float reach = 0.6f;
        var light = 1f;
        for (var step = 1; step <= steps && light > 0; step++)
        {
            var way = reach * step / steps;
            var x = column + (int)MathF.Round(towardsLight.X * way * scale);
            var y = row - (int)MathF.Round(towardsLight.Y * way * scale);
            if (x < 0 || y < 0 || x >= columns || y >= rows)
                break;
            var above = depth + (towardsLight.Z * way) - depths[(y * columns) + x];
            if (above > 0.012f)
                light = Math.Min(light, 1 - Math.Min(1, above / 0.05f));
        }
        return light;
    }

    /// <summary>How much of the sky a place sees: corners and the feet of walls are darker.</summary>
    public float Openness(int column, int row, float depth)
    {
        var hidden = 0f;
        for (var i = 0; i < ring.Length; i++)
        {
            var way = i % 2 == 0 ? 0.045f : 0.11f;
            var x = column + (int)MathF.Round(ring[i].X * way * scale);
            var y = row + (int)MathF.Round(ring[i].Y * way * scale);
            if (x < 0 || y < 0 || x >= columns || y >= rows)
                continue;
            hidden += Math.Clamp((depth - depths[(y * columns) + x]) / way, 0, 1);
        }
        return 1 - (hidden / ring.Length * 0.75f);
    }

    static readonly Vector2[] ring =
    [
        new(1, 0), new(0.87f, 0.5f), new(0.5f, 0.87f), new(0, 1), new(-0.5f, 0.87f), new(-0.87f, 0.5f),
        new(-1, 0), new(-0.87f, -0.5f), new(-0.5f, -0.87f), new(0, -1), new(0.5f, -0.87f), new(0.87f, -0.5f),
    ];

    public void Dispose() => Buffers<float>.Return(depths);

    static float[] Empty(int length)
    {
        var sheet = Buffers<float>.Rent(length);
        sheet.AsSpan(0, length).Fill(Nothing);
        return sheet;
    }
}
