/*
 * Draws one camera's view at a time: Begin points the device at the camera's area and sets the
 * matrices, meshes and shapes may then follow in any mix, FinishSolids lays bands over the edges
 * of meshes noted on the way, and End draws what is left. Meshes are drawn at once with their own
 * shaders while shapes wait in Rlgl's batch, and drawsMeshes says which of the two is under way.
 * Two more fields mirror culling and depth writing, so that only changes reach the device.
 * FinishSolids uses the camera and matrix of its view, so it belongs before the next Begin.
 */
using System.Numerics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Draws the world. The world is left-handed; only the projection knows.</summary>
sealed unsafe class ScenePainter(Textures textures, CameraTargets targets, Meshes meshes) : WorldPainter, IDisposable
{
    const int QuadList = 7;
    const int CullCounterClockwise = 0;

    /// <summary>Tells the surface that a band is drawn, whose corners stand where they belong already.</summary>
    const float Speck = 1e-7f;
    readonly BandPainter bands = new();
    readonly Shaders shaders = new();
    /// <summary>
    /// Meshes drawn in this view whose edges still need a band; emptied once the bands are drawn.
    /// </summary>
    readonly List<(Mesh Mesh, Matrix4x4 World, Material Material)> solids = [];
    Matrix4x4 viewProjection;
    bool drawsMeshes;
    bool showsBothSides;
    bool writesDepth;

    /// <summary>Whether it draws on the screen, even what cameras show in a picture.</summary>
    public bool DrawsOnScreen { get; set; }

    public override void Begin(Camera camera)
    {
        base.Begin(camera);
        shaders.BeginView();
        var area = camera.PixelArea;
        // Pictures keep their upper row first, where the screen has its lowest.
        var isTurned = camera.Target is not null && !DrawsOnScreen;
        // Counts from the other end of the picture: with a Top of 30, a height of 100 and a
        // density of 2 the area starts at (100 - 30) * 2 = 140.
        if (isTurned && camera.Target is { } target)
            area = new Area(
                area.X * target.Density, (target.PixelHeight - area.Top) * target.Density, area.Width * target.Density, area.Height * target.Density);
        // Shapes still in the batch would otherwise be drawn with the new viewport and matrices.
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
        // Clearing obeys the scissor, so the rest of the target keeps what it shows.
        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
        if (camera.ClearColor is { } color)
        {
            // Blending expects colours already multiplied by their opacity: white at 0.5 clears to
            // 127 in all four channels.
            Rlgl.ClearColor((byte)(color.R * color.A * 255), (byte)(color.G * color.A * 255), (byte)(color.B * color.A * 255), (byte)(color.A * 255));
            Rlgl.ClearScreenBuffers();
        }
        // OrthographicSize is half the height: a size of 5 with an aspect of 2 shows 20 by 10.
        viewProjection = camera.View * (camera.IsOrthographic
            ? Matrix4x4.CreateOrthographicLeftHanded(
                camera.OrthographicSize * 2 * camera.Aspect, camera.OrthographicSize * 2, camera.Near, camera.Far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(camera.FieldOfView * MathF.PI / 180, camera.Aspect, camera.Near, camera.Far));
        if (isTurned)
            viewProjection *= Matrix4x4.CreateScale(1, -1, 1);
        // System.Numerics multiplies row vectors and raylib column vectors, hence the transposing.
        // The view is already in this matrix, so the model view stays the identity and shapes are
        // given in world space.
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(viewProjection));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
        Rlgl.EnableDepthTest();
        Rlgl.EnableBackfaceCulling();
        (showsBothSides, writesDepth) = (false, true);
        // Mirroring the picture reverses the winding of each triangle, so the other side must be
        // culled.
        Rlgl.SetCullFace(isTurned ? 1 - CullCounterClockwise : CullCounterClockwise);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
    }

    /// <summary>Draws a speck with each of these shaders: a driver only finishes one when something is drawn with it.</summary>
    public void Rehearse(IEnumerable<ShaderSource> sources)
    {
        // All three corners lie on one point, so the draw call is made but covers no pixel.
        var speck = new Mesh(new Vector3[3], new Vector3[3], new Rgba[3], [0, 1, 2], new Vector2[3]);
        Rlgl.EnableDepthTest();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        EnterMeshes();
        Rlgl.EnableTexture(Rlgl.GetTextureIdDefault());
        foreach (var source in sources)
        {
            shaders.Rehearse(source);
            meshes.Draw(speck);
        }
        End();
    }

