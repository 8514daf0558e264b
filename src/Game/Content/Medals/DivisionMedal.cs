using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>The medal for a week in a division of rated matches, with one of the first places on it.</summary>
static class DivisionMedal
{
    public static Image Get(int rank) => Host.Current.Assets.GetOrMake<Image>(FormattableString.Invariant($"DivisionMedal/{rank}"), () => new DrawnImage(
        MedalPainter.Width, MedalPainter.Height, canvas => MedalPainter.Paint(
            canvas, "cross", rank switch { 1 => "gold", 2 or 3 => "silver", _ => "bronze" }, ("12284a", "7fd4e8"),
            rank is >= 1 and <= 9 ? rank.ToString(CultureInfo.InvariantCulture) : "star", flag: null)));
}
