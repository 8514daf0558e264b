/*
 * Builds a box of fixed height with a tinted picture for its ground and a caption set in by a gap;
 * Make puts it into a list, and Init then gives it its words and colour.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>A heading between the rows of a list.</summary>
public sealed class HeadlineListEntry : Component
{
    readonly Picture background;
    readonly Label text;

    HeadlineListEntry(SceneObject holder)
    {
        background = holder.Add(new Picture());
        text = Kit.Caption(holder);
        text.Owner.Element!.Fill(Look.Gap, 0, Look.Gap, 0);
    }

    public static HeadlineListEntry Make(SceneObject list)
    {
        var holder = Kit.Box(list, "Heading", height: 30);
        return holder.Add(new HeadlineListEntry(holder));
    }

    public void Init(string headline, Rgba backgroundColor) => (text.Text, background.Tint) = (headline, backgroundColor);
}
