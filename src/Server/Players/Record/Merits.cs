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
        (PlayerRecord.Honor, "h_s", false), ("HonorFinishedGames", "h_fg", false), ("HonorUnfinishedGames", "h_ug", false),
        ("HonorSurrenderedGames", "h_sg", false), ("qualifyingQMGames", "qug", false), ("rankedQMGames", "rg", true),
        ("weeklyBattleRatedGamesPlayed", "weeklyBattleRatedGamesPlayed", true), ("battleRating", "battleRating", false),
    ];

    public Dictionary<string, long>? Statistics { get; init; }

    /// <summary>To which the weekly ones belong.</summary>
    public int Week { get; init; }
    public long? Experience { get; init; }
    public string? PictureUrl { get; init; }

    /// <summary>Puts it in the place of what his game says.</summary>
    public void Correct(Record description, DateTimeOffset now) => SelfDescription.Correct(description, TellAll(now));

    /// <summary>The same for the profile that his game keeps here for all to read.</summary>
    public void CorrectProfile(Record profile)
    {
        Put(profile, "p_exp", Experience);
        if (profile.GetValueOrDefault("p_at") is Record portrait)
            Put(portrait, "url", PictureUrl);

        static void Put(Record record, string key, object? value)
        {
            record.Remove(key);
            if (value is not null)
                record[key] = value;
        }
    }

    /// <summary>All by which others correct what his game says. What is not known stands there, too, as none.</summary>
    public Record TellAll(DateTimeOffset now)
    {
        var known = Tell(now);
        foreach (var key in counters.Select(static counter => counter.Told).Append(ExperienceKey))
            known.TryAdd(key, null);
        known[SelfDescription.Placements] = ChampionshipKeys.Tell(Statistics ?? []) is { Count: > 0 } placements ? placements : null;
        known[SelfDescription.Picture] = PictureUrl;
        return known;
    }

    /// <summary>What he has played and gained.</summary>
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
}
