using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// The root of an interface. It fills the screen, or a picture, and measures 600 units along its shorter side; its pivot is the centre.
/// A screen that is nearly square gets more of them, so that whatever stands on it can count on a longer side, too.
/// Canvases with a higher order lie above the others.
/// </summary>
public sealed class Canvas : Component
{
    public const float ShorterSide = 600;

    /// <summary>The least length of the longer side of a canvas on the screen.</summary>
    public const float LongerSide = ShorterSide * 16 / 9;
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

    /// <summary>The picture into which the canvas is drawn, without a ground and out of reach of any finger; none draws it on the screen.</summary>
    public CameraImage? Target { get; init; }

    /// <summary>How many units the shorter side measures.</summary>
    public float Units { get; init; } = ShorterSide;

    public static IReadOnlyList<Canvas> All => Host.Current.Canvases;

    /// <summary>Pixels for a unit.</summary>
    public float Scale { get; private set; } = 1;

    public Vector2 ToCanvas(Vector2 screenPoint) => (screenPoint - (PixelSize / 2)) / Scale;
    public Vector2 ToScreen(Vector2 canvasPoint) => (canvasPoint * Scale) + (PixelSize / 2);

    /// <summary>The uppermost element at a place of the screen that takes touches.</summary>
    public static Element? ElementAt(Vector2 screenPoint) => ElementAt(screenPoint, forTooltips: false);

    /// <summary>For tooltips also what is only looked at counts, when it has one.</summary>
    internal static Element? ElementAt(Vector2 screenPoint, bool forTooltips)
    {
        var canvases = Host.Current.Canvases;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            if (canvases[i] is { IsRunning: true, Target: null }
                && CanvasWalk.ElementAt(canvases[i].Owner, canvases[i].ToCanvas(screenPoint), forTooltips) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Draws all canvases of the screen, the lowest first, or only what lies before a curtain.</summary>
    public static void PaintAll(Painter painter, Curtain? front = null)
    {
        var canvases = Host.Current.Canvases;
        var first = front?.Owner.Element!.Canvas;
        for (var i = first is null ? 0 : canvases.IndexOf(first); i < canvases.Count; i++)
        {
            if (canvases[i] is { IsRunning: true, Target: null } canvas)
                CanvasWalk.Paint(canvas, painter, canvas == first ? front : null);
        }
    }

    public void Paint(Painter painter) => CanvasWalk.Paint(this, painter, null);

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

    internal Matrix3x2 ToPixels => Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateTranslation(PixelSize / 2);
    internal Vector2 PixelSize =>
        Target is { } target ? new(target.PixelWidth, target.PixelHeight) : new(Host.Current.Screen.Width, Host.Current.Screen.Height);

    void Fit()
    {
        Scale = Math.Min(PixelSize.X, PixelSize.Y) / Units;
        if (Target is null)
            Scale = Math.Min(Scale, Math.Max(PixelSize.X, PixelSize.Y) / LongerSide);
        var half = new Vector2(0.5f);
        Owner.GetOrAdd<Element>().Place(half, half, half, Vector2.Zero, PixelSize / Scale);
    }
}
