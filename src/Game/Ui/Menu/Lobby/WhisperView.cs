/*
 * Lets the player pick a whisper conversation from a strip of entries and read and write in it
 * below. Which conversation is open is held by the chat controller alone, and Show derives the
 * marks and visible parts from it. Once created, the view listens for changed whispers and
 * friends' online status until it is destroyed. Changed whispers rebuild the entries in Draw,
 * while choosing or leaving a conversation only runs Show.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Those with whom the player whispers, side by side, and below them the talk with the chosen one.</summary>
public sealed class WhisperView : Component, IKeepsState
{
    const float EntryHeight = 60;

    /// <summary>For the badges at the entries' corners.</summary>
    const float RoomAbove = 10;
    readonly ScrollView scrollViewUsers;
    readonly ChatChannelController chat;
    readonly SceneObject emptiness;
    readonly List<WhisperEntry> entries = [];

    WhisperView(SceneObject place)
    {
        scrollViewUsers = Kit.Strip(place, "Partners", Look.Gap);
        scrollViewUsers.Owner.Sized(height: EntryHeight + RoomAbove, share: 0);
        scrollViewUsers.Content!.Owner.Get<Row>()!.Padding = new(0, 0, RoomAbove, RoomAbove);
        chat = ChatChannelController.Make(place);
        emptiness = Kit.Column(place, "Nobody", 4).Sized(share: 1);
        emptiness.Get<Column>()!.Align = new(0.5f);
        Kit.Subtitle(emptiness, "Chat/Nobody whispers with you yet.", align: TextAlign.Center, name: "Silence");
        Kit.Text(emptiness, "Chat/Choose a player, and only he will read what you write.", align: TextAlign.Center, name: "Invitation");
    }

    /// <summary>Whether there is anybody to show.</summary>
    public bool IsVisible => entries.Count > 0;

    /// <summary>With whom the player whispers now.</summary>
    public Conversation? Active => chat.Conversation;
    /// <summary>
    /// Handed out only while a conversation is open, so callers must expect null.
    /// </summary>
    public ChatChannelView? ActiveChatChannelView => Active is null ? null : chat.ChannelView;

    public static WhisperView Make(SceneObject parent, string name = "Whispers")
    {
        var place = Kit.Column(parent, name).Sized(share: 1);
        return place.Add(new WhisperView(place));
    }

    /// <summary>How much all of them have said that the player has not read.</summary>
    public static int GetBadgesCount() => Conversations.UnreadWhispers.Current;

    /// <summary>
    /// Null when no conversation with this user is found, or when it has no partner.
    /// </summary>
    public static string? GetUserName(string userId) => Conversations.FindWith(userId)?.Partner?.Name;
    public string? GetActiveUserId() => Active?.Partner?.Id;
    public HumanPlayerData? GetActivePartnerData() => Active?.Partner;

    public void OpenChannelToUser(HumanPlayerData userData, bool selectChannel)
    {
        // The conversation is looked up before selectChannel is tested, so With runs even when
        // nothing is to be shown.
        if (Conversations.With(userData) is { } conversation && selectChannel)
            SelectEntry(conversation);
    }

    /// <summary>Shows what both have said, also while the player was away.</summary>
    public void SelectEntry(Conversation conversation)
    {
        // Set first, because Show reads it back through Active.
        chat.Conversation = conversation;
        // Without a connection or a partner the conversation still opens, but no channel is
        // entered.
        if (GlobalChatManager.Instance.IsConnected && conversation.Partner is { Id: { } partner })
            GlobalChatManager.Instance.EnterWhisperChannel(conversation.ChannelId, partner);
        Show();
        // A conversation without an entry in the strip is shown all the same, only without the
        // glide.
        if (entries.Find(entry => entry.Conversation == conversation) is { Owner.Element: { } chosen })
            scrollViewUsers.GlideTo(chosen);
    }

    /// <summary>Whoever has chosen to whisper can begin.</summary>
    public void TakeKeyboard() => chat.TakeKeyboard();

    public void DeselectEntry()
    {
        chat.Conversation = null;
        Show();
    }

    public void DeleteChat(Conversation conversation)
    {
        // Closed before it is deleted, so that the chat does not keep showing it. Deleting another
        // conversation leaves the open one alone.
        if (Active == conversation)
            DeselectEntry();
        Conversations.Delete(conversation);
    }

    public void UpdateUserOnlineStatus(string userId, UserOnlineStatus status) =>
        entries.Find(entry => entry.Conversation.Partner?.Id == userId)?.ShowStatus(status);

    /// <summary>
    /// Keeps the partner's id rather than the conversation. If no conversation is found for a
    /// restored id, the selection stays as it is.
    /// </summary>
    object IKeepsState.State
    {
        get => GetActiveUserId() ?? "";
        set
        {
            if (Conversations.FindWith((string)value) is { } conversation)
                SelectEntry(conversation);
        }
    }

    protected override void Created()
    {
        Conversations.WhispersChanged += Draw;
        GlobalChatManager.OnFriendOnlineStatusChanged += UpdateUserOnlineStatus;
        Draw();
    }

    protected override void Destroyed()
    {
        // The events do not belong to this view, so without this they would go on calling it after
        // its end.
        Conversations.WhispersChanged -= Draw;
        GlobalChatManager.OnFriendOnlineStatusChanged -= UpdateUserOnlineStatus;
    }

    void Draw()
    {
        foreach (var entry in entries)
            entry.Owner.Destroy();
        // Destroying the owners does not empty the list, and Show would otherwise still reach the
        // old entries.
        entries.Clear();
        foreach (var conversation in Conversations.Whispers)
            entries.Add(WhisperEntry.Make(scrollViewUsers.Content!.Owner, conversation, SelectEntry, DeleteChat));
        // A conversation that is no longer among the whispers must not stay open. It is unset
        // directly, as Show follows anyway.
        if (Active is { } active && !entries.Exists(entry => entry.Conversation == active))
            chat.Conversation = null;
        Show();
    }

    /// <summary>
    /// The strip depends on there being entries, the chat and the placeholder on one being chosen.
    /// With three entries and none chosen, the strip and the placeholder show together.
    /// </summary>
    void Show()
    {
        foreach (var entry in entries)
            entry.Choose(entry.Conversation == Active);
        scrollViewUsers.Owner.Active = IsVisible;
        chat.Owner.Active = Active is not null;
        emptiness.Active = Active is null;
    }
}
