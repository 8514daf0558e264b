namespace Quarvel.Corvane;

/// <summary>What event coins buy: a mark for hits, or an effect on the player's plate.</summary>
public interface IEventReward
{
    int Id { get; }
    bool IsPlayerPlateEffect { get; }
    int Cost { get; }
}
