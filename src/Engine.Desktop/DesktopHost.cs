using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>A run in a window of the player's desktop.</summary>
public sealed class DesktopHost : Host
{
    const float WheelStep = 80;
    const int MouseFinger = 0;
    readonly Renderer renderer;
    bool isMinimised;
    bool isPressed;

    DesktopHost(HostSettings settings) : base(settings)
    {
        Platform = new DesktopPlatform();
        renderer = new Renderer();
    }

    /// <summary>Opens the window; none where there is no display.</summary>
    public static DesktopHost? TryOpen(HostSettings settings)
    {
        if (!DesktopWindow.TryOpen(settings.Title, settings.Width, settings.Height, isHidden: false))
            return null;
        return new DesktopHost(settings with { Width = Raylib.GetScreenWidth(), Height = Raylib.GetScreenHeight() });
    }

    /// <summary>Runs frames until the player closes the window or the game quits.</summary>
    public void Run()
    {
        var watch = Stopwatch.StartNew();
        var last = TimeSpan.Zero;
        while (!IsQuitting)
        {
            if (Raylib.WindowShouldClose())
                Quit();
            var now = watch.Elapsed;
            RunFrame(now - last);
            last = now;
        }
    }

    /// <summary>The picture that the last frame showed.</summary>
    public Bitmap Capture() => renderer.Capture(Screen.Width, Screen.Height);

    public override void Dispose()
    {
        base.Dispose();
        renderer.Dispose();
        DesktopWindow.Close();
    }

    protected override void ReadInput()
    {
        Screen.Resize(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        if (Raylib.IsWindowMinimized() != isMinimised)
        {
            isMinimised = !isMinimised;
            RaiseMinimised(isMinimised);
        }
        ReadMouse();
        KeyReader.Read(Keys);
    }

    protected override void Draw()
    {
        Raylib.BeginDrawing();
        renderer.Draw(Screen.Width, Screen.Height);
        Raylib.EndDrawing();
    }

    void ReadMouse()
    {
        var mouse = Raylib.GetMousePosition();
        var at = new Vector2(mouse.X, Screen.Height - mouse.Y);
        if (Raylib.IsMouseButtonPressed(MouseButton.Left))
        {
            isPressed = true;
            Touches.Down(MouseFinger, at);
        }
        else if (isPressed || at != Touches.Pointer)
            Touches.Move(MouseFinger, at);
        if (isPressed && Raylib.IsMouseButtonReleased(MouseButton.Left))
        {
            isPressed = false;
            Touches.Up(MouseFinger, at);
        }
        if (Raylib.GetMouseWheelMove() is var wheel and not 0)
            Touches.Wheel(wheel * WheelStep);
    }
}
