namespace Quarvel.Corvane;

public sealed partial class CloudBackendManager
{
    public override void EnterChannel(
        string channel, int history, Action<IReadOnlyList<ChannelPost>> onSuccess, Action<ErrorDetails> onError) =>
        Call<ConnectChannel, ChannelHistory>(new(channel, history), told => onSuccess(ReadAll<ChannelPost>(told.Messages)), onError);

    public override void EnterGlobalChannels(
        string languageCode, bool onlyInbox, Action<GlobalChannels> onSuccess, Action<ErrorDetails> onError) =>
        Call<SubscribeToChannels, SubscribeToChannels.Answer>(new(languageCode.ToLowerInvariant(), onlyInbox), told => onSuccess(new(
            told.GlobalChannelId, told.LanguageChannelId,
            ReadAll<ChannelPost>([.. told.GlobalChannel?.Messages ?? [], .. told.LanguageChannel?.Messages ?? []]),
            ReadAll<InboxEntry>(told.Inbox).ConvertAll(static entry => entry.Message))), onError);

    public override void LeaveChannel(string channel, Action onSuccess, Action<ErrorDetails> onError) =>
        Call(new DisconnectChannel(channel), onSuccess, onError);

    public override void LeaveChannels(IReadOnlyList<string> channels, Action onSuccess, Action<ErrorDetails> onError) =>
        Call(new UnsubscribeFromChannels([.. channels]), onSuccess, onError);

    public override void PostToChannel(string channel, string text, Action onSuccess, Action<ErrorDetails> onError) =>
        Call(new PostToChannel(channel, text), onSuccess, onError);

    public override void SendMessage(IReadOnlyList<string> receivers, string text, Action onSuccess, Action<ErrorDetails> onError) =>
        Call(new SendMessage([.. receivers], text), onSuccess, onError);

    public override void UpdateActivity(Record activity, Action onSuccess, Action<ErrorDetails> onError) =>
        Call(new UpdateActivity(Document.Of(activity)), onSuccess, onError);

    public override void ListenToPresence(
        IReadOnlyList<string> players, bool isMutual, Action<IReadOnlyList<PresenceNews>> onSuccess, Action<ErrorDetails> onError) =>
        Call<ListenToPresence, ListenToPresence.Answer>(new(isMutual, players.Count == 0 ? null : [.. players]), told => onSuccess(
            [.. told.Presence.Select(static one => new PresenceNews(one.User, one.Online, one.Activity))]), onError);

    public override void ReportPlayer(ReportPlayer report, Action onSuccess, Action<ErrorDetails> onError) => Call(report, onSuccess, onError);

    public override void DeleteChatMessage(string channel, string messageId, Action onSuccess, Action<ErrorDetails> onError) =>
        Call(new DeleteChatMessage(channel, messageId), onSuccess, onError);

    /// <summary>Shows what was said to the player while he was away.</summary>
    void ReadInbox() => EnterGlobalChannels(
        Localization.Current.LanguageCode, onlyInbox: true, static told => BackendRTTManager.RaiseInbox(told.Inbox),
        static error => Host.Current.Log.Warning($"The inbox stays closed: {ErrorWindow.GetRawErrorMessage(error)}"));

    /// <summary>What others have written may be damaged, and costs only itself.</summary>
    internal static List<T> ReadAll<T>(IEnumerable<Document> said) where T : class =>
        [.. said.Select(static one => Forms.TryRead<T>(one.Text, out var read) ? read : null).OfType<T>()];
}
