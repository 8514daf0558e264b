/*
 * Supplies the tint of a theme by its index, from a settings asset if there is one and otherwise
 * from an instance made on demand.
 */
namespace Quarvel.Corvane;

/// <summary>Colours of pictures that suit the moving sea or the plain background.</summary>
public sealed class ColorThemeSettings
{
    public const string SettingsAssetName = "ColorThemeSettings";

    public static ColorThemeSettings Instance => Host.Current.Assets.Has<ColorThemeSettings>(SettingsAssetName)
        ? Host.Current.Assets.Load<ColorThemeSettings>(SettingsAssetName)!
        : Host.Current.Assets.GetOrMake(SettingsAssetName, static () => new ColorThemeSettings());

    /// <summary>
    /// Empty on an instance made on demand, where even index 0 logs the error and gives white.
    /// </summary>
    public List<ColorThemeColor> Themes { get; } = [];

    public Rgba GetColorForThemeIndex(int index)
    {
        if (index < Themes.Count)
            return Options.GameOptions.EnableWaterEffect ? Themes[index].OceanEnvironmentColor : Themes[index].DefaultEnvironmentColor;
        Host.Current.Log.Error($"Index out of range! {index}");
        return Rgba.White;
    }
}
