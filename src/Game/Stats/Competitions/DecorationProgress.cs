namespace Quarvel.Corvane;

/// <summary>The player's points for adornments, as the results of the last tournaments have told them.</summary>
public static class DecorationProgress
{
    static IReadOnlyList<int>? ladder;

    /// <summary>Before the last results; their window adds what they have brought.</summary>
    public static int CurrentPointsWeekly { get; set; }
    public static int CurrentPointsMonthly { get; set; }
    public static int NewPointsWeekly { get; private set; }
    public static int NewPointsMonthly { get; private set; }

    /// <summary>The points that each tier needs, from the lowest tier on.</summary>
    public static IReadOnlyList<int> ListPointsProgress => ladder ?? Tournament.GetDecoProgress();

    public static void FromDictionary(Record told)
    {
        var progress = new RecordReader(told);
        told.Read("pointsProg", static steps => ladder = [.. Json.AsList(steps).Select(static needed => QVHelper.SafeIntCast(needed))]);
        CurrentPointsWeekly = progress.Int("currentPointsDecoWeekly", CurrentPointsWeekly);
        CurrentPointsMonthly = progress.Int("currentPointsDecoMonthly", CurrentPointsMonthly);
        NewPointsWeekly = progress.Int("newPointsDecoWeekly", NewPointsWeekly);
        NewPointsMonthly = progress.Int("newPointsDecoMonthly", NewPointsMonthly);
    }

    /// <summary>From 1, the best; 0 below the first step.</summary>
    public static int GetDecoTier(int points) => FindTier(ListPointsProgress, points);

    internal static int FindTier(IReadOnlyList<int> ladder, int points)
    {
        var reached = ladder.TakeWhile(needed => needed <= points).Count();
        return reached == 0 ? 0 : ladder.Count - reached + 1;
    }

    /// <summary>How far the player is within the present step, from 0 to 1. A new step begins empty.</summary>
    public static float GetProgressBarValue(int points)
    {
        var (steps, below) = (ListPointsProgress, 0);
        if (points == 0)
            return 0;
        for (var i = 0; i < steps.Count; i++)
        {
            if (points <= steps[i])
                return points == steps[i] && i < steps.Count - 1 ? 0 : (points - below) / (float)(steps[i] - below);
            below = steps[i];
        }
        return 1;
    }
}
