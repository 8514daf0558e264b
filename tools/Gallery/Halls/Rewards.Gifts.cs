namespace Brinewake.Gallery.Halls;

public sealed partial class Rewards
{
    static readonly Gift regatta = new("7KQXM3WDT9HB")
    {
        Headline = "Summer regatta", Description = "For all who sailed with us on the first of August.", Gold = 100, UniBlueprints = 50, Emblem = 12,
    };

    public IEnumerator<Wait> GiftToOpen()
    {
        GiftWindow.ShowWindow(regatta);
        return Told();
    }

    public IEnumerator<Wait> GiftOpened()
    {
        GoldCurrency.Set(1240);
        FreeBlueprintCurrency.Set(130);
        Gifts.AddClaimedId(regatta.Id);
        GiftWindow.ShowWindow(regatta);
        return Told();
    }

    public IEnumerator<Wait> SeasonalPresent() => Tell(PresentKind.Season, UserEventChristmasPresent.EmblemId);
    public IEnumerator<Wait> VeteransWelcome() => Tell(PresentKind.Veteran, UserEventVersion1SaveGameImported.OldHandEmblemId);

    static IEnumerator<Wait> Tell(PresentKind kind, int emblem)
    {
        EmblemPresentWindow.ShowWindow(new("1", "", kind, new() { [EmblemPresent.EmblemKey] = (long)emblem }));
        return Told();
    }

    public IEnumerator<Wait> Tickets()
    {
        LendVideo();
        RewardedVideoReward.DailyBattleRatedGameTicketsBonus = 2;
        BattleRatedGameTicketCurrency.Set(8);
        DailyGiftsWindow.ShowWindow(5);
        return Told();
    }
}
