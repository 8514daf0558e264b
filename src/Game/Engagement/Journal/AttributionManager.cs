/*
 * Turns finished matches, server counts, watched videos and advertisement revenue into named
 * events, all of which go through the private Log to LogAlways of the Tracker. The one thing kept
 * here is the qualifying count in the preferences, by which a newly reached count is told from one
 * already seen.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>The few steps by which one tells whether somebody who has come stays.</summary>
public static class AttributionManager
{
    const string QualifyingKey = "[attributionManager]QualifyingMatchCount";

    /// <summary>How many qualifying matches the server had counted when it was last asked.</summary>
    public static int StoredQualifyingMatchCount
    {
        get => PlayerPrefsWrapper.GetInt(QualifyingKey);
        private set => PlayerPrefsWrapper.Note(QualifyingKey, value);
    }

    public static void OnGameFinished(FinalResultData results)
    {
        // A rise from rank 3 to 5 logs rank_5_achieved and nothing for 4; in the first session
        // first_session_rank_5_achieved goes ahead of it.
        var (before, now) = MatchTracking.FindRanks(results);
        if (now > before && Tracker.IsFirstSession && now is >= 4 and <= 10)
            Log(FormattableString.Invariant($"first_session_rank_{now}_achieved"));
        if (now > before)
            Log(FormattableString.Invariant($"rank_{now}_achieved"));
        Log("total_games_played");
        var games = Profile.Instance.Statistics.GamesTotal;
        if (games is 100 or 200 or 300)
            Log(FormattableString.Invariant($"total_games_played_{games}"));
    }

    /// <summary>The server has told what it counts for the player.</summary>
    public static void OnBackendStatisticsProcessed()
    {
        var (stored, current) = (StoredQualifyingMatchCount, QuickMatchSettings.CurrentQualificationQMGames);
        // The stored count only rises, so an answer that comes twice cannot log the end of
        // qualifying again.
        if (stored >= current)
            return;
        // From a stored 0 straight to the full count nothing is logged, merely stored: the steps
        // towards it were not seen here.
        if (stored != 0 && current == QuickMatchSettings.MAXQualificationQMGames)
            Log("quickmatch_qualifying_finished");
        StoredQualifyingMatchCount = current;
    }

    public static void OnRewardedVideoWatched(string location) => Log("rewarded_video_watched", ("location", location));
    public static void OnInterstitialImpression() => Log("interstitial_impression");

    public static void OnAdImpressionRevenue(AdImpression impression)
    {
        // Revenue that is null or 0 sends no event.
        if (impression.Revenue is > 0 and var revenue)
            Log("ad_revenue", ("platform", AdImpression.Platform), ("currency", AdImpression.Currency), ("amount", revenue));
    }

    static void Log(string name, params ReadOnlySpan<(string Name, object Value)> attributes) => Tracker.Instance.LogAlways(name, attributes);
}
