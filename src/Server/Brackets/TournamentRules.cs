namespace Brinewake.Server.Brackets;

/// <summary>The rules of a tournament, as games read them.</summary>
static class TournamentRules
{
    public static Record Write(RuleType rule, FleetSetupType fleet, bool keepDistance)
    {
        if (!Enum.IsDefined(rule) || !Enum.IsDefined(fleet) || rule == RuleType.None || fleet == FleetSetupType.Undefined)
            throw new FormatException("Nobody plays by such rules.");
        var rules = new Record { ["ruleType"] = $"{rule}".ToLowerInvariant(), ["fleetSetupType"] = $"{fleet}".ToLowerInvariant() };
        if (keepDistance || fleet == FleetSetupType.Russian)
            rules["keepDistance"] = true;
        return rules;
    }

    /// <summary>Who shoots when, and which fleets may fight.</summary>
    public static (RuleType Rule, FleetRules Fleets) Read(Record? told)
    {
        var rules = new RecordReader(told ?? []);
        return (rules.Read("ruleType", RuleType.None, QVHelper.SafeRuleTypeCast),
            new(rules.Read("fleetSetupType", FleetSetupType.Undefined, QVHelper.SafeFleetSetupTypeCast), rules.Bool("keepDistance", false)));
    }

    /// <summary>What a game has written, with nothing else in it.</summary>
    public static Record Tidy(Record? told)
    {
        var (rule, fleets) = Read(told);
        return Write(rule, fleets.Composition, fleets.KeepsDistance);
    }
}
