namespace Quarvel.Corvane;

/// <summary>The currencies of the game. Stored and sent as its number.</summary>
public enum CurrencyType
{
    None = 0,
    UniBlueprints = 1,
    Gold = 2,
    BattleRatedGameTickets = 3,
    EventCoins = 4,
}
