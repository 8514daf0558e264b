namespace Quarvel.Corvane.Interface;

/// <summary>Shows one of two objects for a state.</summary>
public sealed class OnOffElement : Component
{
    public required SceneObject goOn { get; init; }
    public required SceneObject goOff { get; init; }

    /// <summary>The state at the beginning.</summary>
    public bool isOn { get; init; }

    public void Set(bool on) => (goOn.Active, goOff.Active) = (on, !on);

    /// <summary>Writes the text into both states, so that it stays when they change.</summary>
    public void SetText(string text)
    {
        foreach (var label in Owner.GetAllInTree<Label>(includeInactive: true))
            label.Text = text;
    }

    protected override void Created() => Set(isOn);
}
