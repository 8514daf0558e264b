namespace Brinewake.Wire;

/// <summary>The opponent has gone before the first shot, so the match has not been.</summary>
/// <param name="GameType">"qm" or "brm".</param>
/// <param name="Begun">As in <see cref="MatchEnd"/>.</param>
public sealed record OpponentNeverCame(string? GameType = null, string? Begun = null) : ICall<OpponentNeverCame.Answer>
{
    public static string Name => "OpponentDisconnectedBeforeGameStart";

    public sealed record Answer(Dictionary<string, Balance> Currency);
}
