using System.Globalization;
using System.Text.RegularExpressions;

namespace Brinewake.Wire;

/// <summary>The name of a picture of the player's own: it tells the slot, counted from 1.</summary>
public static partial class PortraitFile
{
    public const string Path = "portraits/";

    /// <summary>How many slots a player can have, unless the server says otherwise.</summary>
    public const int MostSlots = 10;

    /// <summary>The statistic of the slots that are his.</summary>
    public const string SlotsStatistic = "customPortraitSlots";

    public static string NameOf(int slot) => string.Create(CultureInfo.InvariantCulture, $"CustomPortrait_{slot}");

    /// <summary>0 for any other name.</summary>
    public static int SlotOf(string name) =>
        Form().Match(name) is { Success: true } match ? int.Parse(match.Groups[1].ValueSpan, NumberStyles.None, CultureInfo.InvariantCulture) : 0;

    [GeneratedRegex(@"\ACustomPortrait_([1-9][0-9]?)\z")]
    private static partial Regex Form();
}
