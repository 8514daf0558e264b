using Brinewake.Server.Players;

namespace Brinewake.Server.Economy;

sealed class PurchaseNameToken(PriceList prices) : PurchaseToken("PurchaseTokenChangeUserName", PlayerRecord.NameTokens, prices);
