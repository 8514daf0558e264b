namespace Brinewake.Server.Economy;

sealed class PurchasePortraitToken(PriceList prices)
    : PurchaseToken("PurchaseTokenChangeCustomPortrait", "tokenChangeCustomPortrait", prices);
