using System.Numerics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Draws the world. The world is left-handed; only the projection knows.</summary>
sealed unsafe class ScenePainter(Textures textures, CameraTargets targets) : WorldPainter, IDisposable
{
    const int TriangleList = 4;
    const int QuadList = 7;
    const int CullCounterClockwise = 0;
    readonly Meshes meshes = new();
    readonly Shaders shaders = new();
    readonly Material shade = new() { IsUnlit = true, Blend = Blend.Alpha, ShowsBothSides = true };
    Matrix4x4 viewProjection;
    bool collects;

    public override void Begin(Camera camera)
    {
        base.Begin(camera);
        shaders.BeginView();
        var area = camera.PixelArea;
        // Pictures keep their upper row first, where the screen has its lowest.
        var isTurned = camera.Target is not null;
        if (camera.Target is { } target)
            area = area with { Y = target.PixelHeight - area.Top };
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
        if (camera.ClearColor is { } color)
        {
            Rlgl.ClearColor((byte)(color.R * color.A * 255), (byte)(color.G * color.A * 255), (byte)(color.B * color.A * 255), (byte)(color.A * 255));
            Rlgl.ClearScreenBuffers();
        }
        viewProjection = camera.View * (camera.IsOrthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(camera.OrthographicSize * 2 * camera.Aspect, camera.OrthographicSize * 2, camera.Near, camera.Far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(camera.FieldOfView * MathF.PI / 180, camera.Aspect, camera.Near, camera.Far));
        if (isTurned)
            viewProjection *= Matrix4x4.CreateScale(1, -1, 1);
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(viewProjection));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
        Rlgl.EnableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(isTurned ? 1 - CullCounterClockwise : CullCounterClockwise);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    public override void Mesh(Mesh mesh, Matrix4x4 world, Material material)
    {
        FinishShapes();
        Draw(mesh, world, material);
    }

    /// <summary>The meshes leave a mark in the opacity of the picture, which no second one deepens; then the ground takes the colour there.</summary>
    public override void Shadow(IReadOnlyList<(Mesh Mesh, Matrix4x4 Pose)> flattened, (Vector3 Center, Vector3 Right, Vector3 Up) ground, Rgba color)
    {
        const int zero = 0, one = 1, add = 0x8006, smaller = 0x8007, behind = 0x0304, exceptBehind = 0x0305;
        FinishShapes();
        shade.Color = Rgba.Black.WithAlpha(1 - color.A);
        Rlgl.SetBlendFactorsSeparate(zero, one, one, one, add, smaller);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        for (var i = 0; i < flattened.Count; i++)
            Draw(flattened[i].Mesh, flattened[i].Pose, shade);
        Rlgl.SetBlendFactorsSeparate(exceptBehind, behind, one, zero, add, add);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
        Quad(ground.Center, ground.Right, ground.Up, null, color.WithAlpha(1), Blend.Alpha);
        FinishShapes();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    void Draw(Mesh mesh, Matrix4x4 world, Material material)
    {
        var texture = TextureOf(material.Texture);
        if (texture == 0)
            return;
        shaders.Use(material, world, viewProjection);
        if (material.ShowsBothSides)
            Rlgl.DisableBackfaceCulling();
        if (material.Blend != Blend.Opaque)
            Rlgl.DisableDepthMask();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture);
        meshes.Draw(mesh);
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        if (material.ShowsBothSides)
            Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    public override void Triangles(ReadOnlySpan<WorldVertex> corners, Image? image, Blend blend)
    {
        var texture = TextureOf(image);
        if (texture == 0)
            return;
        FinishShapes();
        BeginShapes();
        // A new kind of shape begins without a texture, so that this order matters.
        Rlgl.Begin(TriangleList);
        Rlgl.SetTexture(texture);
        Add(corners, blend);
        FinishShapes();
    }

    /// <summary>They are collected until something else is drawn: a board has hundreds, and each drawing costs more than its pixels.</summary>
    public override void Quads(ReadOnlySpan<WorldVertex> corners, Image? image, Blend blend)
    {
        var texture = TextureOf(image);
        if (texture == 0)
            return;
        BeginShapes();
        Rlgl.SetTexture(texture);
        Rlgl.Begin(QuadList);
        Add(corners, blend);
    }

    void BeginShapes()
    {
        if (collects)
            return;
        collects = true;
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
    }

    void FinishShapes()
    {
        if (!collects)
            return;
        collects = false;
        Rlgl.SetTexture(0);
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    static void Add(ReadOnlySpan<WorldVertex> corners, Blend blend)
    {
        foreach (ref readonly var corner in corners)
        {
            var color = corner.Color;
            var alpha = Math.Clamp(color.A, 0, 1) * 255;
            // Light that is added covers nothing.
            Rlgl.Color4ub(Channel(color.R), Channel(color.G), Channel(color.B), blend == Blend.Additive ? (byte)0 : (byte)alpha);
            Rlgl.TexCoord2f(corner.Texture.X, corner.Texture.Y);
            Rlgl.Vertex3f(corner.Position.X, corner.Position.Y, corner.Position.Z);

            byte Channel(float value) => (byte)(Math.Clamp(value, 0, 1) * alpha);
        }
        Rlgl.End();
    }

    public override void End()
    {
        FinishShapes();
        Rlgl.DisableScissorTest();
        Rlgl.DisableDepthTest();
        Rlgl.SetCullFace(1 - CullCounterClockwise);
    }

    public void Sweep() => meshes.Sweep();

    public void Dispose()
    {
        meshes.Dispose();
        shaders.Dispose();
    }

    uint TextureOf(Image? image) => image switch
    {
        null => Rlgl.GetTextureIdDefault(),
        CameraImage camera => targets.Get(camera).Texture,
        _ => textures.Get(image, 1, alone: true).Texture,
    };
}
