namespace Brinewake.Server.Boards;

/// <summary>A week without the required rated matches costs a tier.</summary>
static class RatedWeeks
{
    /// <param name="played">The last week in which the player has played enough.</param>
    /// <param name="week">The running one, in which he still may.</param>
    public static int FindRating(int rating, int played, int week)
    {
        for (var missed = played + 1; missed < week; missed++)
        {
            var lower = RatedTier.FindLower(rating, isSeason: false);
            if (lower == rating)
                break;
            rating = lower;
        }
        return rating;
    }
}
