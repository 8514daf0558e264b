namespace Brinewake.Server.Content;

/// <summary>A tournament that anybody may join, as tournaments.json describes it under its id. Rules are named as in the game's own texts.</summary>
/// <param name="From">One that passes is offered from here on, until it expires.</param>
sealed record PublicTournament(
    string FleetSetupType, string RuleType, bool KeepDistance = false, int MaxPlayers = 4, DateTimeOffset? From = null,
    DateTimeOffset? Expires = null)
{
    /// <summary>As games read it; none for one that nobody could play.</summary>
    public Record? Show(string id)
    {
        var setup = new PublicEliminationMatchSetupData
        {
            Id = id, FleetSetupType = QVHelper.SafeFleetSetupTypeCast(FleetSetupType), RuleType = QVHelper.SafeRuleTypeCast(RuleType),
            MaxPlayers = MaxPlayers,
        };
        setup.KeepOneFieldDistance = KeepDistance || setup.FleetSetupType == Wire.FleetSetupType.Russian;
        if (setup.FleetSetupType == Wire.FleetSetupType.Undefined || setup.RuleType == Wire.RuleType.None
            || !BracketRecord.Sizes.Contains(MaxPlayers))
            return null;
        var record = setup.ToDictionary();
        if (Expires is { } end)
            record["expires"] = end.ToUnixTimeMilliseconds();
        return record;
    }

    public bool IsOpen(DateTimeOffset now) => !(now < From) && !(now >= Expires);
}
