namespace Brinewake.Server.Players;

/// <summary>
/// What the server has counted of a player, a part of his record. It goes before whatever his game tells of him, so that nobody shows a rank or
/// an honor that he has not.
/// </summary>
public record Merits
{
    const string ExperienceKey = "xp";

    /// <summary>The statistics, the keys by which games tell each other of them, and which begin anew each week.</summary>
    static readonly (string Statistic, string Told, bool IsOfWeek)[] counters =
    [
        (PlayerRecord.Standing, "h_s", false), ("HonorFinishedGames", "h_fg", false), ("HonorUnfinishedGames", "h_ug", false),
        ("HonorSurrenderedGames", "h_sg", false), ("qualifyingQMGames", "qug", false), ("rankedQMGames", "rg", true),
        ("weeklyBattleRatedGamesPlayed", "weeklyBattleRatedGamesPlayed", true), ("battleRating", "battleRating", false),
    ];

    public Dictionary<string, long>? Statistics { get; init; }

    /// <summary>To which the weekly ones belong.</summary>
    public int Week { get; init; }
    public long? Experience { get; init; }

    public Record Tell(DateTimeOffset now)
    {
        var week = Competition.OfWeek(now).VersionId;
        var told = new Record();
        foreach (var (statistic, key, isOfWeek) in counters)
        {
            if ((Week == week || !isOfWeek) && Statistics?.TryGetValue(statistic, out var count) == true)
                told[key] = count;
        }
        if (Experience is { } experience)
            told[ExperienceKey] = experience;
        return told;
    }

    /// <summary>Puts it in the place of what his game says.</summary>
    public void Correct(Record description, DateTimeOffset now)
    {
        foreach (var key in counters.Select(static counter => counter.Told).Append(ExperienceKey))
            description.Remove(key);
        foreach (var (key, value) in Tell(now))
            description[key] = value;
    }
}
