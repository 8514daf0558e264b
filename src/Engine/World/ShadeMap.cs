using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// Shade worked out beforehand for what stands still: what the parts of a model throw on its body, as a texture to lay over it
/// from above, and what the whole model throws on the plane below it.
/// </summary>
public static class ShadeMap
{
    /// <summary>The texture lies over this extent of the body. The light's direction is the body's own.</summary>
    public static Bitmap Bake(int width, int height, Area extent, Mesh body, IEnumerable<(Mesh Mesh, Matrix4x4 Pose)> casters, Vector3 towardsLight)
    {
        var scale = width / extent.Width;
        var place = Matrix4x4.CreateTranslation(-extent.Center.X, -extent.Center.Y, 0) * Matrix4x4.CreateScale(1, height / extent.Height / scale, 1);
        using var surface = new HeightField(width, height, scale);
        surface.Add(body, place);
        using var all = new HeightField(width, height, scale);
        foreach (var (mesh, pose) in casters)
            all.Add(mesh, pose * place);
        var bitmap = Bitmap.Borrow(width, height);
        Parallel.For(0, height, row =>
        {
            for (var column = 0; column < width; column++)
            {
                var at = (row * width) + column;
                var light = surface[at] == HeightField.Nothing ? Vector3.One : Light(all, column, row, surface[at], towardsLight);
                var pixel = bitmap.Pixels.Slice(at * 4, 4);
                (pixel[0], pixel[1], pixel[2], pixel[3]) = ((byte)(light.X * 255), (byte)(light.Y * 255), (byte)(light.Z * 255), 255);
            }
        });
        return bitmap;
    }

    /// <summary>
    /// A soft white shape where models keep the light off the plane z = 0, over this extent of it. It is tinted when it is drawn.
    /// </summary>
    public static Bitmap Cast(int width, int height, Area extent, IEnumerable<(Mesh Mesh, Matrix4x4 Pose)> casters, Vector3 towardsLight)
    {
        const int softness = 2;
        var flat = Flatten(towardsLight);
        using var field = new HeightField(width, height, width / extent.Width);
        foreach (var (mesh, pose) in casters)
            field.Add(mesh, pose * flat * Matrix4x4.CreateTranslation(-extent.Center.X, -extent.Center.Y, 0));
        var bitmap = Bitmap.Borrow(width, height);
        for (var row = 0; row < height; row++)
        {
            for (var column = 0; column < width; column++)
            {
                var dark = 0;
                for (var y = Math.Max(0, row - softness); y <= Math.Min(height - 1, row + softness); y++)
                {
                    for (var x = Math.Max(0, column - softness); x <= Math.Min(width - 1, column + softness); x++)
                        dark += field[(y * width) + x] == HeightField.Nothing ? 0 : 1;
                }
                bitmap.Pixels.Slice(((row * width) + column) * 4, 4).Fill((byte)(dark * 255 / (((2 * softness) + 1) * ((2 * softness) + 1))));
            }
        }
        return bitmap;
    }

    /// <summary>The part of the plane z = 0 that models keep the light off.</summary>
    public static Area Reach(IEnumerable<(Mesh Mesh, Matrix4x4 Pose)> casters, Vector3 towardsLight)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (mesh, pose) in casters)
        {
            var thrown = pose * Flatten(towardsLight);
            foreach (var position in mesh.Positions)
            {
                var at = Vector3.Transform(position, thrown);
                (min, max) = (Vector2.Min(min, new Vector2(at.X, at.Y)), Vector2.Max(max, new Vector2(at.X, at.Y)));
            }
        }
        return new Area(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }

    static Matrix4x4 Flatten(Vector3 towardsLight) =>
        Matrix4x4.Identity with { M31 = -towardsLight.X / towardsLight.Z, M32 = -towardsLight.Y / towardsLight.Z };

    /// <summary>Shade is a little blue, since the sky still lights it.</summary>
    static Vector3 Light(HeightField casters, int column, int row, float depth, Vector3 towardsLight) =>
        (new Vector3(0.50f, 0.55f, 0.64f) + (new Vector3(0.50f, 0.45f, 0.36f) * casters.Sunlight(column, row, depth, towardsLight)))
        * casters.Openness(column, row, depth);
}
