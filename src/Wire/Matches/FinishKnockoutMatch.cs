namespace Brinewake.Wire;

// Waits for tournaments: the server takes none yet
public sealed record FinishKnockoutMatch : FinishedMatch, ICall<MatchAnswer>
{
    public static string Name => "elimination/FinishPlayWithFriendsEliminationMatch";
}
