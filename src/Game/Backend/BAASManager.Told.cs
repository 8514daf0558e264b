namespace Quarvel.Corvane;

/// <summary>What the server tells all players, what it is told beside the game, and reminders.</summary>
public abstract partial class BAASManager
{
    /// <summary>Asks for what the server sets for all players, and for what has been decided since the last start.</summary>
    public virtual void GetGeneralParameters(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Leaves a line in the server's log; nobody waits for it.</summary>
    public virtual void LogInfo<T>(T report) where T : GameReport, ICall<Done> { }
    public virtual void TrackCustomEvent(string customEvent, Record parameters) { }

    /// <summary>For servers with a push service, as are the next two. Ours calls players on their open lines.</summary>
    public virtual void RegisterPushNotifications(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void DeregisterPushNotifications(Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void SendRichPushNotifications(
        string receiverId, int templateId, string paramsJson, Action onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Beside the challenge itself, for whoever has his game in the background.</summary>
    public virtual void SendChallengeInvitationPushNotification(string receiverId, string receiverLanguageCode, Action onBlocked) { }
}
