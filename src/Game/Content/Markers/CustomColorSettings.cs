namespace Quarvel.Corvane;

/// <summary>The colours that a hit marker can take. Stored choices are places in the list: new colours go to its end.</summary>
public sealed class CustomColorSettings
{
    public const string AssetName = "CustomColorSettings";

    /// <summary>The settings of the last read.</summary>
    static CustomColorSettings? instance;

    public static CustomColorSettings? Instance => instance = Host.Current.Assets.Load<CustomColorSettings>(AssetName);

    public List<Rgba> HitpointColors { get; } = [];

    internal static CustomColorSettings Make()
    {
        var settings = new CustomColorSettings();
        foreach (var color in (ReadOnlySpan<string>)
            ["#FF7A12", "#FF3B30", "#FF2D78", "#D14BFF", "#7A5CFF", "#3D7DFF", "#22B8FF", "#19E0D0", "#26D967", "#A4E02B", "#FFE03A", "#FFB21E", "#FFFFFF", "#9DB4C8", "#B3564A", "#5C6B78", "#C9A45C", "#2B3138"])
            settings.HitpointColors.Add(Rgba.Parse(color));
        return settings;
    }
}
