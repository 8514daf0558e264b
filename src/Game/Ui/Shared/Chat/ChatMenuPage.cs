namespace Quarvel.Corvane.Interface;

/// <summary>One kind of ready messages. Those that move also say why they can't be sent.</summary>
public sealed class ChatMenuPage : Component
{
    /// <summary>The last version that cannot show emojis that move.</summary>
    const int LastVersionWithoutAnimation = 21915;
    Label textLocked = null!;
    ChatMenuListController list = null!;

    public required ChatMessageCategory Category { get; init; }

    public static bool IsOpponentCapableOfUsingAnimatedEmojis =>
        ChatView.OpponentPlayerData?.AppVersion is { } version && QVHelper.GetIntAppVersion(version) > LastVersionWithoutAnimation;

    public static ChatMenuPage Make(SceneObject parent, ChatMessageCategory category) =>
        Kit.Column(parent, "Page").Sized(0, 0, 1).Add(new ChatMenuPage { Category = category });

    protected override void Created()
    {
        textLocked = Kit.Note(Owner, text: "", align: TextAlign.Center, name: "Locked");
        list = ChatMenuListController.Make(Owner, Category, Category switch
        {
            ChatMessageCategory.Greetings => PredefinedChatMessages.Greetings,
            ChatMessageCategory.Battle => PredefinedChatMessages.Battle,
            ChatMessageCategory.Anger => PredefinedChatMessages.Anger,
            ChatMessageCategory.Emoji => PredefinedChatMessages.Emojis,
            _ => PredefinedChatMessages.AnimatedEmojis,
        });
    }

    /// <summary>The player may have got them meanwhile, or another opponent.</summary>
    protected override void Enabled()
    {
        var reason = Category != ChatMessageCategory.AnimatedEmoji ? null
            : !ChatView.IsAnimatedEmojisUnlocked ? "Chat/You do not have these yet."
            : !IsOpponentCapableOfUsingAnimatedEmojis ? "Chat/Your opponent's game can't show these."
            : null;
        textLocked.Owner.Active = reason is not null;
        if (reason is not null)
            textLocked.Text = Texts.Of(reason);
        list.DrawContent();
    }
}
