using System.Numerics;

namespace Brinewake.Engine.Desktop;

/// <summary>Who looks at a mesh, in the mesh's own space.</summary>
/// <param name="Ahead">Multiplied with the way to a point, it says how far ahead of him that lies in the world.</param>
/// <param name="Pixel">What a pixel covers at a distance of 1.</param>
readonly record struct Eye(Vector3 Place, Vector3 Ahead, float Pixel)
{
    /// <summary>None for a mesh that is flat.</summary>
    public static Eye? Of(Camera camera, Matrix4x4 mesh)
    {
        if (!Matrix4x4.Invert(mesh, out var toMesh))
            return null;
        var (place, forward) = (camera.Pose.WorldPosition, camera.Pose.Forward);
        return new(
            Vector3.Transform(place, toMesh), Vector3.TransformNormal(forward, Matrix4x4.Transpose(mesh)),
            camera.PixelAt(place + forward) / new Vector3(mesh.M11, mesh.M12, mesh.M13).Length());
    }

    public float PixelAt(Vector3 point) => Pixel * Vector3.Dot(point - Place, Ahead);
}
