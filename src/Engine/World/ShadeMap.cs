using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// The shade that the parts of a model throw on its body, as a texture to lay over it from above. Live light then only has to
/// colour the corners.
/// </summary>
public static class ShadeMap
{
    /// <summary>
    /// The middle of the texture lies over the body's origin moved by the center. The light's direction is the body's own.
    /// </summary>
    public static Bitmap Bake(int width, int height, float pixelsPerUnit, Vector2 center, Mesh body, IEnumerable<(Mesh Mesh, Matrix4x4 Pose)> casters, Vector3 towardsLight)
    {
        var place = Matrix4x4.CreateTranslation(-center.X, -center.Y, 0);
        var surface = new HeightField(width, height, pixelsPerUnit);
        surface.Add(body, place);
        var all = new HeightField(width, height, pixelsPerUnit);
        foreach (var (mesh, pose) in casters)
            all.Add(mesh, pose * place);
        var bitmap = new Bitmap(width, height);
        for (var row = 0; row < height; row++)
        {
            for (var column = 0; column < width; column++)
            {
                var at = (row * width) + column;
                var depth = surface[at];
                var sun = depth == HeightField.Nothing ? 1 : all.Sunlight(column, row, depth, towardsLight);
                var sky = depth == HeightField.Nothing ? 1 : all.Openness(column, row, depth);
                // Shade is a little blue, since the sky still lights it.
                var light = new Vector3(0.50f, 0.55f, 0.64f) + (new Vector3(0.50f, 0.45f, 0.36f) * sun);
                light *= sky * 255;
                var pixel = bitmap.Pixels.Slice(at * 4, 4);
                (pixel[0], pixel[1], pixel[2], pixel[3]) = ((byte)light.X, (byte)light.Y, (byte)light.Z, 255);
            }
        }
        return bitmap;
    }
}
