namespace Brinewake.Wire;

/// <summary>Asks for the first tickets, which belong to the rank for rated matches.</summary>
public sealed record AwardEventTickets(long Xp) : Finds, ICall<MatchAnswer>
{
    public static string Name => "CheckAndAwardEventTickets";
}
