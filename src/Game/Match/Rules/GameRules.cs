namespace Quarvel.Corvane;

/// <summary>The rules of one match, as the rule screens edit them and as they travel.</summary>
public sealed class GameRules
{
    /// <summary>What holds again for the next fleet that leaves the choice.</summary>
    bool wantsDistance = Profile.WantsDistance;

    /// <summary>The player's own choice while <see cref="StandIn"/> holds: it stays his until he makes another one.</summary>
    RuleType? wantedRule;

    /// <summary>The rules of the match that is being prepared, else the player's own choice.</summary>
    public GameRules()
    {
        var profile = Profile.Instance;
        if (GameSetup.IsAvailable)
        {
            var setup = GameSetup.Instance;
            (FleetSetupType, RuleType, KeepDistance) = (setup.FleetSetupType, setup.RuleType, setup.RuleSetExtensionKeepDistance);
            Difficulty = setup.Difficulty;
        }
        else
            (FleetSetupType, RuleType, KeepDistance) =
                (profile.CurrentFleetSetupType, profile.CurrentRuleType, profile.CurrentRuleSetExtensionKeepDistanceEnabled);
        KeepDistance |= MustKeepDistance;
        if (Difficulty == Difficulty.None)
            Difficulty = profile.CurrentDifficulty;
    }

    public GameRules(GameRules other) =>
        (Difficulty, FleetSetupType, RuleType, KeepDistance, wantsDistance, wantedRule) =
            (other.Difficulty, other.FleetSetupType, other.RuleType, other.KeepDistance, other.wantsDistance, other.wantedRule);

    /// <summary>Reads the short and the readable form.</summary>
    public GameRules(Record dict)
    {
        Difficulty = dict.TryGetValue("p_diff", out var level)
            ? (Difficulty)QVHelper.SafeIntCast(level) : QVHelper.SafeDifficultyCast(dict.GetValueOrDefault("difficulty"));
        RuleType = dict.TryGetValue("rt", out var rule) ? (RuleType)QVHelper.SafeIntCast(rule) : QVHelper.SafeRuleTypeCast(dict.GetValueOrDefault("ruleType"));
        KeepDistance = QVHelper.SafeBoolCast(dict.GetValueOrDefault("rx_kd") ?? dict.GetValueOrDefault("keepDistance"));
        FleetSetupType = dict.TryGetValue("fst", out var fleet)
            ? (FleetSetupType)QVHelper.SafeIntCast(fleet)
            : QVHelper.SafeFleetSetupTypeCast(dict.GetValueOrDefault("fleetSetupType"));
    }

    public Difficulty Difficulty { get; set; }
    public FleetSetupType FleetSetupType { get; set; }
    public RuleType RuleType { get; set; }
    public bool KeepDistance { get; set; }

    /// <summary>Russian fleets always keep their distance.</summary>
    public bool MustKeepDistance => FleetSetupType == FleetSetupType.Russian;

    /// <summary>What the opponent's version cannot play; only the host's rule screen fills it.</summary>
    public List<RuleType>? InvalidRuleTypes { get; set; }

    public void Choose(FleetSetupType type)
    {
        if (!MustKeepDistance)
            wantsDistance = KeepDistance;
        FleetSetupType = type;
        KeepDistance = wantsDistance || MustKeepDistance;
    }

    public void Choose(RuleType rule) => (RuleType, wantedRule) = (rule, null);

    /// <summary>Plays by another rule where the player's own cannot be played.</summary>
    public void StandIn(RuleType rule) => (wantedRule, RuleType) = (RuleType, rule);

    /// <summary>
    /// Makes these the player's choice, and the rules of a match that is being prepared. Whoever shows rules hears of all three, changed or
    /// not: the fleet first, since it may bring its own distance.
    /// </summary>
    public void Apply()
    {
        Profile.SetCurrentFleetSetupType(FleetSetupType);
        Profile.SetCurrentRuleType(wantedRule ?? RuleType);
        Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(KeepDistance);
        if (GameSetup.IsAvailable)
        {
            var setup = GameSetup.Instance;
            (setup.FleetSetupType, setup.RuleType, setup.RuleSetExtensionKeepDistance) = (FleetSetupType, RuleType, KeepDistance);
        }
        RuleSet.RaiseEvent_FleetSetupTypeChangedCompleted(FleetSetupType);
        RuleSet.RaiseEvent_RuleSetExtensionKeepDistanceChangedCompleted(KeepDistance);
        RuleSet.RaiseEvent_RuleTypeChangedCompleted(RuleType);
    }

    public Record ToDictionary()
    {
        var record = new Record();
        record.AddIfNotZero("p_diff", (long)Difficulty);
        record["rt"] = (long)RuleType;
        record["fst"] = (long)FleetSetupType;
        record["rx_kd"] = KeepDistance ? 1L : 0L;
        return record;
    }

    public Record ToReadableDictionary()
    {
        var record = new Record();
        if (Difficulty != Difficulty.None)
            record["difficulty"] = Difficulty.ToString();
        if (RuleType != RuleType.None)
            record["ruleType"] = RuleType.ToString().ToLowerInvariant();
        if (FleetSetupType != FleetSetupType.Undefined)
            record["fleetSetupType"] = FleetSetupType.ToString().ToLowerInvariant();
        record.AddIfTrue("keepDistance", KeepDistance);
        return record;
    }
}
