using System.Numerics;

namespace Brinewake.Engine.Desktop;

/// <summary>Gets ready what the world shows, while there is no device yet.</summary>
sealed class MeshForeseer(Meshes meshes) : WorldPainter
{
    public override void Mesh(Mesh mesh, Matrix4x4 world, Material material) => meshes.WeldAside(mesh);
    public override void Quads(ReadOnlySpan<WorldVertex> corners, Image? image, Blend blend) { }
    public override void End() { }
}
