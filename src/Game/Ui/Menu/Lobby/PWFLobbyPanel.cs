namespace Quarvel.Corvane.Interface;

/// <summary>
/// The lobby: players on one side, talk on the other. Whom it lists and what is said stands outside of it, in <see cref="LobbyPlayers"/> and
/// <see cref="Conversations"/>. Its talk is in <c>PWFLobbyPanel.Chat.cs</c>, its columns are in <c>PWFLobbyPanel.Layout.cs</c>.
/// </summary>
public sealed partial class PWFLobbyPanel : Page
{
    const string ViewTypeKey = "PWFLP_lpvt";

    /// <summary>Which part had the room last; undefined before the first visit.</summary>
    public static PWFLobbyPanelViewType LastPanelViewType
    {
        get => (PWFLobbyPanelViewType)PlayerPrefsWrapper.GetInt(ViewTypeKey);
        private set => PlayerPrefsWrapper.SetInt(ViewTypeKey, (int)value);
    }

    /// <summary>From the first frame of its coming until it begins to go.</summary>
    bool isOpen;

    protected override bool CountsAsPanel => true;
    public override string? TrackingId => "PWFLobby";

    UserContextMenu UserMenu => ((PWFParentPanel)ParentPanel!).UserMenu;

    /// <summary>The public channels are left a while later.</summary>
    public override void PopOut(Action? callback = null)
    {
        isOpen = false;
        GlobalChatManager.Instance.UnsubscribeFromGlobalChannels();
        base.PopOut(callback);
    }

    protected override void Init()
    {
        isOpen = true;
        search.Text = "";
        var isFirstVisit = LastPanelViewType == PWFLobbyPanelViewType.Undefined;
        ShowView(GlobalChatManager.GlobalChatIsDisabled || isFirstVisit ? PWFLobbyPanelViewType.FriendsList : LastPanelViewType);
        if (isFirstVisit && RemoteConfigManager.PWFFirstTimeInstructions && !GlobalChatManager.GlobalChatIsDisabled)
            InstructionsWindow.ShowWindow(InstructionsBook.Friends);
        ShowTabs();
        LobbyPlayers.Refresh();
        GlobalChatManager.Instance.Connect(this.WhileAlive(EnterChannels));
    }

    protected override void Created()
    {
        base.Created();
        BackendRTTManager.OnConnected += EnterChannels;
        BackendRTTManager.OnVoiceReceived += FollowVoice;
        Conversations.WhispersChanged += ShowTabs;
        GlobalChatManager.OnChallengeInvitationSend += TellOfChallenge;
        UserContextMenu.OnWhisperUser += Whisper;
    }

    protected override void Destroyed()
    {
        BackendRTTManager.OnConnected -= EnterChannels;
        BackendRTTManager.OnVoiceReceived -= FollowVoice;
        Conversations.WhispersChanged -= ShowTabs;
        GlobalChatManager.OnChallengeInvitationSend -= TellOfChallenge;
        UserContextMenu.OnWhisperUser -= Whisper;
        if (isOpen && GlobalChatManager.IsAvailable)
            GlobalChatManager.Instance.UnsubscribeFromGlobalChannels(); // a match takes him away without a farewell
        base.Destroyed();
    }

    /// <summary>A line that was typed before the window turned comes back without a word.</summary>
    protected override void Frame() => playerListController.FilterByName(search.Text.Trim());

    void Whisper(HumanPlayerData player)
    {
        if (!IsRunning)
            return;
        viewWhispers.OpenChannelToUser(player, selectChannel: true);
        Open(LobbyTab.Whispers);
        viewWhispers.TakeKeyboard();
        if (LastPanelViewType == PWFLobbyPanelViewType.FriendsList)
            MoveTo(PWFLobbyPanelViewType.SplitView);
    }
}
