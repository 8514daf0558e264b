namespace Quarvel.Corvane;

/// <summary>Coins won in events, for their rewards.</summary>
public sealed class EventCoinCurrency : Currency<EventCoinCurrency>;
