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
        BoosterOverview.Make(card, nameof(Rewards));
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

    public IEnumerator<Wait> WeekOfPoints() => Tell(() => TournamentRewardWindow.ShowWindow(
        Place("quickmatch_weekly", 2, 1480, "\"statistics\":{\"cntQmWeekT2\":1}", "\"rewardPoints\":1600"), pointsBefore: 250));

    public IEnumerator<Wait> MonthOfPoints() => Tell(() => TournamentRewardWindow.ShowWindow(
        Place("singleplayer_monthly", 64, 3120, "\"statistics\":{\"cntSpMonthT5\":1}", "\"rewardPoints\":50"), pointsBefore: 20));

    public IEnumerator<Wait> WonWeek() => Tell(() => ChampionshipRewardWindow.ShowWindow(
        LeaderboardType.Quickmatch, LeaderboardChampionshipType.Weekly, Place(
            "champ_qm_weekly", 1, 2210, "\"custom\":{\"tier\":1,\"points\":100},\"currency\":{\"Gold\":300}",
            "\"points\":100,\"progressChampionship\":{\"score\":260,\"rank\":4,\"previousScore\":160}")));

    public IEnumerator<Wait> WonChampionship() => Tell(() => ChampionshipRewardWindow.ShowWindow(
        LeaderboardType.Singleplayer, LeaderboardChampionshipType.Championship, Place(
            "champ_sp_championship", 1, 420, "\"custom\":{\"tier\":1},\"currency\":{\"Gold\":1000}", "\"hadLaurel\":true")));

    public IEnumerator<Wait> RatedSeason() => Tell(() => ChampionshipRewardWindow.ShowWindow(
        LeaderboardType.BattleRatedMatch, LeaderboardChampionshipType.Championship, Place(
            "battleratedmatch_season", 31, 1610, "\"custom\":{\"tier\":5},\"currency\":{\"Gold\":150}", "\"hadLaurel\":true")));

    public IEnumerator<Wait> RatedWeek() => Tell(() => BattleRatedMatchRewardWindow.ShowWindow(
        Place("battleratedmatch_division", 3, 1340, "\"currency\":{\"EventCoins\":40}", "\"tRank\":3")));

    static IEnumerator<Wait> Tell(Func<WindowData?> show)
    {
        GoldCurrency.Set(1540);
        EventCoinCurrency.Set(90);
        show();
        return Told();
    }

    /// <summary>A result as the server tells it.</summary>
    static Record Place(string board, int rank, int score, string rewards, string more) => new(Json.AsRecord(Json.Read($"{{{more}}}")))
    {
        ["tournament"] = new Record
        {
            ["leaderboardId"] = board, ["leaderboardVersion"] = 20L, ["tRank"] = (long)rank, ["score"] = (long)score,
            ["rewards"] = Json.Read($"{{{rewards}}}"),
        },
    };

    static IEnumerator<Wait> Show(RewardExperienceMilestoneData reward)
    {
        LendVideo();
        MilestoneRewardWindow.ShowWindow(reward);
        return Told();
    }

    static void LendVideo() => PlayedAdvertiser.Lend();
}
