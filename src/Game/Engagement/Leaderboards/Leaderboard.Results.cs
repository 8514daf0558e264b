namespace Quarvel.Corvane;

/// <summary>
/// What ended competitions have brought, as presents. The server has booked it before, and tells it until the id under which it came goes back
/// to it.
/// </summary>
public static partial class Leaderboard
{
    const string StoredKey = "lbresults";

    /// <summary>More players than ever share a device.</summary>
    const int MostAccounts = 20;

    /// <summary>In the content of a result's present.</summary>
    public const string ResultKey = "result";
    public const string PointsBeforeKey = "pointsBefore";
    public const string BoardKey = "board";
    public const string ChampionshipKey = "championship";

    /// <summary>In a result: the server counts first places before it tells of them.</summary>
    public const string HadLaurelKey = "hadLaurel";

    /// <summary>The server lets the last matches of a period come in first.</summary>
    static readonly TimeSpan bookedAfter = TimeSpan.FromMinutes(2);

    /// <summary>No two clocks are quite alike: the server's board begins anew a moment earlier or later.</summary>
    static readonly TimeSpan betweenClocks = TimeSpan.FromSeconds(10);

    /// <summary>In the order in which the player reads of them.</summary>
    static readonly string[] tournaments = ["weeklyQm", "monthlyQm", "weeklySp", "monthlySp"];
    static readonly (string Told, LeaderboardType Board, LeaderboardChampionshipType Championship)[] championships =
    [
        ("weeklySp", LeaderboardType.Singleplayer, LeaderboardChampionshipType.Weekly),
        ("weeklyQm", LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly),
        ("monthlySp", LeaderboardType.Singleplayer, LeaderboardChampionshipType.Championship),
        ("monthlyQm", LeaderboardType.Quickmatch, LeaderboardChampionshipType.Championship),
        ("seasonBr", LeaderboardType.BattleRatedMatch, LeaderboardChampionshipType.Championship),
    ];

    /// <summary>Up to when the answers have told what has ended.</summary>
    static DateTimeOffset? toldAt;

    /// <summary>The id of the last results that are stored here for this account; the next request for the general parameters tells it.</summary>
    public static string? StoredResultsId => Stored.GetValueOrDefault("id") as string;

    /// <summary>What the last answer with results has told this account, so that nothing counts as new that comes once more.</summary>
    static Record Stored => StoredDocument.ReadRecord(StoredKey).GetValueOrDefault(Account) as Record ?? [];

    /// <summary>Before the login has ended, it is that of the last one.</summary>
    static string Account => BAASManager.Existing?.Account.BaasId ?? BAASManager.RememberedProfileId ?? "";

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
            var all = StoredDocument.ReadRecord(StoredKey);
            all.Remove(Account);
            all[Account] = new Record { ["id"] = id, ["told"] = FindPeriods(answer).ToList<object?>() };
            StoredDocument.Write(StoredKey, new Record(all.TakeLast(MostAccounts)));
        });
    }

    /// <summary>Each result keeps the points with which it began, so that its window may come as often as it likes.</summary>
    public static void ProcessTournamentResults(Record told)
    {
        told.Read("progress", static progress => DecorationProgress.FromDictionary(Json.AsRecord(progress)));
        foreach (var name in tournaments)
        {
            if (told.GetValueOrDefault(name) is not Record result)
                continue;
            var (isWeekly, points) = (name.StartsWith("weekly", StringComparison.Ordinal), new RecordReader(result).Int("rewardPoints", 0));
            var before = isWeekly ? DecorationProgress.CurrentPointsWeekly : DecorationProgress.CurrentPointsMonthly;
            if (isWeekly)
                DecorationProgress.CurrentPointsWeekly += points;
            else
                DecorationProgress.CurrentPointsMonthly += points;
            Note(PresentKind.Tournament, result, new() { [PointsBeforeKey] = (long)before });
        }
    }

    public static void ProcessChampionshipResults(Record told)
    {
        foreach (var (name, board, championship) in championships)
        {
            if (told.GetValueOrDefault(name) is not Record result)
                continue;
            // Whoever has just come from another account gets his title with the window, when his own profile is here.
            if (!KeptData.IsOfAnother(Account))
                AwardedTitle.ProcessAwardedTitleFromTournamentResponse(result);
            Note(
                board == LeaderboardType.BattleRatedMatch ? PresentKind.RatedSeason : PresentKind.Championship, result,
                new() { [BoardKey] = (long)board, [ChampionshipKey] = (long)championship });
        }
    }

    public static void ProcessBattleRatedMatchResults(Record told)
    {
        if (told.GetValueOrDefault("weeklyBr") is Record result)
            Note(PresentKind.RatedWeek, result, []);
    }

    /// <summary>For the next player. What is stored of results names its account.</summary>
    public static void Forget()
    {
        foreach (var (_, key) in versions)
            PlayerPrefsWrapper.DeleteKey(key);
        ForgetProgress();
    }

    static void Note(PresentKind kind, Record result, Record content)
    {
        if (!new RecordReader(Stored).List("told").Contains(NamePeriod(result)))
            Presents.NoteTold(kind, new(content) { [ResultKey] = result });
    }

    static IEnumerable<string> FindPeriods(Record answer) =>
        from @group in new[] { "tournamentResults", "championshipResults", "battleRatedMatchResults" }
        from result in new RecordReader(answer).Part(@group).Entries.Values.OfType<Record>()
        select NamePeriod(result);

    /// <summary>A board and its number: each pays a player once.</summary>
    static string NamePeriod(Record result)
    {
        var tournament = new RecordReader(result).Part("tournament");
        return FormattableString.Invariant($"{tournament.Text("leaderboardId")} {tournament.Int("leaderboardVersion", 0)}");
    }

    static bool IsSamePeriod(DateTimeOffset one, DateTimeOffset other) =>
        (Competition.OfWeek(one).VersionId, Competition.OfMonth(one).VersionId)
        == (Competition.OfWeek(other).VersionId, Competition.OfMonth(other).VersionId);
}
