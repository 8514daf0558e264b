namespace Quarvel.Corvane.Interface;

/// <summary>Night comes in from the head and the foot, so that texts can be read over the sea. The clear middle is not drawn.</summary>
public sealed class NightShade : Visual
{
    /// <summary>Parts of the height.</summary>
    public const float Head = 0.2f;
    public const float Foot = 0.38f;

    protected override void Paint(Painter painter, Area area)
    {
        Paint(1 - Head, Head);
        Paint(0, Foot);

        void Paint(float from, float height) => painter.Picture(
            Plates.Shade, new Area(0, from, 1, height), new Area(area.X, area.Y + (from * area.Height), area.Width, height * area.Height), Tint);
    }
}
