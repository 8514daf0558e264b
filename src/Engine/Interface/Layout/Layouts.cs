namespace Brinewake.Engine;

/// <summary>The elements whose children want to be arranged. Each is done with all below it, from the top down.</summary>
sealed class Layouts
{
    readonly HashSet<Element> asked = [];
    readonly List<Element> now = [];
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
        now.AddRange(asked);
        asked.Clear();
        isRunning = true;
        try
        {
            foreach (var element in now)
            {
                if (!element.IsDestroyed)
                    ArrangeTree(element.Owner);
            }
        }
        finally
        {
            isRunning = false;
            now.Clear();
        }
    }

    /// <summary>Arranges an element and all below it at once.</summary>
    public void Run(Element element)
    {
        var outer = isRunning;
        isRunning = true;
        ArrangeTree(element.Owner);
        isRunning = outer;
    }

    static void ArrangeTree(SceneObject at)
    {
        if (!at.ActiveInTree || at.Element is not { } element)
            return;
        element.Fitter?.Fit(element);
        element.Arranger?.Arrange(element);
        for (var i = 0; i < at.Children.Count; i++)
            ArrangeTree(at.Children[i]);
    }
}