    public override void Mesh(Mesh mesh, Matrix4x4 world, Material material)
    {
        var toScreen = world * viewProjection;
        var isSolid = material is { Blend: Blend.Opaque, ShowsBothSides: false, Shader: null };
        var isSmoothed = isSolid && IsSeenFromAbove(world);
        if (IsOutside(mesh, toScreen))
        {
            // A mesh out of the picture is not drawn, but may go to the graphics card now, within
            // the frame's budget.
            meshes.Foresee(mesh, isSmoothed);
            return;
        }
        var texture = TextureOf(material.Texture);
        if (texture == 0)
            return;
        EnterMeshes();
        // The first case needs an orthographic camera and the second forbids one, so one view
        // gathers for one kind of band only.
        if (isSmoothed || (isSolid && SmoothsOutlines))
            solids.Add((mesh, world, material));
        shaders.Use(material, world, toScreen);
        SetSurface(material.ShowsBothSides, writesDepth: material.Blend == Blend.Opaque);
        Rlgl.EnableTexture(texture);
        meshes.Draw(mesh);
    }

    /// <summary>Shapes are gathered until something else is drawn: a board has hundreds, and each drawing costs more than its pixels.</summary>
    public override void Quads(ReadOnlySpan<WorldVertex> corners, Image? image, Blend blend)
    {
        if (!TryBeginShapes(image, out var place))
            return;
        foreach (ref readonly var corner in corners)
            Corner(corner, place, blend);
        Rlgl.End();
    }

    /// <summary>Smooths the edges of what a board camera has seen, and without a graphics card those of all others.</summary>
    public override void FinishSolids()
    {
        // This empties the list, so the loop below then has nothing to do.
        if (SmoothsOutlines)
            DrawOutlines();
        // Only orthographic views get this far with meshes in the list, and there a pixel covers
        // the same at any point.
        var pixel = solids.Count == 0 ? 0 : Camera.PixelAt(default);
        foreach (var (mesh, world, material) in solids)
        {
            // Without patience the edges stay unsmoothed until a worker has finished the band.
            if (!meshes.HasFringe(mesh, waits: textures.IsPatient))
                continue;
            EnterMeshes();
            SetSurface(showsBothSides: true, writesDepth: false);
            // The width is in the mesh's own space, with the scale read from its x axis: a pixel
            // of 0.1 on a mesh scaled by 2 gives 0.05.
            shaders.Use(material, world, world * viewProjection, pixel / new Vector3(world.M11, world.M12, world.M13).Length());
            Rlgl.EnableTexture(TextureOf(material.Texture));
            meshes.DrawFringe(mesh);
        }
        solids.Clear();
    }

    /// <summary>A graphics card smooths the screen itself.</summary>
    bool SmoothsOutlines =>
        !Camera.IsOrthographic && Host.Current.World.SparesTriangles && (DrawsOnScreen || Camera.Target is not { Density: > 1 });

    void DrawOutlines()
    {
        foreach (var (mesh, world, material) in solids)
        {
            // A mesh flattened to no thickness has no inverse, so there is no eye in its space and
            // it gets no band.
            if (Eye.Of(Camera, world) is not { } eye)
                continue;
            EnterMeshes();
            SetSurface(showsBothSides: true, writesDepth: false);
            shaders.Use(material, world, world * viewProjection, Speck);
            Rlgl.EnableTexture(TextureOf(material.Texture));
            bands.Draw(mesh, eye, textures.IsPatient);
        }
        solids.Clear();
    }

    public override void End()
    {
        LeaveMeshes();
        // The last shapes must be drawn before the depth test and scissor go.
        Rlgl.DrawRenderBatchActive();
        // Begin relies on this: with depth writing off, its clearing would leave the old depths.
        Rlgl.EnableDepthMask();
        Rlgl.DisableScissorTest();
        Rlgl.DisableDepthTest();
        Rlgl.SetCullFace(1 - CullCounterClockwise);
    }

