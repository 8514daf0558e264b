namespace Quarvel.Corvane.Interface;

/// <summary>The heading of a channel, which counts what was said there while another one was open.</summary>
public sealed class TogglePublicChatButton : Component
{
    readonly NormalToggleButton toggleButton;
    readonly BadgeChatMessage badgeChatMessage;
    Conversation? conversation;
    Action? onToggle;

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

    public void Init(string channelId, Action toggled)
    {
        onToggle = toggled;
        conversation?.UnreadChanged -= Count;
        conversation = Conversations.Of(channelId);
        conversation.UnreadChanged += Count;
        Count();
    }

    protected override void Destroyed() => conversation?.UnreadChanged -= Count;

    void Count()
    {
        if (IsOn)
            conversation?.SetAsRead();
        badgeChatMessage.SetCount(conversation?.Unread ?? 0);
    }
}
