namespace Quarvel.Corvane.Interface;

/// <summary>The player's tickets for rated matches.</summary>
public sealed class BattleRatedGameTicketDisplay() : CurrencyDisplay(BattleRatedGameTicketCurrency.Balance, Icon.Ticket, Look.Action, "Balance of tickets");
