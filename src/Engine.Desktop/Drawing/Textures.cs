using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// The pixels of the pictures that show. One that nobody has drawn for a while is given back. A picture that can be drawn at any
/// size is drawn anew once its scale has come to rest, so that a growing button does not cost a texture in each frame.
/// </summary>
sealed unsafe class Textures : IDisposable
{
    const int FramesUnused = 240;
    const int FramesAtRest = 2;

    /// <summary>Pictures that workers have finished wait for their turn, so that a full album does not halt a frame.</summary>
    const int SlowPixelsPerFrame = 1 << 20;
    readonly Dictionary<(Image Image, bool Alone), Entry> entries = [];
    readonly List<(Image, bool)> unused = [];
    readonly Atlas atlas = new();
    long frame;
    int slowPixels;

    sealed class Entry
    {
        public TexturePart Place;
        public Atlas.Slot? Slot;
        public int Width;
        public int Height;
        public int Version = -1;
        public float Scale;
        public float WantedScale;
        public float AskedScale;
        public long WantedSince;
        public long LastUse;
        public Task<Bitmap>? Coming;
    }

    /// <summary>Whether slow pictures are waited for, as for a picture that is drawn only once.</summary>
    public bool IsPatient { get; set; }

    /// <summary>Whether all that was drawn in this frame was made for the size at which it showed.</summary>
    public bool IsSharp
    {
        get
        {
            foreach (var ((image, _), entry) in entries)
            {
                if (entry.LastUse == frame && image.IsScalable && entry.Scale != entry.AskedScale)
                    return false;
            }
            return true;
        }
    }

    /// <summary>A white spot for plain areas.</summary>
    public TexturePart White => atlas.White;

    public void BeginFrame()
    {
        frame++;
        slowPixels = SlowPixelsPerFrame;
    }

    /// <summary>Where the picture lies, made for this many pixels a unit. What tiles a surface needs a texture alone.</summary>
    public TexturePart Get(Image image, float scale, bool alone = false)
    {
        alone |= image.Repeats;
        if (!entries.TryGetValue((image, alone), out var entry))
            entries[(image, alone)] = entry = new Entry();
        Want(entry, scale);
        if (entry.Coming is not null)
            TakeComing(image, entry, alone);
        else if (entry.Version != image.Version || (image.IsScalable && entry.Scale != entry.WantedScale && frame - entry.WantedSince >= (IsPatient ? 0 : FramesAtRest)))
            Renew(image, entry, alone);
        return entry.Place;
    }

    /// <summary>A picture that shows in several places is made for the largest of them.</summary>
    void Want(Entry entry, float scale)
    {
        var isFirst = entry.LastUse != frame;
        if (entry.WantedScale == 0)
            entry.WantedScale = scale;
        else if (isFirst && entry.AskedScale != entry.WantedScale)
            (entry.WantedScale, entry.WantedSince) = (entry.AskedScale, frame);
        entry.AskedScale = isFirst ? scale : Math.Max(entry.AskedScale, scale);
        entry.LastUse = frame;
    }

    public void EndFrame()
    {
        if (frame % 60 == 0)
            Drop(FramesUnused);
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            Release(entry);
        entries.Clear();
        atlas.Dispose();
    }

    public static void SetSampling(uint texture, int width, int height, bool repeats)
    {
        var described = new Texture2D { Id = texture, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        Raylib.SetTextureFilter(described, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(described, repeats ? TextureWrap.Repeat : TextureWrap.Clamp);
    }

    void Renew(Image image, Entry entry, bool alone)
    {
        (entry.Version, entry.Scale) = (image.Version, entry.WantedScale);
        if (image.IsSlow && !IsPatient)
        {
            entry.Coming = RenderAside(image, entry.Scale);
            return;
        }
        Bitmap bitmap;
        try
        {
            bitmap = image.Render(entry.Scale);
        }
        catch (Exception exception)
        {
            bitmap = StandInFor(image, exception);
        }
        Store(image, entry, alone, bitmap);
    }

    static Task<Bitmap> RenderAside(Image image, float scale) => Task.Run(() => image.Render(scale));

    void TakeComing(Image image, Entry entry, bool alone)
    {
        var coming = entry.Coming!;
        if (IsPatient)
            Task.WaitAny(coming);
        else if (!coming.IsCompleted || slowPixels <= 0)
            return;
        entry.Coming = null;
        Store(image, entry, alone, coming.Exception is { } failure ? StandInFor(image, failure.InnerException!) : coming.Result);
        slowPixels -= entry.Width * entry.Height;
    }

    static Bitmap StandInFor(Image image, Exception exception)
    {
        Host.Current.Log.Error($"A {image.GetType().Name} could not be drawn; a pattern stands in", exception);
        return StandIn.Make();
    }

    void Store(Image image, Entry entry, bool alone, Bitmap bitmap)
    {
        var isSameSize = (entry.Width, entry.Height) == (bitmap.Width, bitmap.Height);
        if (isSameSize && entry.Slot is { } slot)
            atlas.Fill(slot, bitmap);
        else if (isSameSize && entry.Place.Texture != 0)
        {
            fixed (byte* pixels = bitmap.Pixels)
                Rlgl.UpdateTexture(entry.Place.Texture, 0, 0, bitmap.Width, bitmap.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
        }
        else
        {
            Release(entry);
            Place(image, entry, alone, bitmap);
        }
        (entry.Width, entry.Height) = (bitmap.Width, bitmap.Height);
        bitmap.Release();
    }

    void Place(Image image, Entry entry, bool alone, Bitmap bitmap)
    {
        if (!alone && Atlas.Suits(bitmap))
        {
            var isPlaced = atlas.TryPut(bitmap, mayGrow: false, out var slot);
            if (!isPlaced)
            {
                // Rather forget what no longer shows than take more memory.
                Drop(framesUnused: 1);
                isPlaced = atlas.TryPut(bitmap, mayGrow: true, out slot);
            }
            if (isPlaced)
            {
                (entry.Slot, entry.Place) = (slot, slot.Part);
                return;
            }
        }
        fixed (byte* pixels = bitmap.Pixels)
            entry.Place = new TexturePart(Rlgl.LoadTexture(pixels, bitmap.Width, bitmap.Height, PixelFormat.UncompressedR8G8B8A8, 1), 0, 0, 1, 1);
        SetSampling(entry.Place.Texture, bitmap.Width, bitmap.Height, image.Repeats);
    }

    void Drop(int framesUnused)
    {
        foreach (var (key, entry) in entries)
        {
            if (frame - entry.LastUse > framesUnused)
                unused.Add(key);
        }
        foreach (var key in unused)
        {
            Release(entries[key]);
            entries.Remove(key);
        }
        unused.Clear();
    }

    static void Release(Entry entry)
    {
        if (entry.Slot is { } slot)
            Atlas.Free(slot);
        else if (entry.Place.Texture != 0)
            Rlgl.UnloadTexture(entry.Place.Texture);
        (entry.Slot, entry.Place) = (null, default);
    }
}
