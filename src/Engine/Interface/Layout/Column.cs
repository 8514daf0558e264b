/*
 * Stacks the children that take part in a column, the first at the upper end. The width properties
 * report the widest child, while the preferred height adds up heights measured at the width each
 * child would get. Arranging measures the same way, lets the base class stretch or shrink the
 * heights to the room, then places the children downwards.
 */
namespace Brinewake.Engine;

/// <summary>Children from the top down.</summary>
public sealed class Column : LinearLayout
{
    public override float MinWidth
    {
        get
        {
            var width = 0f;
            foreach (var part in Parts())
                width = Math.Max(width, Measure.MinWidth(part));
            return width + Padding.X + Padding.Z;
        }
    }

    public override float PreferredWidth
    {
        get
        {
            var width = 0f;
            foreach (var part in Parts())
                width = Math.Max(width, Measure.PreferredWidth(part));
            return width + Padding.X + Padding.Z;
        }
    }

    public override float PreferredHeight(float width)
    {
        var parts = Parts();
        var height = Padding.Y + Padding.W + Gaps(parts.Count);
        foreach (var part in parts)
            height += Measure.PreferredHeight(part, WidthOf(part, width));
        return height;
    }

    protected internal override void Arrange(Element element)
    {
        var parts = Parts();
        var count = parts.Count;
        Span<float> heights = count <= FewParts ? stackalloc float[count] : new float[count];
        Span<float> least = count <= FewParts ? stackalloc float[count] : new float[count];
        Span<float> flexible = count <= FewParts ? stackalloc float[count] : new float[count];
        var size = element.Size;
        for (var i = 0; i < count; i++)
        {
            var item = Measure.Item(parts[i]);
            heights[i] = Measure.PreferredHeight(parts[i], WidthOf(parts[i], size.X));
            // Without a MinHeight, a flexible child may shrink to 0, and one with no flexible
            // share keeps its preferred height.
            least[i] = item?.MinHeight ?? (item?.FlexibleHeight > 0 ? 0 : heights[i]);
            flexible[i] = item?.FlexibleHeight ?? 0;
        }
        var room = size.Y - Padding.Y - Padding.W;
        Distribute(heights, least, flexible, room - Gaps(count));
        var used = Sum(heights) + Gaps(count);
        // Heights count upwards, so the column starts at its upper edge. With a height of 100, no
        // padding, 60 used and Align.Y 0, it starts at 60 and ends at 0.
        var top = size.Y - Padding.W - ((room - used) * (1 - Align.Y));
        for (var i = 0; i < count; i++)
        {
            var width = WidthOf(parts[i], size.X);
            var x = Padding.X + ((size.X - Padding.X - Padding.Z - width) * Align.X);
            parts[i].PutInto(new Area(x, top - heights[i], width, heights[i]));
            top -= heights[i] + Spacing;
        }
    }

    float WidthOf(Element part, float width)
    {
        // A child that is not stretched gets its preferred width, cut to the room.
        var room = width - Padding.X - Padding.Z;
        return Stretches ? room : Math.Min(room, Measure.PreferredWidth(part));
    }
}
