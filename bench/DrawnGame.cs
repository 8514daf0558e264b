/*
 * Opens the window, builds a host and a renderer of the same size and registers content and
 * scenes, but loads no scene and runs no loop: the holder steps Host and draws with Renderer.
 * Dispose closes the window last.
 */
using Brinewake.Engine.Desktop;

namespace Brinewake.Bench;

/// <summary>The whole game in a window, stepped and drawn by hand.</summary>
sealed class DrawnGame : IDisposable
{
    public const int Width = 1280;
    public const int Height = 720;

    public DrawnGame()
    {
        DesktopWindow.TryOpen("Brinewake figures", Width, Height, isHidden: false);
        Host = new HeadlessHost(new HostSettings { Width = Width, Height = Height });
        Renderer = new Renderer();
        Host.World.SparesTriangles = !Display.HasGraphicsCard();
        BuiltInContent.Register(Host.Assets);
        GameScenes.Register(Host.Scenes);
    }

    public HeadlessHost Host { get; }
    public Renderer Renderer { get; }

    public void Dispose()
    {
        Renderer.Dispose();
        Host.Dispose();
        DesktopWindow.Close();
    }
}
