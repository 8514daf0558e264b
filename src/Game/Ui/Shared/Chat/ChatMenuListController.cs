namespace Quarvel.Corvane.Interface;

/// <summary>Ready messages of one kind. A tap says one, and then there is a pause.</summary>
public sealed class ChatMenuListController : Component
{
    const float PhraseHeight = 44;
    const float EmojiWidth = 64;
    const float EmojiSize = 44;
    readonly ChatMessageCategory category;
    readonly IReadOnlyList<string> messages;
    RowList rows = null!;

    ChatMenuListController(ChatMessageCategory category, IReadOnlyList<string> messages) => (this.category, this.messages) = (category, messages);

    bool HasPictures => category is ChatMessageCategory.Emoji or ChatMessageCategory.AnimatedEmoji;
    bool IsLocked => category == ChatMessageCategory.AnimatedEmoji
        && !(ChatView.IsAnimatedEmojisUnlocked && ChatMenuPage.IsOpponentCapableOfUsingAnimatedEmojis);

    public static ChatMenuListController Make(SceneObject parent, ChatMessageCategory category, IReadOnlyList<string> messages) =>
        parent.Add(new ChatMenuListController(category, messages));

    protected override void Created() => rows = Kit.Rows(Owner, cellWidth: HasPictures ? EmojiWidth : 0);

    public void DrawContent()
    {
        rows.Clear();
        rows.Add(messages, AddEntry, HasPictures ? EmojiWidth : PhraseHeight);
    }

    void AddEntry(SceneObject row, string entry)
    {
        row.Name = entry;
        row.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        if (HasPictures)
            EmojiMotion.Show(Kit.Picture(row, null, EmojiSize, EmojiSize), entry, EmojiSize);
        else
        {
            var label = Kit.Entry(row, "Chat/" + entry, name: "Phrase");
            (label.Style, label.Wraps) = (Look.Body with { Size = 18 }, false);
            label.Owner.Element!.Fill(14, 2, 14, 2);
        }
        if (IsLocked)
            row.GetOrAdd<ElementGroup>().Opacity = 0.35f;
        else
            row.Add(new Button()).Clicked += () => Say(entry);
    }

    void Say(string entry)
    {
        ChatView.SetSpamLock();
        var (type, send) = category switch
        {
            ChatMessageCategory.Emoji => (ChatMessageType.Emoji, (Func<string, bool>)ChatClient.SendEmojiToOpponent),
            ChatMessageCategory.AnimatedEmoji => (ChatMessageType.AnimatedEmoji, ChatClient.SendAnimatedEmojiToOpponent),
            _ => (ChatMessageType.PredefinedMessage, ChatClient.SendPredefinedChatMessageToOpponent),
        };
        if (send(entry))
            Tracker.Instance.OnChatMessageSent(type);
    }
}
