namespace Brinewake.Server.Economy;

sealed class PurchasePortraitToken(PriceList prices)
    : PurchaseToken("PurchaseTokenChangeCustomPortrait", Statistic, prices)
{
    public const string Statistic = "tokenChangeCustomPortrait";
}
