namespace Brinewake.Wire;

/// <summary>Tells why a rated match could not go on. The answer says whether the player must read what it has cost him.</summary>
/// <param name="Begun">As in <see cref="MatchEnd"/>.</param>
public sealed record CheckUnfinishedRatedMatch(string? Reason = null, Record? LeaderboardData = null, string? Begun = null) : ICall<MatchAnswer>
{
    public static string Name => "CheckUnfinishedBattleRatedMatch";
}
