using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// Draws meshes into a picture without any device, so that it works on worker threads and comes out the same on every machine.
/// Parts shade each other and throw their shadow on what lies behind them.
/// </summary>
public sealed class Photograph
{
    /// <summary>Samples along each side of a pixel, for smooth edges.</summary>
    const int Fineness = 2;
    static readonly Vector3 towardsLight = Vector3.Normalize(new Vector3(-0.55f, 0.62f, -0.85f));
    static readonly Vector3 sunColor = new(0.90f, 0.84f, 0.74f);
    static readonly Vector3 skyColor = new(0.50f, 0.58f, 0.70f);

    readonly int width;
    readonly int height;
    readonly Matrix4x4 view;
    readonly HeightField field;
    readonly Vector3[] normals;
    readonly Vector3[] colors;

    /// <summary>
    /// The view turns the world towards the viewer, who looks along z at the middle of the picture. A distance above zero gives perspective.
    /// </summary>
    public Photograph(int width, int height, float pixelsPerUnit, Matrix4x4 view, float distance = 0)
    {
        (this.width, this.height, this.view) = (width, height, view);
        field = new HeightField(width * Fineness, height * Fineness, pixelsPerUnit * Fineness, distance);
        normals = new Vector3[field.Columns * field.Rows];
        colors = new Vector3[field.Columns * field.Rows];
    }

    public void Add(Mesh mesh, Matrix4x4 pose)
    {
        var placed = pose * view;
        var points = Array.ConvertAll(mesh.Positions, position => field.Project(Vector3.Transform(position, placed)));
        var turned = Array.ConvertAll(mesh.Normals, normal => Vector3.TransformNormal(normal, placed));
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            int a = mesh.Indices[i], b = mesh.Indices[i + 1], c = mesh.Indices[i + 2];
            field.Fill(points[a], points[b], points[c], (at, u, v, w) =>
            {
                normals[at] = (turned[a] * u) + (turned[b] * v) + (turned[c] * w);
                colors[at] = (Tone(mesh.Colors[a]) * u) + (Tone(mesh.Colors[b]) * v) + (Tone(mesh.Colors[c]) * w);
            });
        }
    }

    /// <summary>The picture in one plain colour, as a silhouette.</summary>
    public Bitmap DevelopSilhouette(Rgba color) => Develop((_, _) => Tone(color));

    public Bitmap Develop() => Develop(Lit);

    static Vector3 Tone(Rgba color) => new(color.R, color.G, color.B);

    Bitmap Develop(Func<int, int, Vector3> shade)
    {
        const int samples = Fineness * Fineness;
        var bitmap = new Bitmap(width, height);
        var pixels = bitmap.Pixels;
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var sum = Vector3.Zero;
                var covered = 0;
                for (var i = 0; i < samples; i++)
                {
                    int column = (x * Fineness) + (i % Fineness), row = (y * Fineness) + (i / Fineness);
                    if (field[(row * field.Columns) + column] == HeightField.Nothing)
                        continue;
                    covered++;
                    sum += shade(column, row);
                }
                if (covered == 0)
                    continue;
                var at = ((y * width) + x) * 4;
                sum = Vector3.Clamp(sum / samples, Vector3.Zero, Vector3.One) * 255;
                (pixels[at], pixels[at + 1], pixels[at + 2]) = ((byte)(sum.X + 0.5f), (byte)(sum.Y + 0.5f), (byte)(sum.Z + 0.5f));
                pixels[at + 3] = (byte)(covered * 255 / samples);
            }
        }
        return bitmap;
    }

    Vector3 Lit(int column, int row)
    {
        var at = (row * field.Columns) + column;
        var depth = field[at];
        var normal = Vector3.Normalize(normals[at]);
        var sun = Math.Max(0, Vector3.Dot(normal, towardsLight));
        if (sun > 0)
            sun *= 0.22f + (0.78f * field.Sunlight(column, row, depth, towardsLight));
        var sky = (0.62f - (0.38f * normal.Z)) * field.Openness(column, row, depth);
        return Soften(colors[at] * ((skyColor * sky) + (sunColor * sun)));
    }

    /// <summary>Keeps the brightest places below white, so that light steel still shows its shape.</summary>
    static Vector3 Soften(Vector3 color)
    {
        return new Vector3(Channel(color.X), Channel(color.Y), Channel(color.Z));

        static float Channel(float value) => value < 0.6f ? value : 1 - (0.16f / (value - 0.2f));
    }
}
