namespace Quarvel.Corvane.Interface;

/// <summary>Gives a picture the colour of its theme.</summary>
public sealed class ImageThemeAdjuster : Component
{
    public int ThemeIndex { get; init; }

    protected override void Started() => Owner.Get<Visual>()?.Tint = ColorThemeSettings.Instance.GetColorForThemeIndex(ThemeIndex);
}
