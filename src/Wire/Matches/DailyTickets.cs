using System.Text.Json.Serialization;

namespace Brinewake.Wire;

/// <summary>Tickets for rated matches that the player has just been given.</summary>
public sealed record DailyTickets([property: JsonPropertyName("BattleRatedGameTicketsAwarded")] int Amount);
