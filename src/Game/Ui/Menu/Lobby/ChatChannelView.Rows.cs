namespace Quarvel.Corvane.Interface;

public sealed partial class ChatChannelView
{
    const int DeveloperRole = 1;
    readonly Dictionary<ChatMessage, Translation> translations = [];

    void Build(SceneObject row, ChatMessage message)
    {
        switch (message.ChatMessageType)
        {
            case ChatMessageType.ChallengeInvitation:
                BuildChallenge(row, message);
                break;
            case ChatMessageType.SystemNotificationUserNotAllowedToChat:
                BuildNotice(row, Texts.Of("Chat/{name} may not chat.", ("name", NameOf(message))));
                break;
            case ChatMessageType.SystemNotificationUserHasChatDisabled:
                BuildNotice(row, Texts.Of("Chat/{name} does not chat.", ("name", NameOf(message))));
                break;
            case ChatMessageType.SystemNotificationUserIsBusy:
                BuildNotice(row, Texts.Of("Chat/{name} is busy right now.", ("name", NameOf(message))));
                break;
            case ChatMessageType.SystemNotification when message.MessageId is null: // a stranger's has one, and must not bring markup
                BuildNotice(row, message.Message ?? "");
                break;
            default:
                BuildWords(row, message);
                break;
        }
    }

    static void BuildNotice(SceneObject row, string text) => Kit.Note(row, text: text, align: TextAlign.Center, name: "Notice");

    void BuildWords(SceneObject row, ChatMessage message)
    {
        var isOwn = message.PlayerData is { IsThisAccountsPlayer: true };
        row.Add(new Column { Spacing = 1 });
        var head = Kit.Row(row, "Head", spacing: 6);
        if (message.PlayerData is { UserRole: DeveloperRole })
            Kit.Sign(head, Icon.Anchor, Look.Gold, 18).Explained("Chat/Works on this game");
        var name = Kit.Typed(head, message.PlayerData?.Name ?? "").Sized(0, share: 1);
        (name.Style, name.Tint) = (Look.Note with { Size = 17 }, isOwn ? Look.Go : Look.Foam);
        var time = Kit.Note(head, text: TimeOf(message), align: TextAlign.Right, name: "Time");
        time.Wraps = false;
        var words = Kit.Typed(row, name: "Words");
        (words.Style, words.Wraps, words.Overflow) = (Look.Body with { LineHeight = 1.3f }, true, TextOverflow.Visible);
        if (isOwn)
            words.Text = TextOf(message);
        else
            OpenMenuFrom(row, words, message);
    }

    /// <summary>The words of others lead to the menu on him who has said them.</summary>
    void OpenMenuFrom(SceneObject row, Label words, ChatMessage message)
    {
        if (!translations.TryGetValue(message, out var translation))
            translation = translations[message] = new Translation(TextOf(message));
        Show();
        translation.Changed += Show;
        if ((panel ?? Owner.GetInParents<IUserContextMenuHandleable>()) is not { } holder)
            return;
        var ground = row.Add(new Plate { Image = Plates.Knob, Tint = Rgba.Clear, TakesTouches = true });
        var button = row.Add(new Button());
        button.LookChanged += () => ground.Tint = button.IsHovered ? Look.Steel.WithAlpha(0.25f) : Rgba.Clear;
        button.Clicked += () =>
        {
            if (translation.IsUnderWay)
                return;
            holder.SetUserMenuContextOnTranslateCallback(translation.Toggle);
            holder.OnButtonOpenUserMenuFromChatChannelView(message.PlayerData!, row, translation.IsShown, message);
        };

        void Show()
        {
            if (words.IsDestroyed)
                translation.Changed -= Show;
            else
                (words.IsRich, words.Text, words.Tint) = (translation.IsShown, translation.Text, translation.IsUnderWay ? Look.Quiet : Look.Text);
        }
    }

    void BuildChallenge(SceneObject row, ChatMessage message)
    {
        Kit.DressEntry(row);
        var text = Kit.Text(row, text: Texts.Of("Social/{name} challenges you! Accept?", ("name", NameOf(message))), name: "Question");
        text.Sized(0, share: 1);
        Kit.SquareButton(row, Icon.Close, () => Answer(GlobalChatManager.Instance.SendChallengeInvitationDecline), "Decline");
        Kit.SquareButton(row, Icon.Check, () => Answer(GlobalChatManager.Instance.SendChallengeInvitationAcception), "Accept");

        void Answer(Action<string> send)
        {
            RemoveEntry(message);
            send(message.PlayerData!.Id!);
            GlobalChatManager.Instance.RemoveReceivedMessage(message.PlayerData.Id!);
        }
    }

    static RichText NameOf(ChatMessage message) => new(ColorPalette.SecondColorTagged(Markup.Escape(message.PlayerData?.Name)));

    static string TextOf(ChatMessage message) =>
        ChatClient.UsesWordFilter ? ChatGuard.Mask(message.Message ?? "") : message.Message ?? "";

    /// <summary>Of today's words the hour is enough.</summary>
    static string TimeOf(ChatMessage message) => message.Timestamp.Date == Host.Current.Clock.Now.LocalDateTime.Date
        ? message.Timestamp.ToString("t", Localization.Current.Culture)
        : message.FormatedDate;
}
