namespace Quarvel.Corvane;

/// <summary>Tickets, one for each rated match.</summary>
public sealed class BattleRatedGameTicketCurrency : Currency<BattleRatedGameTicketCurrency>;
