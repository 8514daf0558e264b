namespace Quarvel.Corvane;

/// <summary>
/// The running competitions, as the server has told of them last. Before it has, and when one has ended since, the calendar says which runs.
/// </summary>
public static class Tournament
{
    const string NoTier = "NA";
    static readonly string[] places = ["1.", "2.", "3.", "4. - 10.", "11. - 100.", "TOP 10%", "TOP 30%", "TOP 50%", "TOP 75%"];
    static TournamentInfo? quickmatchWeekly;
    static TournamentInfo? quickmatchMonthly;
    static TournamentInfo? singlePlayerWeekly;
    static TournamentInfo? singlePlayerMonthly;
    static TournamentInfo? battleRatedMatchSeason;

    /// <summary>The points for adornments that each tier needs, from the lowest tier on.</summary>
    static IReadOnlyList<int> ladder = [100, 200, 300, 400, 800, 1600, 3200];

    public static TournamentInfo TournamentInfoQuickmatchWeekly => Find(ref quickmatchWeekly, static running => running.WeeklyQm);
    public static TournamentInfo TournamentInfoQuickmatchMonthly => Find(ref quickmatchMonthly, static running => running.MonthlyQm);
    public static TournamentInfo TournamentInfoSinglePlayerWeekly => Find(ref singlePlayerWeekly, static running => running.WeeklySp);
    public static TournamentInfo TournamentInfoSinglePlayerMonthly => Find(ref singlePlayerMonthly, static running => running.MonthlySp);
    public static TournamentInfo TournamentInfoBattleRatedMatchSeason => Find(ref battleRatedMatchSeason, static running => running.SeasonBr);

    /// <summary>Takes what the server tells, at the login and after a match; what it leaves out stays.</summary>
    public static void ProcessTournamentInfo(Record told)
    {
        Take("weeklyQm", ref quickmatchWeekly);
        Take("monthlyQm", ref quickmatchMonthly);
        Take("weeklySp", ref singlePlayerWeekly);
        Take("monthlySp", ref singlePlayerMonthly);
        Take("seasonBr", ref battleRatedMatchSeason);
        if (told.GetValueOrDefault("weeklyQm") is Record)
            Profile.Instance.WeeklyQuickMatchRank = quickmatchWeekly is { Enrolled: true } week ? week.Rank : -1; // a new week has no place yet

        void Take(string key, ref TournamentInfo? info)
        {
            if (told.GetValueOrDefault(key) is Record competition)
                info = new TournamentInfo(competition);
        }
    }

    public static void SetDecoProgress(IEnumerable<object?> points) => ladder = [.. points.Select(static needed => QVHelper.SafeIntCast(needed))];
    public static IReadOnlyList<int> GetDecoProgress() => ladder;

    /// <summary>The points that a tier needs. Tier 1 is the best, and the lowest has the number of the ladder's steps.</summary>
    public static int GetPointsForDecoProgressTier(int tier) =>
        ladder.Count == 0 || tier < 0 ? 0 : ladder[Math.Clamp(ladder.Count - tier, 0, ladder.Count - 1)];

    /// <summary>0 below the first step.</summary>
    public static int GetCurrentTierForDecoProgressPoints(int points) => DecorationProgress.FindTier(ladder, points);

    public static int GetNextTierForDecoProgressPoints(int points) =>
        ladder.Count == 0 ? 0 : GetNextHigherTier(GetCurrentTierForDecoProgressPoints(points));

    public static int GetNextHigherTier(int currentTier) => currentTier == 0 ? ladder.Count : Math.Max(1, currentTier - 1);

    /// <summary>The places of a tier in weekly and monthly tournaments, which have seven.</summary>
    public static string GetTournamentTierDescription(int tier) => tier is >= 1 and <= 7 ? places[tier - 1] : NoTier;

    /// <summary>The same for championships, which have nine.</summary>
    public static string GetChampionshipTierDescription(int tier) => places.ElementAtOrDefault(tier - 1) ?? "";

    /// <summary>The places of a tier as the player reads them: "Second place", "Places 11 to 100".</summary>
    public static string NameTier(int tier) =>
        tier >= 1 && tier <= places.Length ? Texts.Of(FormattableString.Invariant($"Social/placementDescription_tier{tier}")) : "";

    /// <summary>A single place: the first three have names.</summary>
    public static string NamePlace(int place) => place is >= 1 and <= 3 ? NameTier(place) : Texts.Of("Ranking/Place {place}", ("place", place));

    static TournamentInfo Find(ref TournamentInfo? told, Func<RunningCompetitions, Competition> pick)
    {
        var now = Host.Current.Clock.Now;
        return told?.HasEnded(now.LocalDateTime) == false ? told : told = TournamentInfo.Of(pick(RunningCompetitions.At(now)));
    }
}
