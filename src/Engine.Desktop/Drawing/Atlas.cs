using Raylib_cs;

namespace Brinewake.Engine.Desktop;

/// <summary>
/// Large textures that hold many small pictures, so that a whole screen is drawn in a few strokes. Every page begins with a white
/// spot for plain areas.
/// </summary>
sealed unsafe class Atlas : IDisposable
{
    const int Side = 1024;
    const int MostPages = 12;
    const int LongestSide = 512;

    /// <summary>A larger one is worth a stroke of its own: for its sake a whole new page might be needed.</summary>
    const int MostPixels = 32 << 10;

    /// <summary>The edge is repeated around each picture, since smooth drawing reads a little beyond it.</summary>
    const int Border = 1;
    readonly List<Page> pages = [];
    byte[] framed = [];

    public sealed record Page(uint Texture, Shelves Shelves);

    public readonly record struct Slot(Page Page, int Left, int Top, int Width, int Height)
    {
        public TexturePart Part => new(Page.Texture, (float)Left / Side, (float)Top / Side, (float)Width / Side, (float)Height / Side);
    }

    /// <summary>The middle of the white spot.</summary>
    public TexturePart White => new((pages.Count == 0 ? AddPage() : pages[0]).Texture, 1.5f / Side, 1.5f / Side, 0, 0);

    public static bool Suits(Bitmap bitmap) => Math.Max(bitmap.Width, bitmap.Height) <= LongestSide && bitmap.Width * bitmap.Height <= MostPixels;

    public bool TryPut(Bitmap bitmap, bool mayGrow, out Slot slot)
    {
        slot = default;
        foreach (var page in pages)
        {
            if (TryPut(bitmap, page, out slot))
                return true;
        }
        return mayGrow && pages.Count < MostPages && TryPut(bitmap, AddPage(), out slot);
    }

    public static void Free(Slot slot) => slot.Page.Shelves.Return(slot.Left - Border, slot.Top - Border, slot.Width + (2 * Border));

    /// <summary>Exchanges the pixels of a slot for others of the same size.</summary>
    public void Fill(Slot slot, Bitmap bitmap)
    {
        var wide = slot.Width + (2 * Border);
        var high = slot.Height + (2 * Border);
        if (framed.Length < wide * high * 4)
            framed = new byte[wide * high * 4];
        for (var y = 0; y < high; y++)
        {
            var row = framed.AsSpan(y * wide * 4, wide * 4);
            var source = bitmap.Pixels.Slice(Math.Clamp(y - Border, 0, slot.Height - 1) * slot.Width * 4, slot.Width * 4);
            source.CopyTo(row[(Border * 4)..]);
            source[..4].CopyTo(row);
            source[^4..].CopyTo(row[^4..]);
        }
        fixed (byte* pixels = framed)
            Rlgl.UpdateTexture(slot.Page.Texture, slot.Left - Border, slot.Top - Border, wide, high, PixelFormat.UncompressedR8G8B8A8, pixels);
    }

    /// <summary>Gives back all pages but the first that hold nothing but their white spot.</summary>
    public void Sweep() => pages.RemoveAll(page =>
    {
        if (page == pages[0] || page.Shelves.Taken > 1)
            return false;
        Rlgl.UnloadTexture(page.Texture);
        return true;
    });

    public void Dispose()
    {
        foreach (var page in pages)
            Rlgl.UnloadTexture(page.Texture);
        pages.Clear();
    }

    bool TryPut(Bitmap bitmap, Page page, out Slot slot)
    {
        slot = default;
        if (!page.Shelves.TryTake(bitmap.Width + (2 * Border), bitmap.Height + (2 * Border), out var left, out var top))
            return false;
        slot = new Slot(page, left + Border, top + Border, bitmap.Width, bitmap.Height);
        Fill(slot, bitmap);
        return true;
    }

    Page AddPage()
    {
        var texture = Rlgl.LoadTexture(null, Side, Side, PixelFormat.UncompressedR8G8B8A8, 1);
        Textures.SetSampling(texture, Side, Side, repeats: false);
        var page = new Page(texture, new Shelves(Side, Side));
        pages.Add(page);
        var white = new Bitmap(1, 1);
        white.Pixels.Fill(255);
        _ = TryPut(white, page, out _);
        return page;
    }
}
