using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Draws the running host's world and canvases, on the window or into a bitmap. Needs an open window; one thread only.</summary>
public sealed unsafe class Renderer : IDisposable
{
    const int FramesBetweenSweeps = 60;
    readonly Thread thread = Thread.CurrentThread;
    readonly Textures textures = new();
    readonly CameraTargets targets;
    readonly Meshes meshes = new();
    readonly ScenePainter scene;
    readonly MeshForeseer foreseer;
    readonly CanvasPainter canvases;
    RenderTexture2D sheet;
    int frame;
    bool hasForeseen;
    Curtain? lastFront;

    /// <summary>The run may live on another thread than the window: then <paramref name="onThread"/> runs an order on the window's.</summary>
    public Renderer(Func<Func<Bitmap>, Bitmap>? onThread = null)
    {
        targets = new CameraTargets(order => onThread is null || Thread.CurrentThread == thread ? order() : onThread(order));
        scene = new ScenePainter(textures, targets, meshes);
        foreseer = new MeshForeseer(meshes);
        canvases = new CanvasPainter(textures, targets);
    }

    /// <summary>Draws one frame on the window.</summary>
    public void Draw(int width, int height)
    {
        var front = Curtain.Front;
        DrawCameraImages(front);
        DrawScreen(width, height, front);
    }

    /// <summary>Makes the window's device ready for what it will be asked first. The run may live on another thread meanwhile.</summary>
    public void Rehearse(IEnumerable<ShaderSource> shaders)
    {
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        scene.Rehearse([StandardSurface.Source, .. shaders]);
        var canvas = new CanvasPainter(textures, targets);
        canvas.Begin(1, 1);
        canvas.Quad(null, default, default, Rgba.White);
        canvas.End();
    }

    /// <summary>Does what the next frame needs and what can be done without a window.</summary>
    public void Foresee()
    {
        if (!Canvas.TakeNews())
            return;
        Host.Current.World.PaintAll(foreseer);
        canvases.Foresee();
        hasForeseen = true;
    }

    void DrawScreen(int width, int height, Curtain? front)
    {
        var host = Host.Current;
        textures.BeginFrame();
        meshes.BeginFrame();
        // Behind a curtain, too: what appears when it opens must not have to be made first.
        if (Canvas.TakeNews() || hasForeseen || (front is not null && frame % FramesBetweenSweeps == 0))
            canvases.Prepare();
        hasForeseen = false;
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        scene.DrawsOnScreen = true;
        if (front is null || front.View is not null)
            host.World.PaintAll(scene, front?.View);
        scene.DrawsOnScreen = false;
        canvases.Begin(width, height);
        Canvas.PaintAll(canvases, front);
        canvases.End();
        textures.EndFrame();
    }

    /// <summary>Draws what cameras and canvases show in pictures, before anybody shows those.</summary>
    void DrawCameraImages(Curtain? front)
    {
        Sweep();
        targets.BeginFrame();
        var isNew = front != lastFront;
        lastFront = front;
        var cameras = Host.Current.World.Cameras;
        for (var i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            if (camera.Target is { } target && target != front?.View && IsWanted(target))
                DrawInto(target, camera);
        }
        for (var i = 0; i < Canvas.All.Count; i++)
        {
            if (Canvas.All[i] is not { IsRunning: true, Target: { } target } canvas || !IsWanted(target))
                continue;
            canvases.DrawInto(target, canvas);
            target.MarkDrawn();
        }
        if (front is null && Host.Current.World.NextPhotographer() is { } photographer)
            DrawInto(photographer.Target!, photographer);

        // What a curtain hid in the last frame it hides in this one.
        bool IsWanted(CameraImage target) =>
            target.IsStale || (target.IsLive && (front is null || isNew || textures.IsPatient || targets.WasShown(target)));
    }

    /// <summary>Gives back what belonged to pictures and meshes that nobody holds any more.</summary>
    void Sweep()
    {
        if (++frame % FramesBetweenSweeps != 0)
            return;
        targets.Sweep();
        meshes.Sweep();
    }

    void DrawInto(CameraImage target, Camera camera)
    {
        Raylib.BeginTextureMode(targets.Get(target).Sheet);
        Host.Current.World.Paint(camera, scene);
        Raylib.EndTextureMode();
        target.MarkDrawn();
    }

    /// <summary>Draws a frame of this size into a bitmap, right side up, with everything that is still being made.</summary>
    public Bitmap DrawToBitmap(int width, int height)
    {
        if (sheet.Texture.Width != width || sheet.Texture.Height != height)
        {
            if (sheet.Id != 0)
                Raylib.UnloadRenderTexture(sheet);
            sheet = Raylib.LoadRenderTexture(width, height);
        }
        textures.IsPatient = true;
        var front = Curtain.Front;
        DrawCameraImages(front);
        Raylib.BeginTextureMode(sheet);
        DrawScreen(width, height, front);
        var bitmap = ReadScreen(width, height);
        Raylib.EndTextureMode();
        textures.IsPatient = false;
        return bitmap;
    }

    /// <summary>Reads what was drawn on the current target, right side up.</summary>
    public static Bitmap ReadScreen(int width, int height)
    {
        var pixels = Rlgl.ReadScreenPixels(width, height);
        var bitmap = new Bitmap(width, height);
        new ReadOnlySpan<byte>(pixels, bitmap.Pixels.Length).CopyTo(bitmap.Pixels);
        Raylib.MemFree(pixels);
        return bitmap;
    }

    public void Dispose()
    {
        if (sheet.Id != 0)
            Raylib.UnloadRenderTexture(sheet);
        scene.Dispose();
        meshes.Dispose();
        targets.Dispose();
        textures.Dispose();
    }
}
