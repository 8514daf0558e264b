namespace Quarvel.Corvane;

/// <summary>The way into the account.</summary>
public abstract partial class BAASManager
{
    /// <summary>Signs the player in. It ends the same way whether that works or not; <see cref="IsAvailable"/> tells.</summary>
    public virtual void Init(string? id, Action onComplete) => onComplete();
    public virtual void ResetLoginRetryCount() { }
    public virtual void Reconnect(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Asks whether the server still knows the player.</summary>
    public virtual void SendHeartbeat(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LoginWithExternal(string userId, string token, string externalAuthName, Action onComplete, Action<int> onError) =>
        onError(Reason.NoAnswer);

    /// <summary>Takes away what the server has set for this player alone and what has done its work.</summary>
    public virtual void RemoveAttributes(string[] attributes, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
}
