namespace Brinewake.Server.Economy;

sealed class PurchaseNameToken(PriceList prices) : PurchaseToken("PurchaseTokenChangeUserName", Statistic, prices)
{
    public const string Statistic = "tokenChangeUserName";
}
