namespace Quarvel.Corvane.Interface;

/// <summary>The player's plans for any ship, also those that the server has yet to hear of.</summary>
public sealed class FreeBlueprintsDisplay() : CurrencyDisplay(FreeBlueprintCurrency.Balance, Icon.Blueprint, Look.Foam, "Balance of universal blueprints");
