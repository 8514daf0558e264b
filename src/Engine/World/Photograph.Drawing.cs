using System.Numerics;

namespace Brinewake.Engine;

public sealed partial class Photograph
{
    /// <summary>How far the light of the seam reaches, in pixels.</summary>
    const int SeamReach = 4;

    /// <summary>From which bend on an edge is drawn: of depth, and as the cosine between two faces.</summary>
    const float DepthOfEdge = 0.05f;
    const float BendOfEdge = 0.86f;
    const float BodyOpacity = 0.55f;

    /// <summary>How wide a picture is whose lines are one pixel thick; those of larger ones are thicker.</summary>
    const int PixelsOfThinLine = 640;
    static readonly Vector3 line = new(0.66f, 0.93f, 1);
    static readonly Vector3 body = new(0.15f, 0.47f, 0.66f);
    static readonly Vector3 seamLight = new(0.65f, 0.92f, 0.98f);

    /// <summary>
    /// Bright lines on blue, of which a part is already the thing itself: it grows in a direction of the world, and its seam shines.
    /// </summary>
    /// <param name="built">How much of what one sees is done, from 0 to 1.</param>
    public Bitmap DevelopDrawing(Vector3 growth, float built)
    {
        var heights = MeasureAlong(growth);
        var level = LevelOf(heights, built);
        var bitmap = Bitmap.Borrow(width, height);
        Parallel.For(0, height, row =>
        {
            for (var column = 0; column < width; column++)
                Write(bitmap, column, row, DrawPixel(column, row, heights, level));
        });
        if (built is > 0 and < 1)
            LightSeam(bitmap, heights, level);
        Buffers<float>.Return(heights);
        return bitmap;
    }

    static void Write(Bitmap bitmap, int column, int row, Vector4 color)
    {
        var pixel = bitmap.Pixels.Slice(((row * bitmap.Width) + column) * 4, 4);
        color = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255;
        (pixel[0], pixel[1], pixel[2], pixel[3]) =
            ((byte)(color.X + 0.5f), (byte)(color.Y + 0.5f), (byte)(color.Z + 0.5f), (byte)(color.W + 0.5f));
    }

    /// <summary>With colours that are multiplied by their opacity, as all pictures have them.</summary>
    Vector4 DrawPixel(int column, int row, float[] heights, float level)
    {
        const int samples = Fineness * Fineness;
        var sum = Vector4.Zero;
        Light? falling = null;
        for (var i = 0; i < samples; i++)
        {
            int x = (column * Fineness) + (i % Fineness), y = (row * Fineness) + (i / Fineness);
            var at = (y * field.Columns) + x;
            if (field[at] == HeightField.Nothing)
                continue;
            if (heights[at] < level)
            {
                falling ??= LightAt(x, y);
                sum += new Vector4(Lit(at, falling.Value), 1);
                continue;
            }
            var shade = 0.5f + (0.95f * Math.Max(0, Vector3.Dot(NormalAt(at), towardsLight)));
            var edge = EdgeAt(x, y);
            sum += Vector4.Lerp(new Vector4(body * shade * BodyOpacity, BodyOpacity), new Vector4(line, 1), edge);
        }
        return sum / samples;
    }

    Vector3 NormalAt(int at) => (Unpack(normals[at]) * 2) - Vector3.One;

    float[] MeasureAlong(Vector3 growth)
    {
        Matrix4x4.Invert(view, out var back);
        var heights = Buffers<float>.Rent(field.Columns * field.Rows);
        Parallel.For(0, field.Rows, row =>
        {
            for (var column = 0; column < field.Columns; column++)
            {
                var at = (row * field.Columns) + column;
                if (field[at] != HeightField.Nothing)
                    heights[at] = Vector3.Dot(Vector3.Transform(field.PlaceAt(column, row), back), growth);
            }
        });
        return heights;
    }

    /// <summary>The height below which so much of the visible lies.</summary>
    float LevelOf(float[] heights, float built)
    {
        const int everyThird = 7;
        if (built is <= 0 or >= 1)
            return built <= 0 ? float.MinValue : float.MaxValue;
        var some = new List<float>();
        for (var i = 0; i < field.Columns * field.Rows; i += everyThird)
        {
            if (field[i] != HeightField.Nothing)
                some.Add(heights[i]);
        }
        some.Sort();
        return some.Count > 0 ? some[(int)(some.Count * built)] : 0;
    }

    /// <summary>How bright the line at a sample is: at the outline, where one part stands before another, and where faces meet.</summary>
    float EdgeAt(int column, int row)
    {
        var thickness = Fineness * Math.Max(1, width / PixelsOfThinLine);
        if (column < thickness || row < thickness || column >= field.Columns - thickness || row >= field.Rows - thickness)
            return 0;
        var at = (row * field.Columns) + column;
        var edge = 0f;
        foreach (var step in (ReadOnlySpan<int>)[thickness, thickness * field.Columns])
        {
            float before = field[at - step], after = field[at + step];
            if (before == HeightField.Nothing || after == HeightField.Nothing)
                return 1;
            // The nearer side keeps the line.
            if (before + after - (2 * field[at]) > DepthOfEdge)
                edge = 0.9f;
            else if (Math.Abs(after - field[at]) < DepthOfEdge
                && Vector3.Dot(Vector3.Normalize(NormalAt(at)), Vector3.Normalize(NormalAt(at + step))) < BendOfEdge)
                edge = Math.Max(edge, 0.62f);
        }
        return edge;
    }

    void LightSeam(Bitmap bitmap, float[] heights, float level)
    {
        var seam = new bool[width * height];
        Parallel.For(0, height - 1, row =>
        {
            for (var column = 0; column < width - 1; column++)
            {
                var at = (row * Fineness * field.Columns) + (column * Fineness);
                seam[(row * width) + column] = IsBetween(at, at + Fineness) || IsBetween(at, at + (Fineness * field.Columns));
            }
        });
        Parallel.For(SeamReach, height - SeamReach, row =>
        {
            for (var column = SeamReach; column < width - SeamReach; column++)
            {
                if (GlowAt(column, row) is var light and > 0.02f)
                    Brighten(bitmap.Pixels.Slice(((row * width) + column) * 4, 4), light);
            }
        });

        bool IsBetween(int one, int other) =>
            field[one] != HeightField.Nothing && field[other] != HeightField.Nothing && heights[one] < level != heights[other] < level &&
            Math.Abs(field[one] - field[other]) < DepthOfEdge;

        float GlowAt(int column, int row)
        {
            var nearest = float.MaxValue;
            for (var y = -SeamReach; y <= SeamReach; y++)
            {
                for (var x = -SeamReach; x <= SeamReach; x++)
                {
                    if (seam[((row + y) * width) + column + x])
                        nearest = Math.Min(nearest, (x * x) + (y * y));
                }
            }
            return MathF.Exp(-nearest / SeamReach);
        }

        static void Brighten(Span<byte> pixel, float light)
        {
            for (var i = 0; i < 3; i++)
                pixel[i] = (byte)Math.Min(255, pixel[i] + (light * seamLight[i] * 255));
            pixel[3] = (byte)Math.Min(255, pixel[3] + (light * 255));
        }
    }
}
