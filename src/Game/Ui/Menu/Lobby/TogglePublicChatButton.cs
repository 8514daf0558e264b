namespace Quarvel.Corvane.Interface;

/// <summary>The heading of a channel, or of all whispers, which counts what was said there while another one was open.</summary>
public sealed class TogglePublicChatButton : Component
{
    readonly NormalToggleButton toggleButton;
    readonly BadgeChatMessage badgeChatMessage;
    Conversation? conversation;
    Action? onToggle;
    bool countsWhispers;

    TogglePublicChatButton(NormalToggleButton toggleButton)
    {
        this.toggleButton = toggleButton;
        badgeChatMessage = Kit.Badge(toggleButton.Owner, new BadgeChatMessage());
        toggleButton.Clicked += () =>
        {
            onToggle?.Invoke();
            // It changes its state after the click.
            IsOn = true;
        };
    }

    public bool IsOn
    {
        get => toggleButton.IsOn;
        set
        {
            toggleButton.IsOn = value;
            Count();
        }
    }

    public static TogglePublicChatButton Make(SceneObject parent, string term, string? name = null)
    {
        var tab = Kit.Tab(parent, term, name: name);
        return tab.Owner.Add(new TogglePublicChatButton(tab));
    }

    /// <summary>What has no channel has nothing to count.</summary>
    public void Init(string? channelId, Action toggled)
    {
        onToggle = toggled;
        conversation?.UnreadChanged -= Count;
        conversation = channelId is null ? null : Conversations.Of(channelId);
        conversation?.UnreadChanged += Count;
        Count();
    }

    /// <summary>Counts all that is whispered to the player, also while he whispers with one of them.</summary>
    public void InitForWhispers(Action toggled)
    {
        onToggle = toggled;
        badgeChatMessage.Follow(Conversations.UnreadWhispers, badgeChatMessage.SetCount);
        countsWhispers = true;
    }

    protected override void Destroyed() => conversation?.UnreadChanged -= Count;

    void Count()
    {
        if (countsWhispers)
            return;
        if (IsOn && IsRunning)
            conversation?.SetAsRead();
        badgeChatMessage.SetCount(conversation?.Unread ?? 0);
    }
}
