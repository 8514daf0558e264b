namespace Brinewake.Server.Economy;

sealed class PurchasePortraitTokenScript(PriceList prices) : PurchaseToken<PurchasePortraitToken>(Statistic, prices)
{
    public const string Statistic = "tokenChangeCustomPortrait";
}
