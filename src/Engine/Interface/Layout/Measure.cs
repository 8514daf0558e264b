namespace Brinewake.Engine;

/// <summary>Asks an element how large it wants to be.</summary>
static class Measure
{
    public static LayoutItem? Item(Element element) => element.Owner.Get<LayoutItem>();

    public static bool TakesPart(SceneObject child) => child.Active && child.Element is not null && child.Get<LayoutItem>() is not { IsIgnored: true };

    public static float MinWidth(Element element) => Item(element)?.MinWidth ?? Content(element)?.MinWidth ?? 0;

    public static float PreferredWidth(Element element)
    {
        var item = Item(element);
        return Math.Max(item?.MinWidth ?? 0, item?.PreferredWidth ?? Content(element)?.PreferredWidth ?? element.Width);
    }

    public static float PreferredHeight(Element element, float width)
    {
        var item = Item(element);
        return Math.Max(item?.MinHeight ?? 0, item?.PreferredHeight ?? Content(element)?.PreferredHeight(width) ?? element.Height);
    }

    static IMeasured? Content(Element element)
    {
        foreach (var component in element.Owner.Components)
        {
            if (component is IMeasured measured && component.On)
                return measured;
        }
        return null;
    }
}
