namespace Quarvel.Corvane.Interface;

/// <summary>Shows one of two objects for a state.</summary>
public sealed class OnOffElement : Component
{
    public required SceneObject GoOn { get; init; }
    public required SceneObject GoOff { get; init; }

    /// <summary>The state at the beginning.</summary>
    public bool IsOn { get; init; }

    public void Set(bool on) => (GoOn.Active, GoOff.Active) = (on, !on);

    /// <summary>Writes the text into both states, so that it stays when they change.</summary>
    public void SetText(string text)
    {
        foreach (var label in Owner.GetAllInTree<Label>(includeInactive: true))
            label.Text = text;
    }

    protected override void Created() => Set(IsOn);
}
