namespace Quarvel.Corvane;

/// <summary>Shows moving water where the player wants it; it costs the machine most.</summary>
public sealed class OceanEnvironment : Component
{
    public static event Action? OnOceanEffectChanged;

    public required SceneObject waterEffect { get; init; }

    /// <summary>The water lies under a board, for which there is a switch of its own.</summary>
    public bool targetIsGrid { get; init; }

    public static bool IsEnabled => Options.GameOptions.enableWaterEffect && !Options.IsLowDisplaySettings;
    public bool ShowEffect => IsEnabled && (!targetIsGrid || Options.GameOptions.enableWaterEffectForGrid);

    public static void RaiseOceanEffectChangedEvent() => OnOceanEffectChanged?.Invoke();

    protected override void Created()
    {
        OnOceanEffectChanged += OnEffectChanged;
        OnEffectChanged();
    }

    protected override void Destroyed() => OnOceanEffectChanged -= OnEffectChanged;

    void OnEffectChanged() => waterEffect.Active = ShowEffect;
}
