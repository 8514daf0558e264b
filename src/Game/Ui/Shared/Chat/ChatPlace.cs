namespace Quarvel.Corvane.Interface;

/// <summary>Where the chat stands, in the units of its parent: the whole of it, and the one line to which it can shrink.</summary>
public readonly record struct ChatPlace(Area Whole, Area? Line)
{
    const float Edge = 14;

    /// <summary>What stays in sight above the chat: headings and clocks, on a high screen also names and whose turn it is.</summary>
    const float AboveWide = 104;
    const float AboveHigh = 172;

    /// <summary>Its upper part, for a few words of which nobody expects a line.</summary>
    public ChatPlace WithHeight(float height) =>
        height < Whole.Height ? new(Whole with { Y = Whole.Top - height, Height = height }, null) : new(Whole, null);

    /// <summary>At the right of a wide screen, else below its heading.</summary>
    public static ChatPlace Beside(System.Numerics.Vector2 screen)
    {
        if (screen.X <= screen.Y)
            return new(new Area(Edge, Edge, screen.X - (2 * Edge), screen.Y - AboveHigh - Edge), null);
        var width = Math.Clamp(screen.X * 0.45f, 360, 480);
        return new(new Area(screen.X - Edge - width, Edge, width, screen.Y - AboveWide - Edge), null);
    }
}
