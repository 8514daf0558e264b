namespace Brinewake.Wire;

/// <summary>The currencies by the names under which balances travel.</summary>
public static class CurrencyId
{
    public const string FreeBlueprints = "FreeBlueprints";
    public const string Gold = "Gold";
    public const string BattleRatedGameTickets = "BRGameTicket";
    public const string EventCoins = "EventCoins";
    public const string Boosters = "BPBoostAds";
    public const string SuperBoosters = "BPBoostIAP";
}
