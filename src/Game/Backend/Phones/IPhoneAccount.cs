namespace Quarvel.Corvane;

/// <summary>
/// The account that a phone's platform keeps of its player. The edition for a phone brings it; a desktop has none. What follows from the
/// answers, and how long the game waits for them, is settled by those who ask.
/// </summary>
public interface IPhoneAccount
{
    /// <summary>Asks who the player is. The answer comes in a frame of the game, if it comes at all.</summary>
    void SignIn(PhoneQuestion question, Action<PhonePlayer> onAnswer);

    /// <summary>Hands on what a server can ask the platform about, or none.</summary>
    void FetchProof(Action<string?> onAnswer);

    /// <summary>Asks whether this player may still be signed in here.</summary>
    void Examine(string playerId, Action<PhonePermission> onAnswer);

    /// <summary>Calls this, with the reason, when the player has taken back that the game may know him.</summary>
    void OnRevoked(Action<string> revoked);
}
