namespace Brinewake.Engine;

/// <summary>The elements whose children want to be arranged. Each is done with all below it, from the top down.</summary>
sealed class Layouts
{
    readonly HashSet<Element> asked = [];
    readonly List<Element> uppermost = [];
    bool isRunning;

    public void Add(Element element)
    {
        if (!isRunning)
            asked.Add(element);
    }

    public void Run()
    {
        if (asked.Count == 0 || isRunning)
            return;
        foreach (var element in asked)
        {
            if (!element.IsDestroyed && !IsBelowAnother(element))
                uppermost.Add(element);
        }
        asked.Clear();
        foreach (var element in uppermost)
            Run(element);
        uppermost.Clear();
    }

    /// <summary>Arranges an element and all below it at once.</summary>
    public void Run(Element element)
    {
        var outer = isRunning;
        isRunning = true;
        ArrangeTree(element.Owner);
        isRunning = outer;
    }

    /// <summary>Whoever stands below another one that asked is arranged with it, once.</summary>
    bool IsBelowAnother(Element element)
    {
        for (var above = element.ParentElement; above is not null; above = above.ParentElement)
        {
            if (asked.Contains(above))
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
