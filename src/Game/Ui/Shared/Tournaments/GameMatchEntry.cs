namespace Quarvel.Corvane.Interface;

/// <summary>One game in the bracket: its two players, what has become of them, and the player's own way into it.</summary>
// Waits for tournaments
public sealed class GameMatchEntry : Component
{
    public required int RoundNumber { get; init; }
    public required int GameNumber { get; init; }
    public MatchGameStateData? MatchGameStateData { get; private set; }

    /// <param name="delay1">Seconds until the first player's mark appears.</param>
    /// <param name="reset">Whether the entry shows another tournament than before.</param>
    public void Init(MatchGameStateData? game, EliminationMatchData tournament, bool animate, float delay1, float delay2, bool reset) =>
        MatchGameStateData = game;

    public void SetFinalVictoryEffect() { }
    public void SetFinalGame(bool horizontal, float delay) { }

    /// <summary>Whether it is the player's own game, and his turn.</summary>
    public bool IsHighlighted() => false;
    public bool BothPlayersExist() => MatchGameStateData?.HasMissingParticipant() == false;
    public void OnButtonStartMatch() { }
}
