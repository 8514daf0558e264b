namespace Brinewake.Engine;

/// <summary>A picture that cameras draw into, or a canvas. It shows like any other and can be read back.</summary>
public sealed class CameraImage(int pixelWidth, int pixelHeight) : Image(pixelWidth, pixelHeight)
{
    public int PixelWidth { get; } = pixelWidth;
    public int PixelHeight { get; } = pixelHeight;

    /// <summary>How many pixels are drawn for each that shows, along either side. More than one smooth the edges of what cameras see.</summary>
    public int Density { get; init; } = 1;

    /// <summary>Whether the cameras draw anew in each frame that shows them; otherwise only when <see cref="Refresh"/> asks.</summary>
    public bool IsLive { get; set; } = true;
    public bool IsStale { get; private set; } = true;

    public void Refresh() => IsStale = true;

    /// <summary>Reads the pixels back; none before the first drawing and without a device.</summary>
    public Bitmap? Read() => Reader?.Invoke();

    /// <summary>Set by the device that holds the pixels.</summary>
    public Func<Bitmap?>? Reader { get; set; }

    public void MarkDrawn() => IsStale = false;

    /// <summary>What shows until a device has drawn: nothing.</summary>
    public override Bitmap Render(float scale) => new(1, 1);
}
