using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// The root of an interface. It fills the screen and measures 600 units along its shorter side; its pivot is the centre.
/// Canvases with a higher order lie above the others.
/// </summary>
public sealed class Canvas : Component
{
    public const float ShorterSide = 600;

    public int Order { get; set; }

    /// <summary>Pixels for a unit.</summary>
    public float Scale { get; private set; } = 1;

    public Vector2 ToCanvas(Vector2 screenPoint) => (screenPoint - (new Vector2(Host.Current.Screen.Width, Host.Current.Screen.Height) / 2)) / Scale;
    public Vector2 ToScreen(Vector2 canvasPoint) => (canvasPoint * Scale) + (new Vector2(Host.Current.Screen.Width, Host.Current.Screen.Height) / 2);

    protected override void Created() => Fit();

    internal static void FitAll()
    {
        foreach (var canvas in Host.Current.Scenes.FindAll<Canvas>(includeInactive: true))
            canvas.Fit();
    }

    /// <summary>The uppermost element at a place of the screen that takes touches.</summary>
    public static Element? ElementAt(Vector2 screenPoint) => null;

    internal static void LayOutAll() { }

    void Fit()
    {
        var screen = Host.Current.Screen;
        Scale = Math.Min(screen.Width, screen.Height) / ShorterSide;
        var element = Owner.GetOrAdd<Element>();
        element.Place(new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f), Vector2.Zero, new Vector2(screen.Width, screen.Height) / Scale);
    }
}
