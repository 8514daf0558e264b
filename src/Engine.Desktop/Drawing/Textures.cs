using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// The textures of the pictures that show. One that nobody has drawn for a while is given back. A picture that can be drawn at any
/// size is drawn anew once its scale has come to rest, so that a growing button does not cost a texture in each frame.
/// </summary>
sealed unsafe class Textures : IDisposable
{
    const int FramesUnused = 240;
    const int FramesAtRest = 2;
    readonly Dictionary<Image, Entry> entries = [];
    readonly Dictionary<CameraImage, RenderTexture2D> targets = [];
    readonly List<Image> unused = [];
    long frame;

    sealed class Entry
    {
        public uint Id;
        public int Width;
        public int Height;
        public int Version;
        public float Scale;
        public float WantedScale;
        public long WantedSince;
        public long LastUse;
    }

    public void BeginFrame() => frame++;

    public uint Get(Image image, float scale)
    {
        if (image is CameraImage target)
            return TargetOf(target).Texture.Id;
        if (!entries.TryGetValue(image, out var entry))
            entries[image] = entry = new Entry { WantedScale = scale };
        entry.LastUse = frame;
        if (entry.WantedScale != scale)
            (entry.WantedScale, entry.WantedSince) = (scale, frame);
        var isOutgrown = image.IsScalable && entry.Scale != scale && frame - entry.WantedSince >= FramesAtRest;
        if (entry.Id == 0 || entry.Version != image.Version || isOutgrown)
            Upload(image, entry, scale);
        return entry.Id;
    }

    public RenderTexture2D TargetOf(CameraImage image)
    {
        if (targets.TryGetValue(image, out var target))
            return target;
        target = targets[image] = Raylib.LoadRenderTexture(image.PixelWidth, image.PixelHeight);
        image.Reader = () => Read(target.Texture);
        return target;
    }

    public void EndFrame()
    {
        if (frame % 60 != 0)
            return;
        foreach (var (image, entry) in entries)
        {
            if (frame - entry.LastUse > FramesUnused)
                unused.Add(image);
        }
        foreach (var image in unused)
        {
            Rlgl.UnloadTexture(entries[image].Id);
            entries.Remove(image);
        }
        unused.Clear();
    }

    /// <summary>Reads a render texture back, which stands on its head.</summary>
    public static Bitmap Read(Texture2D texture)
    {
        var pixels = (byte*)Rlgl.ReadTexturePixels(texture.Id, texture.Width, texture.Height, texture.Format);
        var bitmap = new Bitmap(texture.Width, texture.Height);
        var row = texture.Width * 4;
        for (var y = 0; y < texture.Height; y++)
            new ReadOnlySpan<byte>(pixels + ((texture.Height - 1 - y) * row), row).CopyTo(bitmap.Pixels.Slice(y * row, row));
        Raylib.MemFree(pixels);
        return bitmap;
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            Rlgl.UnloadTexture(entry.Id);
        foreach (var target in targets.Values)
            Raylib.UnloadRenderTexture(target);
        entries.Clear();
        targets.Clear();
    }

    static void Upload(Image image, Entry entry, float scale)
    {
        var bitmap = image.Render(scale);
        fixed (byte* pixels = bitmap.Pixels)
        {
            if (entry.Id != 0 && entry.Width == bitmap.Width && entry.Height == bitmap.Height)
                Rlgl.UpdateTexture(entry.Id, 0, 0, bitmap.Width, bitmap.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
            else
            {
                if (entry.Id != 0)
                    Rlgl.UnloadTexture(entry.Id);
                entry.Id = Rlgl.LoadTexture(pixels, bitmap.Width, bitmap.Height, PixelFormat.UncompressedR8G8B8A8, 1);
                var texture = new Texture2D { Id = entry.Id, Width = bitmap.Width, Height = bitmap.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
                Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
                Raylib.SetTextureWrap(texture, image.Repeats ? TextureWrap.Repeat : TextureWrap.Clamp);
            }
        }
        (entry.Width, entry.Height, entry.Version, entry.Scale) = (bitmap.Width, bitmap.Height, image.Version, scale);
        bitmap.Release();
    }
}
