namespace Quarvel.Corvane.Ads;

/// <summary>The names by which advertisers know places in the game.</summary>
public static class AdsPlacements
{
    public static class RewardedVideo
    {
        public const string StartScreenBoost = "RewVid_StartScreenBoost";
        public const string GameResultsShipBP = "RewVid_GameResultShipBP";
        public const string GameResultsShipXP = "RewVid_GameResultShipXP";
        public const string BlueprintScreenShipXP = "RewVid_BPScreenShipXP";
        public const string BlueprintScreenShipBP = "RewVid_BPScreenShipBP";
        public const string ProfileDecorationListGold = "ProfileDecorationListGoldOffer";
        public const string DoubleMilestoneRewardWindowGold = "MilestoneRewardWindowDoubleGold";
        public const string DoubleRankPromotionWindowUniBlueprints = "RankPromotionWindowDoubleUBP";
        public const string EventTicketsDailyRewardMoreTickets = "EventTicketDailyWindowMore";
        public const string BattleRatedSalvoPanelGetTickets = "BattleRatedSalvoPanelGetTickets";
        public const string DailyBattlesWindowOneDay = "DailyBattlesWindowOneDay";
    }
}
