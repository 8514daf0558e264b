namespace Brinewake.Server.Content;

/// <summary>A tournament that anybody may join, as tournaments.json describes it under its id. Rules are named as in the game's own texts.</summary>
/// <param name="From">One that passes is offered from here on, until it expires.</param>
sealed record PublicTournament(
    string FleetSetupType, string RuleType, bool KeepDistance = false, int MaxPlayers = 4, DateTimeOffset? From = null,
    DateTimeOffset? Expires = null)
{
    readonly FleetSetupType fleet = QVHelper.SafeFleetSetupTypeCast(FleetSetupType) is var fleet and not Wire.FleetSetupType.Undefined
        ? fleet : throw new FormatException($"There is no fleet {FleetSetupType}.");

    readonly RuleType rule = QVHelper.SafeRuleTypeCast(RuleType) is var rule and not Wire.RuleType.None
        ? rule : throw new FormatException($"There is no rule {RuleType}.");

    public int MaxPlayers { get; } = BracketRecord.Sizes.Contains(MaxPlayers)
        ? MaxPlayers : throw new FormatException($"A tournament has {string.Join(" or ", BracketRecord.Sizes)} players.");

    /// <summary>As games read it.</summary>
    public Record Show(string id)
    {
        var setup = new PublicEliminationMatchSetupData
        {
            Id = id, FleetSetupType = fleet, RuleType = rule, MaxPlayers = MaxPlayers,
            KeepOneFieldDistance = KeepDistance || fleet == Wire.FleetSetupType.Russian,
        };
        var record = setup.ToDictionary();
        if (Expires is { } end)
            record["expires"] = end.ToUnixTimeMilliseconds();
        return record;
    }

    public bool IsOpen(DateTimeOffset now) => !(now < From) && !(now >= Expires);
}
