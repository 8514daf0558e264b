namespace Brinewake.Gallery.Halls;

/// <summary>What the player can earn, with a video lent to those parts that need one.</summary>
public sealed partial class Rewards : EmptyHall
{
    public void BoosterShop()
    {
        LendVideo();
        (BlueprintBoost.BlueprintsAdsBoost, BlueprintBoost.BlueprintsAdsBoostCount) = (10, 5);
        BoosterShopWindow.ShowWindow(nameof(Rewards));
    }

    public void DailyParts()
    {
        LendVideo();
        BlueprintBoost.SetCounts(2, 1);
        (RewardedVideoReward.DailyGoldDecorationListReward, RewardedVideoReward.DailyGoldDecorationListOfferCounter) = (25, 3);
        var card = Kit.Card(Wall, 540);
        card.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(540, 320));
        BoosterOverview.Make(card);
        DailyRewardedVideoButton.Make(card, nameof(Rewards));
        var battles = Kit.Row(card, "Battles");
        for (var battle = 1; battle <= 5; battle++)
            DailySingleBattleEntry.Make(battles, battle).Init(battle <= 3);
        var days = Kit.Row(card, "Days");
        for (var day = 1; day <= 6; day++)
            DailyCompletedBattleEntry.Make(days, $"Day{day}").Init(day <= 2);
    }

    public void Road() => ExperienceProgressWindow.ShowWindow(highlightLatest: true);

    public void RoadOfNewcomer()
    {
        Profile.Data.ExperiencePoints = 0;
        Profile.Instance.Init();
        ExperienceProgressWindow.ShowWindow();
    }

    public IEnumerator<Wait> MilestoneOfGold()
    {
        GoldCurrency.Set(1540);
        return Show(new(220_000, RewardType.Gold, 300));
    }

    public IEnumerator<Wait> MilestoneOfBlueprints()
    {
        FreeBlueprintCurrency.Set(170);
        return Show(new(10_000, RewardType.UniBlueprints, 75));
    }

    public IEnumerator<Wait> MilestoneEmblem() => Show(new(4700, RewardType.Emblem, Id: 101));
    public IEnumerator<Wait> MilestonePlate() => Show(new(8500, RewardType.Nameplate, Id: 101));
    public IEnumerator<Wait> MilestoneFrame() => Show(new(18_000, RewardType.Frame, Id: 101));
    public IEnumerator<Wait> MilestoneWings() => Show(new(62_500, RewardType.OuterFrame, Id: 101));

    static IEnumerator<Wait> Show(RewardExperienceMilestoneData reward)
    {
        LendVideo();
        MilestoneRewardWindow.ShowWindow(reward);
        return Told();
    }

    static void LendVideo() => AdsManager.ShowVideo = static video => video.Finished(0);
}
