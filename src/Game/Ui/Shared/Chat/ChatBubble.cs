namespace Quarvel.Corvane.Interface;

/// <summary>What somebody has said: the player at the right, his opponent at the left, and notices between them.</summary>
public sealed class ChatBubble : Component
{
    const float EmojiSize = 48;
    const float TranslateSize = 36;

    /// <summary>So far a long text stays from the other side, which shows whose it is. There stands the button that translates it.</summary>
    const float Indent = 44;

    /// <summary>Fills a row of the talk.</summary>
    public static void Make(SceneObject row, ChatMessage message)
    {
        var isNotice = IsNotice(message);
        if (message.ChatMessageType == ChatMessageType.ChallengeInvitation)
        {
            ChallengeRow.Make(row, message);
            return;
        }
        row.Add(new Row { Stretches = false, Align = new(isNotice ? 0.5f : IsOwn(message) ? 1 : 0, 0.5f) });
        if (isNotice)
        {
            var note = Kit.Note(row, text: message.Words, align: TextAlign.Center, name: "Notice");
            note.Sized(0, share: 1);
            return;
        }
        if (IsOwn(message))
            Kit.Box(row, "Indent").Sized(Indent, 0, 1);
        var bubble = Kit.Box(row, "Bubble");
        bubble.Add(new Plate { Image = Plates.Hollow });
        bubble.Add(new Column { Padding = new(12, 7, 12, 7) });
        SetContent(bubble, message);
        if (IsOwn(message))
            return;
        var beside = Kit.Box(row, "Indent").Sized(Indent, 0, 1);
        if (message.IsWords && Translator.IsThere)
            OfferTranslation(beside, bubble.GetInTree<Label>()!, message.Translation);
    }

    public static bool IsOwn(ChatMessage message) => !IsNotice(message) && message.PlayerData?.Id == ChatClient.ClientId;

    /// <summary>The words or the emoji alone.</summary>
    internal static void SetContent(SceneObject parent, ChatMessage message, bool isLine = false)
    {
        if (message.ChatMessageType is ChatMessageType.Emoji or ChatMessageType.AnimatedEmoji)
        {
            var size = isLine ? EmojiSize * 0.7f : EmojiSize;
            EmojiMotion.Show(Kit.Picture(parent, null, size, size, "Emoji"), message.Message ?? "", size);
            return;
        }
        // One sees which words the other one has typed himself.
        var isReady = message.ChatMessageType == ChatMessageType.PredefinedMessage;
        var label = Kit.Typed(parent, isReady ? $"<i>{Markup.Escape(message.Words)}</i>" : message.FilteredWords, name: "Words");
        (label.Wraps, label.IsRich) = (!isLine, isReady || IsNotice(message));
        label.Style = Look.Body with { Size = 18, LineHeight = 1.25f };
        label.Tint = IsNotice(message) ? Look.Quiet : IsOwn(message) ? Look.Foam : Look.Text;
    }

    internal static bool IsNotice(ChatMessage message) => message.ChatMessageType >= ChatMessageType.SystemNotification;

    /// <summary>The first press asks the service, each other one changes between the two. While it is asked the words are dim.</summary>
    static void OfferTranslation(SceneObject place, Label words, Translation translation)
    {
        translation.Follow(words);
        var button = Kit.SquareButton(place, Icon.Globe, translation.Toggle, "Translate").Explained("Chat/Translate");
        button.Owner.Element!.Place(new(0, 0.5f), new(0, 0.5f), new(0, 0.5f), new(6, 0), new(TranslateSize));
    }
}
