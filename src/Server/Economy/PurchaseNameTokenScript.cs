using Brinewake.Server.Players;

namespace Brinewake.Server.Economy;

sealed class PurchaseNameTokenScript(PriceList prices) : PurchaseToken<PurchaseNameToken>(PlayerRecord.NameTokens, prices);
