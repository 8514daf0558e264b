using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>The one window of the process.</summary>
public static class DesktopWindow
{
    public static bool TryOpen(string title, int width, int height, bool isHidden)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // Minimised windows go on running: only the game knows what may rest.
        var flags = ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | ConfigFlags.VSyncHint;
        Raylib.SetConfigFlags(isHidden ? flags | ConfigFlags.HiddenWindow : flags);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            return false;
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(360, 360);
        Raylib.SetTargetFPS(Math.Clamp(Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()), 60, 144));
        return true;
    }

    /// <summary>Shows one frame of the running host in a window of this size, for as long as a frame lasts.</summary>
    public static void Show(Renderer renderer, int width, int height)
    {
        if ((Raylib.GetScreenWidth(), Raylib.GetScreenHeight()) != (width, height))
            Raylib.SetWindowSize(width, height);
        Raylib.BeginDrawing();
        renderer.Draw(width, height);
        Raylib.EndDrawing();
    }

    public static void Close()
    {
        if (Raylib.IsWindowReady())
            Raylib.CloseWindow();
    }
}
