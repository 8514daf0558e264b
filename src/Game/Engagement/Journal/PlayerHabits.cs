/*
 * Turns the rates in Statistics into named texts, which MobileServicesManager gives the Tracker to
 * describe the user. The helpers first look for one kind above half; modes and difficulties then
 * try pairs above 0.33, and modes, fleets and difficulties end with "Mixed". A null means that
 * nothing can be said, and Find leaves that property out.
 */
namespace Quarvel.Corvane.UserEvents;

/// <summary>How somebody likes to play, in a few words.</summary>
public static class PlayerHabits
{
    /// <summary>
    /// Rates must lie strictly above this and the next bound: an even 0.5 and 0.5 has no favourite
    /// and goes on to the pairs.
    /// </summary>
    const float Most = 0.5f;
    const float Much = 0.33f;

    /// <summary>Only what can be said: of somebody who has never played, hardly anything.</summary>
    public static IEnumerable<(string Name, string Value)> Find(Statistics played)
    {
        (string Name, string? Value)[] found =
        [
            (MobileServicesConstants.UserProperties.PreferredGameMode, FindMode(played)),
            (MobileServicesConstants.UserProperties.PreferredFleetSetupType, FindFleet(played)),
            (MobileServicesConstants.UserProperties.PreferredShotRule, FindRule(played)),
            (MobileServicesConstants.UserProperties.PreferredRuleAddition,
                FindFavourite(("Distance", played.KeepDistanceRate)) ?? (played.KeepDistanceRate >= 0 ? "None" : null)),
            (MobileServicesConstants.UserProperties.PreferredDifficulty, FindDifficulty(played)),
            (MobileServicesConstants.UserProperties.OceanEnabled, Options.GameOptions.EnableWaterEffect ? "True" : "False"),
        ];
        // Find is an iterator, so the statistics are read when the result is enumerated, not when
        // Find is called.
        foreach (var (name, value) in found)
        {
            if (value is not null)
                yield return (name, value);
        }
    }

    /// <summary>
    /// A bound belongs to the band below it: 0.7 gives "50% - 70%". FindFavourite asks only for
    /// rates above Most, so it does not meet the empty text.
    /// </summary>
    public static string GetPercentageSuffix(float ratio) => ratio switch
    {
        > 0.9f => "90%+",
        > 0.7f => "70% - 90%",
        > Most => "50% - 70%",
        _ => "",
    };

    /// <summary>
    /// With quick 0.4, single 0.35 and friends 0.25 nothing passes half, and the first pair gives
    /// "QM + SP". With 0.3, 0.3, 0.2 and 0.2 no pair fits either, and the sum of 1 gives "Mixed".
    /// </summary>
    static string? FindMode(Statistics played)
    {
        var (quick, single) = (played.QuickMatchRate, played.SinglePlayerRate);
        var (friends, local) = (played.PlayWithFriendsRate, played.LocalMultiplayerRate);
        return FindFavourite(("Quickmatch", quick), ("SinglePlayer", single), ("PlayWithFriends", friends), ("Local Multiplayer", local))
            ?? FindPair(
                ("QM + SP", quick, single), ("QM + PWF", quick, friends), ("QM + LocalMP", quick, local), ("SP + LocalMP", single, local),
                ("SP + PWF", single, friends), ("PWF + LocalMP", friends, local))
            ?? NameMixed(quick + single + friends + local);
    }

    /// <summary>
    /// Fleets have no names for pairs, so 0.4, 0.4 and 0.2 go straight to "Mixed".
    /// </summary>
    static string? FindFleet(Statistics played)
    {
        var (standard, classic) = (played.GetRate(FleetSetupType.Standard), played.GetRate(FleetSetupType.Classic));
        return FindFavourite(("Standard", standard), ("Classic", classic), ("Russian", played.GetRate(FleetSetupType.Russian)))
            ?? NameMixed(standard + classic);
    }

    /// <summary>At most one can be above half.</summary>
    static string? FindRule(Statistics played) => FindFavourite([.. Enum.GetValues<RuleType>()
        .Select(rule => (rule == RuleType.Chain ? "ChainFire" : rule.ToString(), played.GetRate(rule)))]);

    static string? FindDifficulty(Statistics played)
    {
        var (easy, medium, hard) = (played.GetRate(Difficulty.Easy), played.GetRate(Difficulty.Medium), played.GetRate(Difficulty.Hard));
        return FindFavourite(("Hard", hard), ("Normal", medium), ("Easy", easy))
            ?? FindPair(("Normal + Hard", hard, medium), ("Easy + Hard", hard, easy), ("Easy + Normal", easy, medium))
            ?? NameMixed(easy + medium + hard);
    }

    static string? FindFavourite(params ReadOnlySpan<(string Name, float Rate)> kinds)
    {
        foreach (var (name, rate) in kinds)
        {
            if (rate > Most)
                return $"{name} {GetPercentageSuffix(rate)}";
        }
        return null;
    }

    /// <summary>
    /// The first pair that fits wins, so the order of the arguments counts: three difficulties at
    /// 0.333 each all pass 0.33, and FindDifficulty answers "Normal + Hard", which it lists first.
    /// </summary>
    static string? FindPair(params ReadOnlySpan<(string Name, float First, float Second)> pairs)
    {
        foreach (var (name, first, second) in pairs)
        {
            if (first > Much && second > Much)
                return name;
        }
        return null;
    }

    /// <summary>Where nothing was played, the rates are negative.</summary>
    static string? NameMixed(float sum) => sum >= 0 ? "Mixed" : null;
}
