namespace Brinewake.Wire;

/// <summary>Asks for the tickets of the day, which otherwise come with a login.</summary>
public sealed record ClaimEventTickets : ICall<MatchAnswer>
{
    public static string Name => "ClaimEventTickets";
}
