/*
 * Holds the chosen kinds of paint as bit flags in the player's preferences, and sifts lists of
 * paints by them.
 */
namespace Quarvel.Corvane.Customization;

/// <summary>Which paints the player wants to see, until he wants others.</summary>
public static class PaintJobFilter
{
    const string FilterKey = "paintJobFilter";
    const string OwnedKey = "showOwnedColorsOnly";

    public static PaintJobFilterType Filter
    {
        get => (PaintJobFilterType)PlayerPrefsWrapper.GetInt(FilterKey, (int)PaintJobFilterType.All);
        set => PlayerPrefsWrapper.SetInt(FilterKey, (int)value);
    }

    /// <summary>
    /// GetFilteredList takes no account of this; whoever shows the list has to.
    /// </summary>
    public static bool ShowsOnlyOwned { get => PlayerPrefsWrapper.GetBool(OwnedKey); set => PlayerPrefsWrapper.SetBool(OwnedKey, value); }

    /// <summary>
    /// One shared bit is enough. With All (14) less BiColor (4), 10 is left, and 10 &amp; 4 = 0
    /// hides two-colored paints.
    /// </summary>
    public static bool HasFilter(PaintJobFilterType kinds) => (Filter & kinds) != 0;

    /// <summary>Shows a kind, or hides it.</summary>
    public static void Toggle(PaintJobFilterType kind) => Filter ^= kind;

    /// <summary>
    /// Runs lazily and reads the stored filter anew for each paint, so a Toggle before the result
    /// is enumerated still counts.
    /// </summary>
    public static IEnumerable<PaintJobCode> GetFilteredList(IEnumerable<PaintJobCode> paints) =>
        paints.Where(static paint => HasFilter(KindOf(paint)));

    /// <summary>
    /// A type not named here counts as Special.
    /// </summary>
    static PaintJobFilterType KindOf(PaintJobCode paint) => paint.Type switch
    {
        PaintJobType.Plastic or PaintJobType.Metallic => PaintJobFilterType.UniColor,
        PaintJobType.PlasticLine => PaintJobFilterType.BiColor,
        _ => PaintJobFilterType.Special,
    };
}
