/*
 * Makes up leaderboard answers and the hall of fame by arithmetic on the rank, so the same query
 * gives the same rows each time. Board picks a range of ranks, Row turns a rank into a player, and
 * Rules adds the payouts. HallOfFame uses Row directly for its plain lists and through Champion
 * for holders of titles.
 */
namespace Brinewake.Gallery;

public static partial class MadeUp
{
    /// <summary>Under this id the player stands on boards.</summary>
    public const string OwnId = "guest";
    /// <summary>
    /// Reported as the size of boards that are neither rated nor among friends; those report 50 and
    /// 9.
    /// </summary>
    const int Entries = 48210;
    /// <summary>
    /// Picked by rank modulo the twelve entries, so adding or removing one shifts the names on the
    /// boards.
    /// </summary>
    static readonly string[] names =
    [
        "IronTern", "DeepEcho", "Щука", "Kapitän Nemo", "Foghorn", "PearlDiver", "RustBucket", "Admiral Vale", "Sir Reginald of the Seven Seas", "Marisol",
        "Old Salt", "Tern",
    ];

    /// <summary>The player's place with its neighbours, or the top.</summary>
    public static LeaderboardRows Board(LeaderboardQuery query)
    {
        var isRated = query.LeaderboardId.StartsWith("battlerated", StringComparison.Ordinal);
        var own = query.IsAmongFriends ? 3 : isRated ? 17 : 214;
        // Around the player come twelve ranks on either side: place 214 gives 202 to 226, and
        // place 17 gives 5 to 29. Otherwise StartIndex counts from zero and ranks from one.
        var (first, count) = query.IsAmongFriends ? (1, 9) : query.IsAroundMe ? (Math.Max(1, own - 12), 25) : (query.StartIndex + 1, 25);
        var rows = Enumerable.Range(first, count).Select(rank => Row(rank, isRated ? 1120 - (rank * 19) : 12_910 - (rank * 29), rank == own));
        // The first ones stand on narrow steps, where long names must fit, too.
        return new(
            [.. query.IsAmongFriends ? rows.Select(static row => row with { Name = names[(row.Rank + 3) % names.Length] }) : rows],
            query.IsAmongFriends ? count : isRated ? 50 : Entries)
        {
            // Friends' and all-time boards pay nothing, and this test comes first, whatever the
            // prefix. A null currency means that the rules pay points.
            PayoutRules = query.IsAmongFriends || query.LeaderboardId.EndsWith("alltime", StringComparison.Ordinal) ? []
                : [.. Rules(query.LeaderboardId.StartsWith("champ", StringComparison.Ordinal) ? "Gold" : isRated ? "EventCoins" : null)],
        };
    }

    public static GetHallOfFameContent.Answer HallOfFame() => new(
        new([Champion(1, 4, 10065, 10061, 10058, 10057), Champion(2, 2, 10064, 10060), Champion(3, 1, 10063), Champion(4, 1, 10062)]),
        new([Row(1, 2980, false), Row(2, 2755, true), Row(3, 2310, false)]),
        new([Row(1, 14_220, false), Row(2, 13_900, false), Row(3, 13_870, false)]));

    static LeaderboardRow Champion(int rank, int score, params long[] titles)
    {
        // Borrowing the row four ranks further down gives champions 1 to 4 other names and ids
        // than ranks 1 to 3 of the plain lists. The true rank is put back at the end, after the
        // titles have been added to the parsed summary.
        var row = Row(rank + 4, score, false);
        Json.TryReadRecord(row.SummaryFriendData!.Value.Text, out var summary);
        summary["qmTitles"] = titles.Select(static title => (object?)title).ToList();
        return row with { Rank = rank, SummaryFriendData = Document.Of(summary) };
    }

    /// <summary>
    /// Rank 1 gets "FR", 900 xp and the portrait seven after the first. Rank 7 has an empty
    /// country, so that case appears too.
    /// </summary>
    static LeaderboardRow Row(int rank, long score, bool isOwn) => new(isOwn ? OwnId : $"p{rank}", rank, score)
    {
        Name = names[rank % names.Length], Data = Document.Of(new Record { ["statistics"] = new Record() }),
        SummaryFriendData = Document.Of(new Record
        {
            ["cc"] = new[] { "GB", "FR", "RU", "DE", "US", "JP", "ES", "" }[rank % 8], ["xp"] = 900L * (rank % 60), ["d_f"] = rank % 3 == 1 ? 3L * (rank % 5) : 0,
            ["at"] = (long)(AvatarType.PortraitPerson_1 + (rank * 7 % 34)),
        }),
    };

    /// <param name="currency">None for points.</param>
    static IEnumerable<Record> Rules(string? currency)
    {
        (string Condition, long Value, long Amount)[] steps =
        [
            ("rankAbs", 1, 5000), ("rankAbs", 2, 2500), ("rankAbs", 3, 1500), ("rankUpTo", 10, 1000), ("rankUpTo", 100, 800), ("rankToPercent", 1, 250),
            ("rankToPercent", 10, 60), ("rankToPercent", 30, 20), ("rankToPercent", 75, 10),
        ];
        // The index counts from zero and tiers from one. With a currency, the first step gives
        // tier 1, 100 points and 5000 of it, the ninth tier 9, 20 points and 10. Without one, the
        // amount itself becomes the points.
        return steps.Index().Select(step => new Record
        {
            ["rank"] = new Record { [step.Item.Condition] = step.Item.Value },
            ["reward"] = new Record
            {
                ["custom"] = new Record { ["tier"] = step.Index + 1L, ["points"] = currency is null ? step.Item.Amount : 100 - (step.Index * 10L) },
                ["currency"] = currency is null ? new Record() : new Record { [currency] = step.Item.Amount },
            },
        });
    }
}
