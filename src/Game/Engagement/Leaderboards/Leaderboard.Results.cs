namespace Quarvel.Corvane;

/// <summary>
/// What ended competitions have brought, each in its place until its window has shown it. The server has booked it before, and tells it
/// until the id under which it came goes back to it.
/// </summary>
public static partial class Leaderboard
{
    const string ConfirmedKey = "lbresultsid";

    /// <summary>The server lets the last matches of a period come in first.</summary>
    static readonly TimeSpan bookedAfter = TimeSpan.FromMinutes(2);

    /// <summary>No two clocks are quite alike: the server's board begins anew a moment earlier or later.</summary>
    static readonly TimeSpan betweenClocks = TimeSpan.FromSeconds(10);

    /// <summary>Up to when the answers have told what has ended.</summary>
    static DateTimeOffset? toldAt;
    static readonly (string Told, string Key)[] tournamentPlaces =
    [
        ("weeklySp", "lbweeksprslt"), ("monthlySp", "lbmonthsprslt"), ("weeklyQm", "lbweekqmrslt"), ("monthlyQm", "lbmonthqmrslt"),
    ];
    static readonly (string Told, string Key)[] championshipPlaces =
    [
        ("weeklyQm", "champlbweekqmrslt"), ("monthlyQm", "champlbmonthqmrslt"), ("weeklySp", "champlbweeksprslt"),
        ("monthlySp", "champlbmonthsprslt"), ("seasonBr", "brmatchseasonrslt"),
    ];
    static readonly (string Told, string Key)[] ratedPlaces = [("weeklyBr", "brmatchweekrslt")];

    public static Record? WeeklySinglePlayerResults { get => Read("lbweeksprslt"); set => Keep("lbweeksprslt", value); }
    public static Record? MonthlySinglePlayerResults { get => Read("lbmonthsprslt"); set => Keep("lbmonthsprslt", value); }
    public static Record? WeeklyQuickmatchResults { get => Read("lbweekqmrslt"); set => Keep("lbweekqmrslt", value); }
    public static Record? MonthlyQuickmatchResults { get => Read("lbmonthqmrslt"); set => Keep("lbmonthqmrslt", value); }
    public static Record? ChampionshipWeeklyQuickmatchResults { get => Read("champlbweekqmrslt"); set => Keep("champlbweekqmrslt", value); }
    public static Record? ChampionshipMonthlyQuickmatchResults { get => Read("champlbmonthqmrslt"); set => Keep("champlbmonthqmrslt", value); }
    public static Record? ChampionshipWeeklySingleplayerResults { get => Read("champlbweeksprslt"); set => Keep("champlbweeksprslt", value); }
    public static Record? ChampionshipMonthlySingleplayerResults { get => Read("champlbmonthsprslt"); set => Keep("champlbmonthsprslt", value); }
    public static Record? BattleRatedMatchWeeklyResults { get => Read("brmatchweekrslt"); set => Keep("brmatchweekrslt", value); }
    public static Record? BattleRatedMatchSeasonResults { get => Read("brmatchseasonrslt"); set => Keep("brmatchseasonrslt", value); }

    /// <summary>The id of the last results that are stored here; the next request for the general parameters tells it.</summary>
    public static string? StoredResultsId => PlayerPrefsWrapper.HasKey(ConfirmedKey) ? PlayerPrefsWrapper.GetString(ConfirmedKey) : null;

    /// <summary>
    /// A program runs for days: when a week or a month has ended since the server last told its parameters, they are asked for again, and bring
    /// the results.
    /// </summary>
    public static void AskForEnded()
    {
        if (toldAt is not { } told || !BAASManager.IsAvailable || IsSamePeriod(told, Host.Current.Clock.Now - bookedAfter))
            return;
        toldAt = null; // until the answer comes
        if (Competition.OfWeek(told).VersionId != Competition.OfWeek(Host.Current.Clock.Now).VersionId)
            Profile.Instance.WeeklyQuickMatchRank = -1; // plates show no place of an earlier week
        BAASManager.Instance.GetGeneralParameters(static () => { }, _ => toldAt = told);
    }

    /// <summary>Whether a week or a month has ended since then, so that what was loaded is no longer the running one.</summary>
    public static bool HasEndedSince(DateTimeOffset then) => !IsSamePeriod(then - betweenClocks, Host.Current.Clock.Now - betweenClocks);

    /// <summary>Takes all results of an answer, in one save with the id that confirms them.</summary>
    public static void ProcessResults(Record answer)
    {
        toldAt = Host.Current.Clock.Now - bookedAfter;
        if (answer.GetValueOrDefault("resultsId") is not string id || id == StoredResultsId)
            return;
        PlayerPrefsWrapper.SaveTogether(() =>
        {
            answer.Read("tournamentResults", static told => ProcessTournamentResults(Json.AsRecord(told)));
            answer.Read("championshipResults", static told => ProcessChampionshipResults(Json.AsRecord(told)));
            answer.Read("battleRatedMatchResults", static told => ProcessBattleRatedMatchResults(Json.AsRecord(told)));
            PlayerPrefsWrapper.SetString(ConfirmedKey, id);
        });
    }

    public static void ProcessTournamentResults(Record told)
    {
        Take(told, tournamentPlaces);
        told.Read("progress", static progress => DecorationProgress.FromDictionary(Json.AsRecord(progress)));
    }

    public static void ProcessChampionshipResults(Record told)
    {
        foreach (var result in Take(told, championshipPlaces))
            AwardedTitle.ProcessAwardedTitleFromTournamentResponse(result);
    }

    public static void ProcessBattleRatedMatchResults(Record told) => Take(told, ratedPlaces);

    /// <summary>For the next player.</summary>
    public static void Forget()
    {
        foreach (var (_, key) in (IEnumerable<(string, string Key)>)[.. tournamentPlaces, .. championshipPlaces, .. ratedPlaces, .. versions])
            PlayerPrefsWrapper.DeleteKey(key);
        PlayerPrefsWrapper.DeleteKey(ConfirmedKey);
        ForgetProgress();
    }

    static bool IsSamePeriod(DateTimeOffset one, DateTimeOffset other) =>
        (Competition.OfWeek(one).VersionId, Competition.OfMonth(one).VersionId)
        == (Competition.OfWeek(other).VersionId, Competition.OfMonth(other).VersionId);

    static List<Record> Take(Record told, (string Told, string Key)[] places)
    {
        var results = new List<Record>();
        foreach (var (name, key) in places)
        {
            if (told.GetValueOrDefault(name) is not Record result)
                continue;
            Keep(key, result);
            results.Add(result);
        }
        return results;
    }

    static Record? Read(string key) => PlayerPrefsWrapper.HasKey(key) ? StoredDocument.ReadRecord(key) : null;

    static void Keep(string key, Record? result)
    {
        if (result is null)
            PlayerPrefsWrapper.DeleteKey(key);
        else
            StoredDocument.Write(key, result);
    }
}
