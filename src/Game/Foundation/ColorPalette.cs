/*
 * Holds the interface's colours in two forms: Rgba values, and rich-text tags that colour a span
 * inside a text. The first three tags repeat the hex digits of FirstColor, SecondColor and
 * ThirdColor with FF for full opacity, so a change to one form must be made in the other as well.
 */
namespace Quarvel.Corvane;

/// <summary>The interface's fixed colours and the rich-text tags that begin a span in them.</summary>
public static class ColorPalette
{
    public static readonly Rgba FirstColor = Rgba.White;
    public static readonly Rgba SecondColor = Rgba.Parse("#E8760C");
    public static readonly Rgba ThirdColor = Rgba.Parse("#090F1D");
    public static readonly Rgba ActiveColor = Rgba.Parse("#16A026");
    /// <summary>
    /// Offline, online and busy have the same values as Red, Green and Yellow, but each is parsed
    /// separately.
    /// </summary>
    public static readonly Rgba UserStateOffline = Rgba.Parse("#FF0000");
    public static readonly Rgba UserStateOnline = Rgba.Parse("#00E81B");
    public static readonly Rgba UserStateWatchingAds = Rgba.Parse("#A0A0A0");
    public static readonly Rgba UserStateReadyToPlay = Rgba.Parse("#AFF1FF");
    public static readonly Rgba UserStateBusy = Rgba.Parse("#E3CD03");
    public static readonly Rgba Green = Rgba.Parse("#00E81B");
    public static readonly Rgba Red = Rgba.Parse("#FF0000");
    public static readonly Rgba Yellow = Rgba.Parse("#E3CD03");

    public const string UITagFirstColor = "<color=#FFFFFFFF>";
    public const string UITagSecondColor = "<color=#E8760CFF>";
    public const string UITagThirdColor = "<color=#090F1DFF>";
    public const string UITagGoldColor = "<color=#D4AF37FF>";
    public const string UITagWarningColor = "<color=#FF0000FF>";
    public const string UITagOffColor = "</color>";

    /// <summary>
    /// The text goes in unescaped, so tags within it stay tags.
    /// </summary>
    public static string SecondColorTagged(string text) => UITagSecondColor + text + UITagOffColor;
    public static string GoldColorTagged(string text) => UITagGoldColor + text + UITagOffColor;
}
