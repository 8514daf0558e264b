using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The running tournament: its bracket, what it means to the player now, and what its players say.</summary>
public sealed class EliminationMatchGameLobbyView : Component
{
    const float NewsWidth = 326;
    const float NewsHeight = 100;
    const float ChatWidth = 360;

    /// <summary>Of a high window.</summary>
    const float ChatPart = 0.5f;
    AwaitedContent awaited = null!;
    EliminationMatchGameOverview matchGameOverview = null!;
    SceneObject bracket = null!;
    SceneObject side = null!;
    SceneObject layoutChatView = null!;
    SceneObject buttonChat = null!;
    SceneObject buttonZoom = null!;
    Label textNews = null!;
    BadgeChatMessage unread = null!;
    ChatChannelController? chatChannelController;
    (ChannelHistory? Channel, string? ChannelId) untold;
    Conversation? conversation;
    bool registerPresenceForUsers;

    /// <summary>Whether the tournament on this device is as new as the server's. It outlives the view.</summary>
    public static bool MatchDataUpdated { get; set; }

    /// <param name="onComplete">The bracket stands, or the view says why it does not.</param>
    public void Init(Action onComplete)
    {
        if (EliminationMatchData.Current is not { MatchId: { } matchId } match)
        {
            onComplete();
            return;
        }
        if (MatchDataUpdated && match.HostPlayerData is not null)
        {
            InitChat(untold.Channel, untold.ChannelId ?? match.GetChatChannelId());
            untold = default;
            DrawContent();
            onComplete();
            return;
        }
        awaited.ShowLoading();
        EliminationMatchSettings.ReadEliminationMatch(match.MatchOwnerId, matchId, (told, channelId, channel) =>
        {
            if (told.MatchId != matchId)
                Host.Current.Log.Warning("Match id is different!");
            MatchDataUpdated = true;
            if (this.Alive() is null)
                return;
            InitChat(channel, channelId);
            DrawContent();
            onComplete();
        }, isGone =>
        {
            if (this.Alive() is null)
                return;
            if (isGone)
                Owner.GetInParents<EliminationMatchLobbyPanel>()?.SetView(EliminationMatchLobbyPanelViewType.LobbyView);
            else
                awaited.Explain("Bracket/The tournament does not answer", "Bracket/It goes on all the same.", () => Init(static () => { }));
            onComplete();
        });
    }

    /// <summary>Shows what is said in the tournament, with what was said before.</summary>
    public void InitChat(ChannelHistory? channel, string? channelId)
    {
        if (channelId is null)
            return;
        if (chatChannelController is null)
        {
            untold = (channel, channelId); // until somebody looks
            return;
        }
        conversation?.UnreadChanged -= CountUnread;
        conversation = Conversations.Of(channelId);
        conversation.UnreadChanged += CountUnread;
        if (channel is null)
            chatChannelController.Conversation = conversation;
        else
            chatChannelController.Init(channelId, [.. channel.Messages.Select(
                static said => Forms.TryRead<ChannelPost>(said.Text, out var post) ? post : null).OfType<ChannelPost>()]);
        CountUnread();
    }

    /// <summary>A bracket can only be filled where it stands; who comes back to a hidden one has it drawn.</summary>
    public void DrawContent()
    {
        if (EliminationMatchData.Current is not { } match || !IsRunning)
            return;
        awaited.ShowContent();
        buttonChat.Active = !GlobalChatManager.GlobalChatIsDisabled;
        if (layoutChatView.Active && !buttonChat.Active)
            OnButtonToggleChatView();
        matchGameOverview.Init(match);
        if (registerPresenceForUsers)
            return;
        registerPresenceForUsers = true;
        UserOnlineStatus.RegisterPresenceForUsers(match.GetAllParticipantsIds());
    }

    public void OnButtonToggleChatView()
    {
        layoutChatView.Active = !layoutChatView.Active;
        ShareRoom();
        CountUnread();
    }

    protected override void Created()
    {
        awaited = AwaitedContent.Make(Owner);
        var panes = Kit.Box(awaited.Content, "Panes").Sized(share: 1);
        bracket = Kit.Box(panes, "Bracket");
        matchGameOverview = bracket.Add(new EliminationMatchGameOverview());
        matchGameOverview.LookChanged += ShowNews;
        side = Kit.Column(panes, "Side");
        var head = Kit.Row(side, "Head", NewsHeight);
        textNews = Kit.Subtitle(head, text: "", name: "News").Sized(0, share: 1);
        buttonZoom = Kit.SquareButton(head, Icon.Search, matchGameOverview.OnButtonToggleZoom, "Zoom").Explained("Bracket/Nearer or farther").Owner;
        buttonChat = Kit.SquareButton(head, Icon.Chat, OnButtonToggleChatView, "Chat").Explained("Bracket/Talk in the tournament").Owner;
        unread = Kit.Badge(buttonChat, new BadgeChatMessage());
        layoutChatView = Kit.Column(side, "Talk").Sized(share: 1);
        chatChannelController = ChatChannelController.Make(layoutChatView);
        layoutChatView.Active = false;
        Owner.Add(new TwoLayouts { Portrait = ShareRoom, Landscape = ShareRoom });
        GlobalChatManager.OnFriendOnlineStatusChanged += OnPresence;
    }

    protected override void Destroyed()
    {
        conversation?.UnreadChanged -= CountUnread;
        GlobalChatManager.OnFriendOnlineStatusChanged -= OnPresence;
    }

    /// <summary>A wide window has room for the news below the last game, a high one below the bracket.</summary>
    void ShareRoom()
    {
        var (isWide, isTalking) = (Host.Current.Screen.IsLandscape, layoutChatView.Active);
        if (isWide)
        {
            side.Element!.Place(new(1, 0), new(1, isTalking ? 1 : 0), new(1, 0), default, isTalking ? new(ChatWidth, 0) : new(NewsWidth, NewsHeight));
            bracket.Element!.Fill(right: isTalking ? ChatWidth + Look.Margin : 0);
            return;
        }
        var part = isTalking ? ChatPart : 0;
        var height = isTalking ? 0 : NewsHeight;
        side.Element!.Place(default, new(1, part), new(0.5f, 0), default, new(0, height));
        bracket.Element!.Place(new(0, part), Vector2.One, new(0.5f, 1), default, new(0, -height - Look.Gap));
    }

    void ShowNews()
    {
        textNews.Text = EliminationMatchData.Current is { } match ? BracketNews.Describe(match) : "";
        buttonZoom.Active = matchGameOverview.HasZoom;
    }

    void OnPresence(string userId, UserOnlineStatus status)
    {
        if (EliminationMatchData.Current?.GetParticipant(userId) is not { } player)
            return;
        player.OnlineStatus = status;
        ShowNews();
    }

    void CountUnread() => unread.SetCount(layoutChatView.Active ? 0 : conversation?.Unread ?? 0);
}
