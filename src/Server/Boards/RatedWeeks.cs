using System.Globalization;
using Brinewake.Server.Content;

namespace Brinewake.Server.Boards;

/// <summary>A week without the required rated matches costs a tier, unless nobody could play them.</summary>
static class RatedWeeks
{
    /// <summary>The weeks in which rated matches were closed. Each is noted in constants.json by one of its days.</summary>
    public static IReadOnlySet<int> FindClosed(ContentFiles content)
    {
        var weeks = new HashSet<int>();
        foreach (var noted in new RecordReader(content.Read<Record>("constants")).Part("BattleRatedGameSettings").List("ClosedWeeks"))
        {
            if (DateTimeOffset.TryParse(noted as string, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var day))
                weeks.Add(Competition.OfWeek(day).VersionId);
        }
        return weeks;
    }

    /// <param name="played">The last week in which the player has played enough.</param>
    /// <param name="week">The running one, in which he still may.</param>
    public static int FindRating(int rating, int played, int week, IReadOnlySet<int> closed)
    {
        for (var missed = played + 1; missed < week; missed++)
        {
            if (closed.Contains(missed))
                continue;
            var lower = RatedTier.FindLower(rating, isSeason: false);
            if (lower == rating)
                break;
            rating = lower;
        }
        return rating;
    }
}
