namespace Quarvel.Corvane.Interface;

/// <summary>How a player has fared in tournaments of one kind, of four or of eight.</summary>
// Waits for tournaments
public sealed class EliminationMatchStatisticsEntry : Component
{
    public required EliminationMatchCategory Category { get; init; }

    public void Init(Statistics statistics) { }
    public void OnButton4Player() { }
    public void OnButton8Player() { }
}
