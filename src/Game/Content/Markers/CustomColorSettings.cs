namespace Quarvel.Corvane.Customization;

/// <summary>The colours among which players choose for their hits. Stored as their places in this list.</summary>
public static class CustomColorSettings
{
    static readonly string[] hitpointColors =
    [
        "#ff7a24", "#ff4338", "#ffc02e", "#fff04d", "#b4f03c", "#4fdc5a", "#2fe0b0", "#38d6ff", "#3f94ff", "#6a63ff", "#a95cff", "#ef57e6", "#ff5c97",
        "#ffffff", "#d4523f", "#20303f",
    ];

    public static int Count => hitpointColors.Length;

    /// <summary>A number that does not exist gives the first colour: peers may know more of them.</summary>
    public static Rgba GetHitpointColor(int index) => Rgba.Parse(hitpointColors[index >= 0 && index < hitpointColors.Length ? index : 0]);
}
