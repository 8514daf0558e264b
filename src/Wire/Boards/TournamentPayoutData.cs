namespace Brinewake.Wire;

/// <summary>What the places of a board bring. The server pays by it, and games show it.</summary>
public sealed class TournamentPayoutData
{
    readonly List<TournamentPayoutRewardData> payoutRules = [];

    public TournamentPayoutData(IEnumerable<object?> rules) =>
        payoutRules.AddRange(rules.Select(static rule => CreateTournamentPayoutRewardData(rule as Record)));

    /// <summary>As the server lists them.</summary>
    public IReadOnlyList<TournamentPayoutRewardData> Rules => payoutRules;

    /// <param name="rule">A rule, or the result of a competition, which holds its reward in the same way.</param>
    public static TournamentPayoutRewardData CreateTournamentPayoutRewardData(Record? rule)
    {
        if (rule is null)
            return default;
        var written = (rule.GetValueOrDefault("reward") ?? rule.GetValueOrDefault("rewards")) as Record;
        var reward = new RecordReader(written ?? []);
        var (custom, currency) = (reward.Part("custom"), reward.Part("currency"));
        var tier = custom.Int("tier", 0);
        return new TournamentPayoutRewardData(
            custom.Int("points", 0), tier, written?.ContainsKey("statistics") == true ? tier : 0, currency.Int(CurrencyId.Gold, 0),
            currency.Int(CurrencyId.EventCoins, 0))
        {
            Condition = ReadCondition(rule), Written = written,
        };
    }

    /// <summary>The tightest share counts, and a place goes before all shares. Without a size no share can be reckoned.</summary>
    public TournamentPayoutRewardData GetPayoutReward(int rank, int entries)
    {
        var share = (float)rank / entries * 100;
        TournamentPayoutRewardData? best = null;
        foreach (var rule in payoutRules)
        {
            var (type, value) = (rule.Condition.ConditionType, rule.Condition.Value);
            if ((type == TournamentPayoutConditionType.Absolute && value == rank)
                || (type == TournamentPayoutConditionType.UpToRank && value >= rank))
                return rule;
            if (type == TournamentPayoutConditionType.UpToPercent && value >= share && !(best?.Condition.Value <= value))
                best = rule;
        }
        return best ?? default;
    }

    static TournamentPayoutCondition ReadCondition(Record rule)
    {
        if (!rule.TryGetValue("rank", out var told))
            return default;
        var rank = new RecordReader(Json.AsRecord(told));
        foreach (var (key, type) in new[]
        {
            ("rankAbs", TournamentPayoutConditionType.Absolute), ("rankUpTo", TournamentPayoutConditionType.UpToRank),
            ("rankToPercent", TournamentPayoutConditionType.UpToPercent),
        })
        {
            if (rank.Entries.ContainsKey(key))
                return new TournamentPayoutCondition(type, rank.Int(key, 0));
        }
        return new TournamentPayoutCondition(TournamentPayoutConditionType.Remainder, 0);
    }
}
