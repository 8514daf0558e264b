namespace Quarvel.Corvane.Interface;

/// <summary>
/// What is said in one channel, from the oldest words down to the latest. It shows a <see cref="Chat.Conversation"/>, and who looks at it has
/// read it. How rows look stands in <c>ChatChannelView.Rows.cs</c>.
/// </summary>
public sealed partial class ChatChannelView : Component
{
    readonly RowList rows;
    readonly SceneObject invitation;
    readonly Label textInvitation;

    /// <summary>What the rows show, in their order.</summary>
    readonly List<ChatMessage> shown = [];
    IUserContextMenuHandleable? panel;

    ChatChannelView(SceneObject place)
    {
        rows = Kit.Rows(place, "Talk", 10);
        invitation = Kit.Column(place, "Silence", 4);
        invitation.Get<Column>()!.Align = new(0.5f);
        Kit.Subtitle(invitation, "Chat/Nobody has spoken yet.", align: TextAlign.Center, name: "Silence");
        textInvitation = Kit.Text(invitation, "Chat/The first word is yours.", align: TextAlign.Center, name: "Invitation");
    }

    /// <summary>What one may do here while nobody speaks.</summary>
    public string Invitation { set => textInvitation.Text = value; }

    /// <summary>The channel that is shown, or none.</summary>
    public Conversation? Conversation
    {
        get;
        set
        {
            if (field == value)
                return;
            Follow(isFollowing: false);
            field = value;
            Follow(isFollowing: true);
            Fill();
            ScrollToBottomNextFrame();
        }
    }

    public string ChannelId { get => Conversation?.ChannelId ?? ""; set => Conversation = value.Length == 0 ? null : Conversations.Of(value); }

    /// <summary>Where the channel tells of something beside the talk.</summary>
    public string ChannelInfoId => ChannelId + ChannelName.InfoEnding;

    public static ChatChannelView Make(SceneObject parent, string name = "Channel")
    {
        var place = Kit.Box(parent, name).Sized(share: 1);
        return place.Add(new ChatChannelView(place));
    }

    public static ChatChannelView? GetChatChannelView(string channelId) =>
        Host.Current.Scenes.FindAll<ChatChannelView>(includeInactive: true).Find(view => view.ChannelId == channelId);

    /// <summary>For a view whose screen is none of its parents.</summary>
    public void SetUserContextMenuHandleablePanel(IUserContextMenuHandleable holder) => panel = holder;

    /// <summary>False for the words of somebody whom the player does not hear.</summary>
    public bool AddChatMessage(ChatMessage message) => Conversation?.Add(message) == true;

    /// <summary>The game itself has something to say, also where no channel is.</summary>
    public void AddSystemNotification(ChatMessage message)
    {
        if (Conversation is { } conversation)
            conversation.Add(message);
        else
            Show(message);
    }

    public void AddChallengeInvitation(ChatMessage message) => AddChatMessage(message);

    public void AddChannelNotification(ChatMessage message) => AddChatMessage(message);
    public void AddMatchPromotion(ChatMessage message) => AddChatMessage(message);

    public void RemoveEntry(ChatMessage message) => Conversation?.Remove(message);
    public void Clear() => Conversation?.Clear();

    /// <summary>What the player can read here.</summary>
    public IReadOnlyList<ChatMessage> GetEntries() => [.. shown];
    public void SetEntriesAsRead() => Conversation?.SetAsRead();

    public void ScrollToBottom()
    {
        if (shown.Count > 0)
            rows.ShowRow(shown.Count - 1);
    }

    public void ScrollToBottomNextFrame()
    {
        if (shown.Count > 0)
            rows.Begin(shown.Count - 1);
    }

    protected override void Created()
    {
        Blacklist.OnUserAddedToBlacklist += OnBlacklistChanged;
        Blacklist.OnUserRemovedFromBlacklist += OnBlacklistChanged;
        Fill();
    }

    protected override void Enabled() => SetEntriesAsRead();

    protected override void Destroyed()
    {
        Blacklist.OnUserAddedToBlacklist -= OnBlacklistChanged;
        Blacklist.OnUserRemovedFromBlacklist -= OnBlacklistChanged;
        Follow(isFollowing: false);
    }

    void Follow(bool isFollowing)
    {
        if (Conversation is not { } conversation)
            return;
        conversation.Added -= OnAdded;
        conversation.Removed -= OnRemoved;
        if (!isFollowing)
            return;
        conversation.Added += OnAdded;
        conversation.Removed += OnRemoved;
    }

    void Fill()
    {
        rows.Clear();
        shown.Clear();
        foreach (var entry in Conversation?.Entries ?? [])
        {
            if (!Blacklist.HasUser(entry.PlayerData?.Id))
                AddRow(entry);
        }
        ShowSilence();
        if (IsRunning)
            SetEntriesAsRead();
    }

    void OnAdded(ChatMessage message)
    {
        Show(message);
        if (IsRunning)
            SetEntriesAsRead();
    }

    void Show(ChatMessage message)
    {
        // Whoever reads what was said before is not torn away from it.
        var isFollowing = rows.IsAtEnd || message.PlayerData is { IsThisAccountsPlayer: true };
        AddRow(message);
        ShowSilence();
        if (isFollowing)
            ScrollToBottomNextFrame();
    }

    void AddRow(ChatMessage message)
    {
        shown.Add(message);
        rows.Add(row => Build(row, message));
    }

    void OnRemoved(ChatMessage message)
    {
        if (shown.IndexOf(message) is not (>= 0 and var index))
            return;
        shown.RemoveAt(index);
        rows.RemoveAt(index);
        ShowSilence();
    }

    void OnBlacklistChanged(string userId)
    {
        if (Conversation?.Entries.Any(entry => entry.PlayerData?.Id == userId) == true)
            Fill();
    }

    void ShowSilence() => invitation.Active = shown.Count == 0 && Conversation is not null;
}
