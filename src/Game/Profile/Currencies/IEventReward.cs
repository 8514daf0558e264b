namespace Quarvel.Corvane;

/// <summary>What event coins buy: a mark for hits, or an effect on the player's plate.</summary>
public interface IEventReward
{
    int Id { get; }
    bool IsHitPoint { get; }
    bool IsPlayerPlateEffect { get; }

    /// <summary>Of an effect: on the plate or around the portrait.</summary>
    int CategoryId { get; }

    /// <summary>Its kind, as it is counted.</summary>
    string Type { get; }
    string Title { get; }
    int Cost { get; }
    bool IsAlreadyPurchased { get; }

    /// <summary>Gives it to the player.</summary>
    void Claim();
}
