namespace Quarvel.Corvane;

/// <summary>Shows moving water where the player wants it; it costs the machine most.</summary>
public sealed class OceanEnvironment : Component
{
    public static event Action? OnOceanEffectChanged;

    public required SceneObject WaterEffect { get; init; }

    /// <summary>The water lies under a board, for which there is a switch of its own.</summary>
    public bool TargetIsGrid { get; init; }

    public static bool IsEnabled => Options.GameOptions.EnableWaterEffect && !Options.IsLowDisplaySettings;
    public bool ShowEffect => IsEnabled && (!TargetIsGrid || Options.GameOptions.EnableWaterEffectForGrid);

    public static void RaiseOceanEffectChangedEvent() => OnOceanEffectChanged?.Invoke();

    protected override void Created()
    {
        OnOceanEffectChanged += OnEffectChanged;
        OnEffectChanged();
    }

    protected override void Destroyed() => OnOceanEffectChanged -= OnEffectChanged;

    void OnEffectChanged() => WaterEffect.Active = ShowEffect;
}
