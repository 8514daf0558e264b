namespace Quarvel.Corvane.Interface;

/// <summary>The player's tickets for rated matches.</summary>
public sealed class BattleRatedGameTicketDisplay() : CurrencyDisplay(Icon.Ticket, Look.Action, "Balance of tickets")
{
    protected override int Balance => BattleRatedGameTicketCurrency.Amount;
    protected override void Follow(Action<int> changed) => BattleRatedGameTicketCurrency.OnAmountChanged += changed;
    protected override void Unfollow(Action<int> changed) => BattleRatedGameTicketCurrency.OnAmountChanged -= changed;
}
