namespace Brinewake.Engine;

/// <summary>The picture's size in pixels.</summary>
public sealed class Screen
{
    internal Screen(int width, int height) => (Width, Height) = (width, height);

    public int Width { get; private set; }
    public int Height { get; private set; }
    public bool IsLandscape => Width > Height;
    public float Aspect => (float)Width / Height;

    /// <summary>Raised with the old and the new size.</summary>
    public event Action<(int Width, int Height), (int Width, int Height)>? Resized;

    public void Resize(int width, int height)
    {
        if ((width, height) == (Width, Height) || width < 1 || height < 1)
            return;
        var old = (Width, Height);
        (Width, Height) = (width, height);
        Canvas.FitAll();
        foreach (var receiver in Delegate.EnumerateInvocationList(Resized))
            Guarded.Run("The screen's new size could not be handled", () => receiver(old, (width, height)));
    }
}
