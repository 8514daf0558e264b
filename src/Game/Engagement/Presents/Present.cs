namespace Quarvel.Corvane.UserEvents;

/// <summary>Something that a player has won, as it is to be told to him.</summary>
/// <param name="Account">Whose it is; empty while nobody has signed in on this device.</param>
/// <param name="Content">What its window needs.</param>
public sealed record Present(string Id, string Account, PresentKind Kind, Record Content)
{
    public RecordReader Read => new(Content);

    /// <summary>How much of a currency the player has got with it. A gift that he has not opened has no content.</summary>
    public int CountPaid(CurrencyType currency)
    {
        switch (Kind)
        {
            case PresentKind.Promotion:
                return currency == CurrencyType.UniBlueprints ? Read.Int(UserEventPendingRewards.AmountKey, 0) : 0;
            case PresentKind.Tickets:
                return currency == CurrencyType.BattleRatedGameTickets ? Read.Int(DailyGifts.AmountKey, 0) : 0;
            case PresentKind.Milestone:
                var reward = RewardExperienceMilestoneData.From(Read);
                return (reward.RewardType, currency) is (RewardType.Gold, CurrencyType.Gold) or (RewardType.UniBlueprints, CurrencyType.UniBlueprints)
                    ? reward.Amount : 0;
            case PresentKind.Championship or PresentKind.RatedWeek or PresentKind.RatedSeason:
                var payout = TournamentPayoutData.CreateTournamentPayoutRewardData(Read.Part(Leaderboard.ResultKey).Part("tournament").Entries);
                return currency switch { CurrencyType.Gold => payout.Gold, CurrencyType.EventCoins => payout.EventCoins, _ => 0 };
            case PresentKind.Gift when Content.Count > 0:
                var gift = Forms.Read<Gift>(Content);
                return (int)(currency switch { CurrencyType.Gold => gift.Gold ?? 0, CurrencyType.UniBlueprints => gift.Blueprints, _ => 0 });
            default:
                return 0;
        }
    }

    public Record ToDictionary() => new() { ["id"] = Id, ["account"] = Account, ["kind"] = Kind.ToString(), ["content"] = Content };

    /// <summary>None of a kind that this version does not know.</summary>
    public static Present? From(object? stored)
    {
        var present = Json.AsRecord(stored);
        return Enum.TryParse<PresentKind>(present.GetValueOrDefault("kind") as string, out var kind)
            ? new(present["id"] as string ?? "", present["account"] as string ?? "", kind, Json.AsRecord(present["content"]))
            : null;
    }
}
