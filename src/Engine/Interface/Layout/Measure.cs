namespace Brinewake.Engine;

/// <summary>Asks an element how large it wants to be.</summary>
static class Measure
{
    public static LayoutItem? Item(Element element) => element.Owner.Get<LayoutItem>();

    public static bool TakesPart(SceneObject child) =>
        child.Active && child.Element is not null && child.Get<LayoutItem>() is not { IsIgnored: true };

    public static float MinWidth(Element element)
    {
        var item = Item(element);
        var width = item?.MinWidth ?? Content(element)?.MinWidth ?? (item is null ? element.OwnSize.X : 0);
        Tell(element)?.MinWidth = width;
        return width;
    }

    public static float PreferredWidth(Element element)
    {
        var item = Item(element);
        var width = Math.Max(item?.MinWidth ?? 0, item?.PreferredWidth ?? Content(element)?.PreferredWidth ?? element.OwnSize.X);
        Tell(element)?.PreferredWidth = width;
        return width;
    }

    public static float PreferredHeight(Element element, float width)
    {
        var item = Item(element);
        var height = Math.Max(item?.MinHeight ?? 0, item?.PreferredHeight ?? Content(element)?.PreferredHeight(width) ?? element.OwnSize.Y);
        Tell(element)?.Height = (width, height);
        return height;
    }

    /// <summary>Only what is asked during an arrangement was acted upon.</summary>
    static Wishes? Tell(Element element) => Host.Current.Layouts.IsRunning ? element.Told ??= new Wishes() : null;

    /// <summary>What the element is there for: the group that arranges its children, else what was added last and so lies above its ground.</summary>
    static IMeasured? Content(Element element)
    {
        if (element.Arranger is IMeasured group)
            return group;
        var components = element.Owner.Components;
        for (var i = components.Count - 1; i >= 0; i--)
        {
            if (components[i] is IMeasured measured && components[i].On && measured is not Arranger)
                return measured;
        }
        return null;
    }
}
