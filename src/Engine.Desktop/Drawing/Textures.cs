using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// The pixels of the pictures that show. One that nobody has drawn for a while is given back. A picture that can be drawn at any
/// size is kept for each size at which it shows; one that grows is drawn anew once it has come to rest, or its pixels would be seen.
/// </summary>
sealed unsafe class Textures : IDisposable
{
    const int FramesUnused = 240;
    const int FramesAtRest = 2;

    /// <summary>So many times its size a picture may be stretched while it moves.</summary>
    const float CoarsestGrowth = 2;

    /// <summary>Pictures that workers have finished wait for their turn, so that a full album does not halt a frame.</summary>
    const int SlowPixelsPerFrame = 1 << 20;
    readonly Dictionary<Image, List<Version>> known = [];

    /// <summary>Pictures whose pixels are nowhere else stay for as long as somebody holds them.</summary>
    readonly DeviceTwins<Image, List<Version>> handedOver = new(static _ => new List<Version>(1), static versions => versions.ForEach(Release));
    readonly List<Image> unused = [];
    readonly Atlas atlas = new();
    long frame;
    int slowPixels;

    /// <summary>A picture made for one scale, in a texture of its own or among others.</summary>
    sealed class Version(float scale, bool alone)
    {
        public float Scale { get; } = scale;
        public bool IsAlone { get; } = alone;
        public TexturePart Place;
        public Atlas.Slot? Slot;
        public int Width;
        public int Height;

        /// <summary>The state of the picture's pixels that it shows; below 0 when there are none yet.</summary>
        public int Number = -1;
        public long WantedSince;
        public long LastUse;
        public Task<Bitmap>? Coming;
    }

