namespace Brinewake.Engine;

/// <summary>Toggles of which one at the most is on. Nothing in the game calls it; buttons do this, of which Kit.Choose marks one.</summary>
public sealed class ToggleGroup
{
    internal List<Toggle> Members { get; } = [];

    /// <summary>Whether a tap may switch the last one off.</summary>
    public bool AllowsNone { get; init; }
    public Toggle? Selected => Members.Find(static toggle => toggle.Value);

    internal void TurnOffOthers(Toggle on)
    {
        foreach (var toggle in Members)
        {
            if (!ReferenceEquals(toggle, on))
                toggle.Value = false;
        }
    }
}