    /// <summary>
    /// On true a list of quads is open and the caller must close it with Rlgl.End; on false nothing
    /// has been touched.
    /// </summary>
    bool TryBeginShapes(Image? image, out TexturePart place)
    {
        place = image switch
        {
            null => textures.White,
            CameraImage camera => new TexturePart(targets.Show(camera), 0, 0, 1, 1),
            _ => textures.Get(image, 1),
        };
        if (place.Texture == 0)
            return false;
        LeaveMeshes();
        SetSurface(showsBothSides: true, writesDepth: false);
        Rlgl.SetTexture(place.Texture);
        Rlgl.Begin(QuadList);
        return true;
    }

    void EnterMeshes()
    {
        if (drawsMeshes)
            return;
        // Shapes gathered earlier must be drawn before the mesh, or their order would change.
        Rlgl.DrawRenderBatchActive();
        Rlgl.ActiveTextureSlot(0);
        drawsMeshes = true;
    }

    void LeaveMeshes()
    {
        if (!drawsMeshes)
            return;
        drawsMeshes = false;
        Rlgl.DisableTexture();
        shaders.Rest();
    }

    /// <summary>
    /// Call it after EnterMeshes or LeaveMeshes, since drawsMeshes decides whether the batch is
    /// drawn first.
    /// </summary>
    void SetSurface(bool showsBothSides, bool writesDepth)
    {
        if (this.showsBothSides == showsBothSides && this.writesDepth == writesDepth)
            return;
        // What was gathered belongs to the old state; meshes are never gathered.
        if (!drawsMeshes)
            Rlgl.DrawRenderBatchActive();
        (this.showsBothSides, this.writesDepth) = (showsBothSides, writesDepth);
        if (showsBothSides)
            Rlgl.DisableBackfaceCulling();
        else
            Rlgl.EnableBackfaceCulling();
        if (writesDepth)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
    }

    bool IsSeenFromAbove(Matrix4x4 world)
    {
        const float almostStraight = 0.97f;
        // The third row is where the mesh's z axis points in the world, the direction along which
        // Fringe finds its outline. 0.97 allows a tilt of about 14 degrees.
        var depth = Vector3.Normalize(new Vector3(world.M31, world.M32, world.M33));
        return Camera.IsOrthographic && Vector3.Dot(depth, Camera.Pose.Forward) > almostStraight;
    }

    /// <summary>Whether the whole box around a mesh lies beyond one and the same edge of the picture.</summary>
    static bool IsOutside(Mesh mesh, Matrix4x4 toScreen)
    {
        const int left = 1, right = 2, below = 4, above = 8;
        var beyond = left | right | below | above;
        for (var corner = 0; corner < 8 && beyond != 0; corner++)
        {
            var at = Vector4.Transform(mesh.Corner(corner), toScreen);
            // Each corner strikes out the edges it is not beyond: left and above (9), then left
            // alone (1), leaves 1. Comparing with W spares a division. A box that passes may still
            // be out of sight, which only costs a drawing.
            beyond &= (at.X < -at.W ? left : 0) | (at.X > at.W ? right : 0) | (at.Y < -at.W ? below : 0) | (at.Y > at.W ? above : 0);
        }
        return beyond != 0;
    }

    static void Corner(in WorldVertex corner, TexturePart place, Blend blend)
    {
        CornerColor.Set(corner.Color, 1, blend == Blend.Additive);
        Rlgl.TexCoord2f(place.X + (corner.Texture.X * place.Width), place.Y + (corner.Texture.Y * place.Height));
        // Rlgl stores the current colour and texture coordinate with the vertex, so this call
        // comes last.
        Rlgl.Vertex3f(corner.Position.X, corner.Position.Y, corner.Position.Z);
    }

    /// <summary>
    /// Textures, targets and meshes were handed in and are disposed of by the Renderer.
    /// </summary>
    public void Dispose()
    {
        bands.Dispose();
        shaders.Dispose();
    }

    /// <summary>
    /// Only the texture is passed on, without a place in it, so a mesh's coordinates span the whole
    /// of it.
    /// </summary>
    uint TextureOf(Image? image) => image switch
    {
        null => Rlgl.GetTextureIdDefault(),
        CameraImage camera => targets.Show(camera),
        _ => textures.Get(image, 1, alone: true).Texture,
    };
}
