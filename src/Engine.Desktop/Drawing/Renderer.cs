using System.Numerics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>Draws the running host's world and canvases, on the window or into a bitmap. Needs an open window; main thread only.</summary>
public sealed unsafe class Renderer : IDisposable
{
    readonly Textures textures = new();
    readonly ScenePainter scene;
    readonly CanvasPainter canvases;
    RenderTexture2D sheet;

    public Renderer()
    {
        scene = new ScenePainter(textures);
        canvases = new CanvasPainter(textures);
    }

    /// <summary>Draws one frame on whatever target is current.</summary>
    public void Draw(int width, int height)
    {
        var host = Host.Current;
        textures.BeginFrame();
        DrawCameraImages(host.World);
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearColor(0, 0, 0, 255);
        Rlgl.ClearScreenBuffers();
        host.World.PaintAll(scene);
        canvases.Begin(width, height);
        Canvas.PaintAll(canvases);
        canvases.End();
        textures.EndFrame();
    }

    /// <summary>Draws a frame of this size into a bitmap, right side up.</summary>
    public Bitmap DrawToBitmap(int width, int height)
    {
        if (sheet.Texture.Width != width || sheet.Texture.Height != height)
        {
            if (sheet.Id != 0)
                Raylib.UnloadRenderTexture(sheet);
            sheet = Raylib.LoadRenderTexture(width, height);
        }
        Raylib.BeginTextureMode(sheet);
        Draw(width, height);
        Raylib.EndTextureMode();
        return Textures.Read(sheet.Texture);
    }

    /// <summary>Reads the window's own picture, before it is shown.</summary>
    public static Bitmap ReadScreen(int width, int height)
    {
        var pixels = Rlgl.ReadScreenPixels(width, height);
        var bitmap = new Bitmap(width, height);
        new ReadOnlySpan<byte>(pixels, width * height * 4).CopyTo(bitmap.Pixels);
        Raylib.MemFree(pixels);
        return bitmap;
    }

    public void Dispose()
    {
        if (sheet.Id != 0)
            Raylib.UnloadRenderTexture(sheet);
        scene.Dispose();
        textures.Dispose();
    }

    void DrawCameraImages(World world)
    {
        foreach (var camera in world.Cameras.ToArray())
        {
            if (camera.Target is not { } target || !(target.IsLive || target.IsStale))
                continue;
            var texture = textures.TargetOf(target);
            Raylib.BeginTextureMode(texture);
            world.Paint(camera, scene);
            Raylib.EndTextureMode();
            target.MarkDrawn();
        }
    }
}
