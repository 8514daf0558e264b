/*
 * Sets the children that take part side by side. Both the preferred height and the arrangement
 * first let Share settle the widths, so a child's height is measured at the width it will get for
 * the same total. Share starts from preferred widths and fits them to the room between the
 * paddings.
 */
namespace Brinewake.Engine;

/// <summary>Children from left to right.</summary>
public sealed class Row : LinearLayout
{
    public override float MinWidth
    {
        get
        {
            var parts = Parts();
            var width = Padding.X + Padding.Z + Gaps(parts.Count);
            foreach (var part in parts)
                width += Measure.MinWidth(part);
            return width;
        }
    }

    public override float PreferredWidth
    {
        get
        {
            var parts = Parts();
            var width = Padding.X + Padding.Z + Gaps(parts.Count);
            foreach (var part in parts)
                width += Measure.PreferredWidth(part);
            return width;
        }
    }

    public override float PreferredHeight(float width)
    {
        var parts = Parts();
        Span<float> widths = parts.Count <= FewParts ? stackalloc float[parts.Count] : new float[parts.Count];
        Share(parts, widths, width);
        // The tallest child decides, and a row without children is as high as its padding.
        var height = 0f;
        for (var i = 0; i < widths.Length; i++)
            height = Math.Max(height, Measure.PreferredHeight(parts[i], widths[i]));
        return height + Padding.Y + Padding.W;
    }

    protected internal override void Arrange(Element element)
    {
        var parts = Parts();
        Span<float> widths = parts.Count <= FewParts ? stackalloc float[parts.Count] : new float[parts.Count];
        var size = element.Size;
        Share(parts, widths, size.X);
        var used = Sum(widths) + Gaps(widths.Length);
        // Align.X moves the whole group: 0 starts at the left padding, 1 ends at the right one.
        var x = Padding.X + ((size.X - Padding.X - Padding.Z - used) * Align.X);
        var room = size.Y - Padding.Y - Padding.W;
        for (var i = 0; i < widths.Length; i++)
        {
            var height = Stretches ? room : Math.Min(room, Measure.PreferredHeight(parts[i], widths[i]));
            parts[i].PutInto(new Area(x, Padding.Y + ((room - height) * Align.Y), widths[i], height));
            x += widths[i] + Spacing;
        }
    }

    void Share(List<Element> parts, Span<float> widths, float width)
    {
        Span<float> least = widths.Length <= FewParts ? stackalloc float[widths.Length] : new float[widths.Length];
        Span<float> flexible = widths.Length <= FewParts ? stackalloc float[widths.Length] : new float[widths.Length];
        for (var i = 0; i < widths.Length; i++)
        {
            widths[i] = Measure.PreferredWidth(parts[i]);
            least[i] = Measure.MinWidth(parts[i]);
            flexible[i] = Measure.Item(parts[i])?.FlexibleWidth ?? 0;
        }
        // Preferred widths 60 and 40 with least widths 30 and 40 in a room of 80 lack 20; only the
        // first can give way, so they become 40 and 40.
        Distribute(widths, least, flexible, width - Padding.X - Padding.Z - Gaps(widths.Length));
        // Balancing comes last because it works on the widths already shared out.
        Owner.Get<EvenTitles>()?.Balance(parts, widths);
    }
}
