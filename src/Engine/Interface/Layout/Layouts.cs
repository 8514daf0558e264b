namespace Brinewake.Engine;

/// <summary>
/// The elements in which something has changed. Each change goes up as far as a group feels it; from there all below is arranged, from
/// the top down.
/// </summary>
sealed class Layouts
{
    readonly HashSet<Element> asked = [];
    readonly HashSet<Element> climbed = [];
    readonly HashSet<Element> tops = [];

    public bool IsRunning { get; private set; }

    public void Add(Element element)
    {
        if (!IsRunning)
            asked.Add(element);
    }

    public void Run()
    {
        if (asked.Count == 0 || IsRunning)
            return;
        foreach (var element in asked)
            Climb(element);
        asked.Clear();
        climbed.Clear();
        foreach (var element in tops)
        {
            if (!IsBelowAnother(element))
                Run(element);
        }
        tops.Clear();
    }

    /// <summary>Arranges an element and all below it at once.</summary>
    public void Run(Element element)
    {
        var outer = IsRunning;
        IsRunning = true;
        ArrangeTree(element.Owner);
        IsRunning = outer;
    }

    /// <summary>Where another change has passed already, that one goes on.</summary>
    void Climb(Element element)
    {
        while (!element.IsDestroyed && climbed.Add(element))
        {
            if (!IsFelt(element))
            {
                if (element.Arranges)
                    tops.Add(element);
                return;
            }
            element = element.ParentElement!;
        }
    }

    /// <summary>Whether the group around an element would arrange it otherwise than last time.</summary>
    static bool IsFelt(Element element)
    {
        if (element.ParentElement is not { Arranges: true } || !Measure.TakesPart(element.Owner))
            return false;
        return element.Told is not { } told
            || (told.MinWidth is { } least && least != Measure.MinWidth(element))
            || (told.PreferredWidth is { } width && width != Measure.PreferredWidth(element))
            || (told.Height is { } height && height.Wish != Measure.PreferredHeight(element, height.For));
    }

    /// <summary>Whoever stands below another one is arranged with it, once.</summary>
    bool IsBelowAnother(Element element)
    {
        for (var above = element.ParentElement; above is not null; above = above.ParentElement)
        {
            if (tops.Contains(above))
                return true;
        }
        return false;
    }

    static void ArrangeTree(SceneObject at)
    {
        if (!at.ActiveInTree || at.Element is not { } element)
            return;
        try
        {
            element.Fitter?.Fit(element);
            element.Arranger?.Arrange(element);
        }
        catch (Exception exception)
        {
            Host.Current.Log.Error($"The layout of {at.Path} failed", exception);
        }
        for (var i = 0; i < at.Children.Count; i++)
            ArrangeTree(at.Children[i]);
    }
}
