namespace Quarvel.Corvane;

/// <summary>The interface's fixed colours and the rich-text tags that begin a span in them.</summary>
public static class ColorPalette
{
    public static readonly Rgba SecondColor = Rgba.Parse("#E8760C");
    public static readonly Rgba UserStateOnline = Rgba.Parse("#00E81B");
    public static readonly Rgba UserStateWatchingAds = Rgba.Parse("#A0A0A0");
    public static readonly Rgba UserStateReadyToPlay = Rgba.Parse("#AFF1FF");
    public static readonly Rgba UserStateBusy = Rgba.Parse("#E3CD03");
    public static readonly Rgba Green = Rgba.Parse("#00E81B");
    public static readonly Rgba Red = Rgba.Parse("#FF0000");
    public static readonly Rgba Yellow = Rgba.Parse("#E3CD03");

    public const string UITagSecondColor = "<color=#E8760CFF>";
    public const string UITagOffColor = "</color>";

    public static string SecondColorTagged(string text) => UITagSecondColor + text + UITagOffColor;
}
