using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The parts of which every screen is made, one line each. Inside a card, a row or a column they find their own place;
/// elsewhere they fill their parent, or take the size asked for and stand in its middle.
/// A part is named after its term's key, so that a test taps "Card/Yes".
/// </summary>
public static partial class Kit
{
    static readonly Vector2 middle = new(0.5f);

    /// <summary>What a part asks of the row or column around it: a size, and a share of the room that is left.</summary>
    public static T Sized<T>(this T part, float? width = null, float? height = null, float? share = null) where T : Component
    {
        part.Owner.Sized(width, height, share);
        return part;
    }

    public static SceneObject Sized(this SceneObject part, float? width = null, float? height = null, float? share = null)
    {
        var item = part.GetOrAdd<LayoutItem>();
        if (width is { } wide)
            item.PreferredWidth = item.MinWidth = wide;
        if (height is { } high)
            item.PreferredHeight = item.MinHeight = high;
        if (share is { } part1)
            (item.FlexibleWidth, item.FlexibleHeight) = (part1, part1);
        if (!IsArranged(part.Parent) && part.Element is { } element)
            element.Size = new Vector2(width ?? element.Width, height ?? element.Height);
        else
            part.Element?.RequestLayout();
        return part;
    }

    /// <summary>An element without a look of its own.</summary>
    public static SceneObject Box(SceneObject parent, string name = "Box", float? width = null, float? height = null)
    {
        var box = new SceneObject(name, parent);
        var element = box.Add(new Element());
        if (IsArranged(parent))
        {
            if (width is not null || height is not null)
                box.Add(new LayoutItem { PreferredWidth = width, MinWidth = width, PreferredHeight = height, MinHeight = height });
            return box;
        }
        element.Fill();
        if (width is { } wide)
            (element.AnchorMin, element.AnchorMax, element.SizeDelta) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(wide, 0));
        if (height is { } high)
        {
            (element.AnchorMin, element.AnchorMax) = (element.AnchorMin with { Y = 0.5f }, element.AnchorMax with { Y = 0.5f });
            element.SizeDelta = element.SizeDelta with { Y = high };
        }
        return box;
    }

    /// <summary>A part that turns with its window has a row and a column, one of them off.</summary>
    static bool IsArranged(SceneObject? parent) => parent?.GetAll<Arranger>().Any(static arranger => arranger.On) is true;

    static string NameOf(string? name, string? term, string fallback) => name ?? (term is null ? fallback : term[(term.LastIndexOf('/') + 1)..]);
}
