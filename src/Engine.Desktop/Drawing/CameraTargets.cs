using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// The textures into which cameras draw, with the upper row first like all others. They can be read back as long as the picture is held.
/// </summary>
sealed unsafe class CameraTargets : IDisposable
{
    readonly DeviceTwins<CameraImage, Target> twins;
    readonly Func<Func<Bitmap>, Bitmap> onDevice;
    long frame;
    bool isDisposed;

    public sealed record Target(RenderTexture2D Sheet)
    {
        public uint Texture => Sheet.Texture.Id;
        public long LastShown { get; set; }
    }

    /// <summary>Reading must happen on the thread that draws; <paramref name="onDevice"/> brings it there.</summary>
    public CameraTargets(Func<Func<Bitmap>, Bitmap> onDevice)
    {
        this.onDevice = onDevice;
        twins = new(Make, static target => Aside(() => Raylib.UnloadRenderTexture(target.Sheet)));
    }

    public Target Get(CameraImage image) => twins.Get(image);
    public void BeginFrame() => frame++;

    /// <summary>The picture, for somebody who draws it.</summary>
    public uint Show(CameraImage image)
    {
        var target = Get(image);
        target.LastShown = frame;
        return target.Texture;
    }

    public bool WasShown(CameraImage image) => Get(image).LastShown == frame - 1;
    public void Sweep() => twins.Sweep();

    public void Dispose()
    {
        isDisposed = true;
        twins.Dispose();
    }

    static Bitmap Read(RenderTexture2D sheet)
    {
        var texture = sheet.Texture;
        var pixels = Rlgl.ReadTexturePixels(texture.Id, texture.Width, texture.Height, texture.Format);
        var bitmap = new Bitmap(texture.Width, texture.Height);
        new ReadOnlySpan<byte>(pixels, bitmap.Pixels.Length).CopyTo(bitmap.Pixels);
        Raylib.MemFree(pixels);
        return bitmap;
    }

    /// <summary>Afterwards the drawing that is under way goes on where it was; the library would go on in the window.</summary>
    static void Aside(Action order)
    {
        var active = Rlgl.GetActiveFramebuffer();
        order();
        Rlgl.EnableFramebuffer(active);
    }

    Target Make(CameraImage image)
    {
        RenderTexture2D sheet = default;
        Aside(() => sheet = Raylib.LoadRenderTexture(image.PixelWidth * image.Density, image.PixelHeight * image.Density));
        if (image.Density > 1)
            Raylib.SetTextureFilter(sheet.Texture, TextureFilter.Bilinear);
        image.Reader = () => isDisposed ? null : onDevice(() => Read(sheet).Reduced(image.Density));
        return new Target(sheet);
    }
}
