namespace Quarvel.Corvane.Chat;

/// <summary>
/// All talk outside of matches, for every screen: channels, whispers, challenges, invitations, and who is there. Each theme has its own file,
/// and <c>Events</c> lists what one can hear of. <see cref="BackendChatManager"/> brings the words to the server and back.
/// </summary>
public sealed partial class GlobalChatManager : Component
{
    static GlobalChatManager? instance;
    BackendChatManager? subManager;

    /// <summary>Set when the language has changed or a match was left: the lobby then enters its channels anew.</summary>
    public static bool ForceResubscribeToChannels { get; set; }

    /// <summary>While it is set, what arrives was said before.</summary>
    public static bool IsReceivingGlobalChatHistory { get; set; }

    public static bool IsAvailable => instance.Alive() is not null;
    public static GlobalChatManager Instance =>
        instance.Alive() ?? (instance = new SceneObject(nameof(GlobalChatManager)).Add(new GlobalChatManager()));

    public static bool GlobalChatIsDisabled =>
        ChatClient.ChatIsDisabled || !Options.GameOptions.EnableLobbyChat || RemoteConfigManager.GlobalChatDisabled;

    public bool IsConnected => subManager is { IsConnected: true };

    /// <summary>Calls back as soon as one can talk: at once, or when the line is open.</summary>
    public void Connect(Action? onConnected)
    {
        if (subManager is null)
        {
            var place = new SceneObject(nameof(BackendChatManager));
            place.SetParent(Owner);
            subManager = place.Add(new BackendChatManager());
        }
        subManager.ReconnectIfNecessary(onConnected);
    }

    /// <summary>For the next account, whether anybody has talked or not.</summary>
    public static void Forget()
    {
        if (instance.Alive() is { } chat)
            chat.ResetManager();
    }

    public void ResetManager()
    {
        subManager?.ResetManager();
        ForgetChallenges();
    }

    /// <summary>A match begins, and nobody sits in a lobby any more.</summary>
    public void OnStartGame() => subManager?.OnStartGame();

    protected override void Created()
    {
        Owner.KeepAcrossScenes();
        ListenToChallenges(isListening: true);
        Conversations.Listen(isListening: true);
        EliminationMatchSettings.StatusChanged += UserOnlineStatus.SetOnlineStatus;
        EliminationMatchData.FindOnlineStatus = static id => IsAvailable ? Instance.GetUserOnlineStatus(id) : UserOnlineStatus.Offline;
    }

    protected override void Destroyed()
    {
        ListenToChallenges(isListening: false);
        Conversations.Listen(isListening: false);
        EliminationMatchSettings.StatusChanged -= UserOnlineStatus.SetOnlineStatus;
        ResetManager();
    }
}
