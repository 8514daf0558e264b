/*
 * Carries difficulty, composition, rule type and the keep-distance flag between the rule screens,
 * a prepared match and a record. A new object fills itself from GameSetup when one is available
 * and otherwise from the profile, while the other constructors copy another object or read a
 * record. Two record forms exist: ToDictionary writes numbers under short keys,
 * ToReadableDictionary writes names under long ones. The record constructor accepts both and
 * prefers the short key, so a key changed in a writer must be changed there too.
 */
namespace Quarvel.Corvane;

/// <summary>The rules of one match, as the rule screens edit them and as they travel.</summary>
public sealed class GameRules
{
    /// <summary>The rules of the match that is being prepared, else the player's own choice.</summary>
    public GameRules()
    {
        var profile = Profile.Instance;
        if (GameSetup.IsAvailable)
        {
            var setup = GameSetup.Instance;
            (fleetSetupType, ruleType, keepDistance) = (setup.fleetSetupType, setup.ruleType, setup.ruleSetExtensionKeepDistance);
            difficulty = setup.difficulty;
        }
        else
            (fleetSetupType, ruleType, keepDistance) = (profile.currentFleetSetupType, profile.currentRuleType, profile.currentRuleSetExtensionKeepDistanceEnabled);
        // Runs after both branches because the Russian composition requires the distance rule
        // whatever the source said; other compositions keep the value they were given.
        keepDistance |= fleetSetupType == FleetSetupType.Russian;
        // A prepared match may leave the difficulty open as None; the player's own level then
        // fills the gap.
        if (difficulty == Difficulty.None)
            difficulty = profile.currentDifficulty;
    }

    /// <summary>
    /// Copies the four rule values only; invalidRuleTypes stays null in the copy.
    /// </summary>
    public GameRules(GameRules other) =>
        (difficulty, fleetSetupType, ruleType, keepDistance) = (other.difficulty, other.fleetSetupType, other.ruleType, other.keepDistance);

    /// <summary>Reads the short and the readable form.</summary>
    public GameRules(Record dict)
    {
        // The short key decides by its presence alone: once it exists, the readable key is not
        // consulted, whatever its value.
        difficulty = dict.TryGetValue("p_diff", out var level) ? (Difficulty)QVHelper.SafeIntCast(level) : QVHelper.SafeDifficultyCast(dict.GetValueOrDefault("difficulty"));
        ruleType = dict.TryGetValue("rt", out var rule) ? (RuleType)QVHelper.SafeIntCast(rule) : QVHelper.SafeRuleTypeCast(dict.GetValueOrDefault("ruleType"));
        // Here a null value also falls through to the readable key, but a stored 0 is not null and
        // so counts as a definite false.
        keepDistance = QVHelper.SafeBoolCast(dict.GetValueOrDefault("rx_kd") ?? dict.GetValueOrDefault("keepDistance"));
        fleetSetupType = dict.TryGetValue("fst", out var fleet)
            ? (FleetSetupType)QVHelper.SafeIntCast(fleet)
            : QVHelper.SafeFleetSetupTypeCast(dict.GetValueOrDefault("fleetSetupType"));
    }

    public Difficulty difficulty { get; set; }
    public FleetSetupType fleetSetupType { get; set; }
    public RuleType ruleType { get; set; }
    public bool keepDistance { get; set; }

    /// <summary>What the opponent's version cannot play; only the host's rule screen fills it.</summary>
    public List<RuleType>? invalidRuleTypes { get; set; }

    public Record ToDictionary()
    {
        var record = new Record();
        // Difficulty is left out when zero, whereas the entries below are written even then.
        record.AddIfNotZero("p_diff", (long)difficulty);
        record["rt"] = (long)ruleType;
        record["fst"] = (long)fleetSetupType;
        record["rx_kd"] = keepDistance ? 1L : 0L;
        return record;
    }

    /// <summary>
    /// Unset values are omitted, and rule and fleet names are lower-cased independently of the
    /// device's culture.
    /// </summary>
    public Record ToReadableDictionary()
    {
        var record = new Record();
        if (difficulty != Difficulty.None)
            record["difficulty"] = difficulty.ToString();
        if (ruleType != RuleType.None)
            record["ruleType"] = ruleType.ToString().ToLowerInvariant();
        if (fleetSetupType != FleetSetupType.Undefined)
            record["fleetSetupType"] = fleetSetupType.ToString().ToLowerInvariant();
        record.AddIfTrue("keepDistance", keepDistance);
        return record;
    }
}
