namespace Quarvel.Corvane;

/// <summary>What players say to each other. What others say arrives at <see cref="BackendRTTManager"/>.</summary>
public abstract partial class BAASManager
{
    /// <summary>Hears a channel from now on, which <see cref="ChannelName"/> names. Answers its last posts, oldest first.</summary>
    public virtual void EnterChannel(
        string channel, int history, Action<IReadOnlyList<ChannelPost>> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Enters the channel where all talk, and that of a language.</summary>
    public virtual void EnterGlobalChannels(
        string languageCode, bool onlyInbox, Action<GlobalChannels> onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
    public virtual void LeaveChannel(string channel, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    public virtual void LeaveChannels(IReadOnlyList<string> channels, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Says something to all who hear the channel. The player hears his own words like everybody else.</summary>
    public virtual void PostToChannel(string channel, string text, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Says something to these players alone. It waits for who is not there.</summary>
    public virtual void SendMessage(IReadOnlyList<string> receivers, string text, Action onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Tells those who listen what the player does, such as {"onlineStatus": 2}.</summary>
    public virtual void UpdateActivity(Record activity, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>
    /// Hears what these players do, or all friends when nobody is named, and answers how it stands now. <paramref name="isMutual"/> lets them
    /// hear this player, too.
    /// </summary>
    public virtual void ListenToPresence(
        IReadOnlyList<string> players, bool isMutual, Action<IReadOnlyList<PresenceNews>> onSuccess, Action<ErrorDetails> onError) =>
        Refuse(onError);

    /// <summary>Tells the people behind the server of somebody who behaves badly.</summary>
    public virtual void ReportPlayer(ReportPlayer report, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);

    /// <summary>Takes a post out of its channel. Only those who look after the game may do so.</summary>
    public virtual void DeleteChatMessage(string channel, string messageId, Action onSuccess, Action<ErrorDetails> onError) => Refuse(onError);
}
