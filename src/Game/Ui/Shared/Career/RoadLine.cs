namespace Quarvel.Corvane.Interface;

/// <summary>A piece of the road of experience, running up through the middle of its place. The part behind the player glows.</summary>
sealed class RoadLine : Visual
{
    const float Thickness = 5;

    /// <summary>The middle of a round light, from side to side.</summary>
    static readonly Area beam = new(0, 0.49f, 1, 0.02f);

    /// <summary>From where to where the road runs, and up to where it glows, in parts of the height.</summary>
    public float Foot { get; init; }
    public float Head { get; init; } = 1;
    public float Lit { get; init; }

    protected override void Paint(Painter painter, Area area)
    {
        painter.Fill(Part(Thickness, Foot, Head), Look.Line);
        if (Lit <= Foot)
            return;
        painter.Picture(Plates.Glow, beam, Part(area.Width, Foot, Lit), Look.Gold.WithAlpha(0.55f));
        painter.Fill(Part(Thickness, Foot, Lit), Look.Gain);

        Area Part(float width, float from, float to) =>
            new(area.Center.X - (width / 2), area.Y + (from * area.Height), width, (to - from) * area.Height);
    }
}
