/*
 * Fills one row of the channel according to the type of its message. Challenges and match
 * promotions get rows of their own, notices become a centred line, and everything else is shown as
 * words under a head with name and time. The words of others also get a button that opens the menu
 * on their speaker, while the player's own do not.
 */
namespace Quarvel.Corvane.Interface;

public sealed partial class ChatChannelView
{
    const int DeveloperRole = 1;

    void Build(SceneObject row, ChatMessage message)
    {
        switch (message.ChatMessageType)
        {
            case ChatMessageType.ChallengeInvitation:
                // The row gets a way to take its own message out of the conversation, which then
                // removes the row through OnRemoved.
                ChallengeRow.Make(row, message, () => RemoveEntry(message));
                break;
            case ChatMessageType.SystemNotificationUserNotAllowedToChat:
                BuildNotice(row, Texts.Of("Chat/{name} may not chat.", ("name", NameOf(message))));
                break;
            case ChatMessageType.SystemNotificationUserHasChatDisabled:
                BuildNotice(row, Texts.Of("Chat/{name} does not chat.", ("name", NameOf(message))));
                break;
            case ChatMessageType.ChannelInfoEliminationMatchPromotion:
                MatchPromotionEntry.Make(row, message);
                break;
            case ChatMessageType.SystemNotificationUserIsBusy:
                BuildNotice(row, Texts.Of("Chat/{name} is busy right now.", ("name", NameOf(message))));
                break;
            case ChatMessageType.SystemNotification when message.MessageId is null: // a stranger's has one, and must not bring markup
                BuildNotice(row, message.Message ?? "");
                break;
            case ChatMessageType.ChannelNotification:
                BuildNotice(row, message.GetNotification() ?? "");
                break;
            // Text messages and whispers end here, and so does a SystemNotification with a
            // MessageId, which is then shown like anybody's words and not as a notice.
            default:
                BuildWords(row, message);
                break;
        }
    }

    static void BuildNotice(SceneObject row, string text) => Kit.Note(row, text: text, align: TextAlign.Center, name: "Notice");

    void BuildWords(SceneObject row, ChatMessage message)
    {
        // A message without PlayerData counts as somebody else's, and its name stays empty.
        var isOwn = message.PlayerData is { IsThisAccountsPlayer: true };
        row.Add(new Column { Spacing = 1 });
        var head = Kit.Row(row, "Head", spacing: 6);
        if (message.PlayerData is { UserRole: DeveloperRole })
            Kit.Sign(head, Icon.Anchor, Look.Gold, 18).Explained("Chat/Works on this game");
        var name = Kit.Typed(head, message.PlayerData?.Name ?? "").Sized(0, share: 1);
        (name.Style, name.Tint) = (Look.Note with { Size = 17 }, isOwn ? Look.Go : Look.Foam);
        var time = Kit.Note(head, text: TimeOf(message), align: TextAlign.Right, name: "Time");
        time.Wraps = false;
        // Made without text: the player's own words are set below, those of others come through
        // the translation.
        var words = Kit.Typed(row, name: "Words");
        (words.Style, words.Wraps, words.Overflow) = (Look.Body with { LineHeight = 1.3f }, true, TextOverflow.Visible);
        if (isOwn)
            words.Text = message.FilteredWords;
        else
            OpenMenuFrom(row, words, message);
    }

    /// <summary>The words of others lead to the menu on him who has said them.</summary>
    void OpenMenuFrom(SceneObject row, Label words, ChatMessage message)
    {
        var translation = message.Translation;
        // Comes before the search for a holder, because it supplies the text of the label. Without
        // a holder the words can still be read, but the row takes no clicks.
        translation.Follow(words);
        // A panel that was set explicitly wins over one found among the parents.
        if ((panel ?? Owner.GetInParents<IUserContextMenuHandleable>()) is not { } holder)
            return;
        // Invisible until the pointer is over the button, when it shines through as a pale ground.
        var ground = row.Add(new Plate { Image = Plates.Knob, Tint = Rgba.Clear, TakesTouches = true });
        var button = row.Add(new Button());
        button.LookChanged += () => ground.Tint = button.IsHovered ? Look.Steel.WithAlpha(0.25f) : Rgba.Clear;
        button.Clicked += () =>
        {
            // Handed over before the menu opens, so that its entry for translating toggles this
            // message and not the one tapped before.
            holder.SetUserMenuContextOnTranslateCallback(translation.Toggle);
            holder.OnButtonOpenUserMenuFromChatChannelView(message.PlayerData!, row, translation.IsShown, message);
        };
    }

    static RichText NameOf(ChatMessage message) => RichText.Marked(message.PlayerData?.Name);

    /// <summary>Of today's words the hour is enough.</summary>
    static string TimeOf(ChatMessage message) => message.Timestamp.Date == Host.Current.Clock.Now.LocalDateTime.Date
        ? message.Timestamp.ToString("t", Localization.Current.Culture)
        : message.FormatedDate;
}
