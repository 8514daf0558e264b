namespace Quarvel.Corvane;

/// <summary>Colours of pictures that suit the moving sea or the plain background.</summary>
public sealed class ColorThemeSettings
{
    public const string SettingsAssetName = "ColorThemeSettings";

    public static ColorThemeSettings Instance => Host.Current.Assets.Has<ColorThemeSettings>(SettingsAssetName)
        ? Host.Current.Assets.Load<ColorThemeSettings>(SettingsAssetName)!
        : Host.Current.Assets.GetOrMake(SettingsAssetName, static () => new ColorThemeSettings());

    public List<ColorThemeColor> themes { get; } = [];

    public Rgba GetColorForThemeIndex(int index)
    {
        if (index < themes.Count)
            return Options.GameOptions.enableWaterEffect ? themes[index].oceanEnvironmentColor : themes[index].defaultEnvironmentColor;
        Host.Current.Log.Error($"Index out of range! {index}");
        return Rgba.White;
    }
}
