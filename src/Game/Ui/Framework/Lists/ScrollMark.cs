namespace Quarvel.Corvane.Interface;

/// <summary>A thin mark at the edge of a list that says where one is in it. It shows only where there is more than fits.</summary>
public sealed class ScrollMark : Visual
{
    const float Thickness = 4;
    const float Shortest = 28;

    public required ScrollView View { get; init; }

    protected override void Paint(Painter painter, Area area)
    {
        if (View.Content is not { } content || content.Height <= area.Height + 1)
            return;
        var length = Math.Max(Shortest, area.Height * area.Height / content.Height);
        var low = area.Y + ((area.Height - length) * Math.Clamp(View.NormalizedPosition.Y, 0, 1));
        painter.Fill(new Area(area.Right - Thickness, low, Thickness, length), Tint);
    }
}
