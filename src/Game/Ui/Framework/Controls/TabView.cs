namespace Quarvel.Corvane.Interface;

/// <summary>Headings of which each opens a pane below them. A pane is made when it is first opened.</summary>
public sealed class TabView : Component, IKeepsState
{
    const float FadeSeconds = 0.2f;
    readonly List<(NormalToggleButton Heading, Action<SceneObject> Build)> tabs = [];
    readonly Dictionary<int, SceneObject> panes = [];

    public required SceneObject Headings { get; init; }
    public required SceneObject Panes { get; init; }

    /// <summary>Another tab is open.</summary>
    public event Action? Opened;

    /// <summary>The open tab, from 0 in the order in which they were added.</summary>
    public int Chosen { get; private set; } = -1;

    /// <summary>Adds a tab; the first one opens at once. What it returns can carry a badge.</summary>
    public NormalToggleButton Add(string term, Action<SceneObject> build)
    {
        var number = tabs.Count;
        var heading = Kit.Tab(Headings, term, () => Open(number));
        tabs.Add((heading, build));
        if (number == 0)
            Open(0);
        return heading;
    }

    public void Open(int number)
    {
        if (Chosen == number)
            return;
        Chosen = number;
        for (var i = 0; i < tabs.Count; i++)
            tabs[i].Heading.IsOn = i == number;
        if (!panes.TryGetValue(number, out var pane))
        {
            pane = panes[number] = Kit.Column(Panes, tabs[number].Heading.Owner.Name).Sized(share: 1);
            pane.Add(new ElementGroup());
            tabs[number].Build(pane);
        }
        foreach (var other in panes.Values)
            other.Active = other == pane;
        var group = pane.Get<ElementGroup>()!;
        Tween.Kill(group);
        group.Opacity = 0;
        group.FadeTo(1, FadeSeconds).InRealTime();
        Opened?.Invoke();
    }

    object IKeepsState.State { get => Chosen; set => Open(Math.Min((int)value, tabs.Count - 1)); }
}
