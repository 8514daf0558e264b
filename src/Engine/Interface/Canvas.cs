using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// The root of an interface. It fills the screen and measures 600 units along its shorter side; its pivot is the centre.
/// Canvases with a higher order lie above the others.
/// </summary>
public sealed class Canvas : Component
{
    public const float ShorterSide = 600;
    int order;

    public int Order
    {
        get => order;
        set
        {
            order = value;
            Host.Current.Canvases.Sort(static (a, b) => a.order.CompareTo(b.order));
        }
    }

    /// <summary>Pixels for a unit.</summary>
    public float Scale { get; private set; } = 1;

    public Vector2 ToCanvas(Vector2 screenPoint) => (screenPoint - ScreenCenter) / Scale;
    public Vector2 ToScreen(Vector2 canvasPoint) => (canvasPoint * Scale) + ScreenCenter;

    /// <summary>The uppermost element at a place of the screen that takes touches.</summary>
    public static Element? ElementAt(Vector2 screenPoint) => ElementAt(screenPoint, forTooltips: false);

    /// <summary>For tooltips also what is only looked at counts, when it has one.</summary>
    internal static Element? ElementAt(Vector2 screenPoint, bool forTooltips)
    {
        var canvases = Host.Current.Canvases;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            if (canvases[i].IsRunning && CanvasWalk.ElementAt(canvases[i].Owner, canvases[i].ToCanvas(screenPoint), forTooltips) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Draws all canvases, the lowest first.</summary>
    public static void PaintAll(Painter painter)
    {
        foreach (var canvas in Host.Current.Canvases)
        {
            if (canvas.IsRunning)
                CanvasWalk.Paint(canvas, painter);
        }
    }

    /// <summary>Whether texts or elements have come or changed since the last question, so that new pictures have to be made for them.</summary>
    public static bool TakeNews()
    {
        var host = Host.Current;
        var isNew = host.HasNewPictures;
        host.HasNewPictures = false;
        return isNew;
    }

    /// <summary>Arranges what asked for it, now instead of before the next drawing.</summary>
    public static void LayOutAll() => Host.Current.Layouts.Run();

    protected override void Created()
    {
        Host.Current.Canvases.Add(this);
        Order = order;
        Fit();
    }

    protected override void Destroyed() => Host.Current.Canvases.Remove(this);

    internal static void FitAll()
    {
        foreach (var canvas in Host.Current.Canvases)
            canvas.Fit();
    }

    internal Matrix3x2 ToPixels => Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateTranslation(ScreenCenter);

    static Vector2 ScreenCenter => new Vector2(Host.Current.Screen.Width, Host.Current.Screen.Height) / 2;

    void Fit()
    {
        var screen = Host.Current.Screen;
        Scale = Math.Min(screen.Width, screen.Height) / ShorterSide;
        var half = new Vector2(0.5f);
        Owner.GetOrAdd<Element>().Place(half, half, half, Vector2.Zero, new Vector2(screen.Width, screen.Height) / Scale);
    }
}