    /// <summary>Whether everything is made at once and as it should be, as for a picture that is drawn only once.</summary>
    public bool IsPatient { get; set; }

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
        var versions = VersionsOf(image);
        var wanted = Find(versions, image.IsScalable ? scale : 1, alone);
        if (wanted.LastUse < frame - 1)
            wanted.WantedSince = frame;
        wanted.LastUse = frame;
        var standIn = wanted.Number < 0 ? Nearest(versions, scale, alone) : null;
        if (wanted.Coming is not null)
            TakeComing(image, wanted);
        else if (wanted.Number != image.Version
            && (standIn is null || IsPatient || frame - wanted.WantedSince >= FramesAtRest || IsTooCoarse(image, standIn, wanted)))
            Renew(image, wanted);
        if (wanted.Place.Texture != 0 || standIn is null)
            return wanted.Place;
        standIn.LastUse = frame;
        return standIn.Place;
    }

    /// <summary>Makes a picture's pixels while there is no device yet; the first frame that is drawn takes them over.</summary>
    public void Foresee(Image image, float scale)
    {
        var wanted = Find(VersionsOf(image), image.IsScalable ? scale : 1, image.Repeats);
        if (wanted.Number == image.Version)
            return;
        wanted.Number = image.Version;
        wanted.Coming = image.IsSlow ? image.RenderAside(wanted.Scale) : Task.FromResult(Render(image, wanted.Scale));
    }

    public void EndFrame()
    {
        if (frame % 60 != 0)
            return;
        Drop(FramesUnused);
        atlas.Sweep();
        handedOver.Sweep();
    }

    public void Dispose()
    {
        foreach (var versions in known.Values)
            versions.ForEach(Release);
        known.Clear();
        handedOver.Dispose();
        atlas.Dispose();
    }

    public static void SetSampling(uint texture, int width, int height, bool repeats, bool isDense = false)
    {
        var described = new Texture2D { Id = texture, Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        Raylib.SetTextureFilter(described, isDense && Host.Current.World.SparesTriangles ? TextureFilter.Point : TextureFilter.Bilinear);
        Raylib.SetTextureWrap(described, repeats ? TextureWrap.Repeat : TextureWrap.Clamp);
    }

    List<Version> VersionsOf(Image image)
    {
        if (image.IsHandedOver)
            return handedOver.Get(image);
        if (!known.TryGetValue(image, out var versions))
            known[image] = versions = new List<Version>(1);
        return versions;
    }

    static Version Find(List<Version> versions, float scale, bool alone)
    {
        foreach (var version in versions)
        {
            if (version.Scale == scale && version.IsAlone == alone)
                return version;
        }
        var made = new Version(scale, alone);
        versions.Add(made);
        return made;
    }

    /// <summary>What can show instead while the right one is not there.</summary>
    static Version? Nearest(List<Version> versions, float scale, bool alone)
    {
        Version? nearest = null;
        foreach (var version in versions)
        {
            if (version.Place.Texture != 0 && version.IsAlone == alone &&
                (nearest is null || MathF.Abs(version.Scale - scale) < MathF.Abs(nearest.Scale - scale)))
                nearest = version;
        }
        return nearest;
    }

    /// <summary>A small sign that flies in large must not show its pixels on the way. What takes long comes when it is ready.</summary>
    static bool IsTooCoarse(Image image, Version standIn, Version wanted) => !image.IsSlow && standIn.Scale * CoarsestGrowth < wanted.Scale;

    void Renew(Image image, Version version)
    {
        version.Number = image.Version;
        if (image.IsSlow && !IsPatient)
        {
            version.Coming = image.RenderAside(version.Scale);
            return;
        }
        Store(image, version, Render(image, version.Scale));
    }

    static Bitmap Render(Image image, float scale)
    {
        try
        {
            return image.Render(scale);
        }
        catch (Exception exception)
        {
            return StandInFor(image, exception);
        }
    }

    void TakeComing(Image image, Version version)
    {
        var coming = version.Coming!;
        if (IsPatient)
            Task.WaitAny(coming);
        else if (image.IsSlow && (!coming.IsCompleted || slowPixels <= 0))
            return;
        version.Coming = null;
        Store(image, version, coming.Exception is { } failure ? StandInFor(image, failure.InnerException!) : coming.Result);
        slowPixels -= version.Width * version.Height;
    }

    static Bitmap StandInFor(Image image, Exception exception)
    {
        Host.Current.Log.Error($"A {image.GetType().Name} could not be drawn; a pattern stands in", exception);
        return StandIn.Make();
    }

    void Store(Image image, Version version, Bitmap bitmap)
    {
        var isSameSize = (version.Width, version.Height) == (bitmap.Width, bitmap.Height);
        if (isSameSize && version.Slot is { } slot)
            atlas.Fill(slot, bitmap);
        else if (isSameSize && version.Place.Texture != 0)
        {
            fixed (byte* pixels = bitmap.Pixels)
                Rlgl.UpdateTexture(version.Place.Texture, 0, 0, bitmap.Width, bitmap.Height, PixelFormat.UncompressedR8G8B8A8, pixels);
        }
        else
        {
            Release(version);
            Place(image, version, bitmap);
        }
        (version.Width, version.Height) = (bitmap.Width, bitmap.Height);
        bitmap.Release();
    }

    void Place(Image image, Version version, Bitmap bitmap)
    {
        if (!version.IsAlone && Atlas.Suits(bitmap))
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
                (version.Slot, version.Place) = (slot, slot.Part);
                return;
            }
        }
        fixed (byte* pixels = bitmap.Pixels)
            version.Place = new TexturePart(Rlgl.LoadTexture(pixels, bitmap.Width, bitmap.Height, PixelFormat.UncompressedR8G8B8A8, 1), 0, 0, 1, 1);
        SetSampling(version.Place.Texture, bitmap.Width, bitmap.Height, image.Repeats, image.IsDense);
    }

    void Drop(int framesUnused)
    {
        foreach (var (key, versions) in known)
        {
            for (var i = versions.Count - 1; i >= 0; i--)
            {
                if (frame - versions[i].LastUse <= framesUnused)
                    continue;
                Release(versions[i]);
                versions.RemoveAt(i);
            }
            if (versions.Count == 0)
                unused.Add(key);
        }
        foreach (var key in unused)
            known.Remove(key);
        unused.Clear();
    }

    static void Release(Version version)
    {
        if (version.Slot is { } slot)
            Atlas.Free(slot);
        else if (version.Place.Texture != 0)
            Rlgl.UnloadTexture(version.Place.Texture);
        (version.Slot, version.Place) = (null, default);
    }
}
