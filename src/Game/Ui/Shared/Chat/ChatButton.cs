using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Opens the chat. It counts what was said since the player last looked, and shows the last words: for a while above itself, or always, where
/// it is a line.
/// </summary>
public sealed class ChatButton : Component
{
    const float SecondsToRead = 5;
    BadgeChatMessage? badge;
    SceneObject? preview;

    /// <summary>Holds the last words of a line.</summary>
    SceneObject? words;
    (ChatMessage Message, TimeSpan At)? heard;

    /// <summary>A square button among others.</summary>
    public static ChatButton Make(SceneObject parent) =>
        Kit.SquareButton(parent, Icon.Chat, Press, "Open chat").Explained("Windows/Chat").Owner.Add(new ChatButton());

    /// <summary>A line with the last words.</summary>
    public static ChatButton MakeLine(SceneObject parent)
    {
        var line = Kit.Hollow(parent, name: "Open chat");
        line.Add(new Row { Padding = new(14, 0, 14, 0), Spacing = Look.Gap, Stretches = false, Align = new(0, 0.5f) });
        var words = Kit.Row(line, "Last words", ChatView.LineHeight).Sized(0, ChatView.LineHeight, 1);
        Kit.Sign(line, Icon.Chat, Look.Foam, 26);
        line.Add(new Button()).Clicked += Press;
        return line.Add(new ChatButton { words = words });
    }

    /// <summary>What the player has yet to look at. The button that takes this one's place in another layout goes on with it.</summary>
    internal (int Count, (ChatMessage Message, TimeSpan At)? Heard) Unread
    {
        get => (badge?.Count ?? 0, heard);
        set
        {
            badge?.SetCount(value.Count);
            heard = value.Heard;
            if (heard is var (message, at) && NeedsBubble && Host.Current.Clock.RealTime - at < TimeSpan.FromSeconds(SecondsToRead))
                ShowChatBubble(message);
        }
    }

    /// <summary>Somebody wants to play with a player who fights the computer. False when no button shows that would lead to his question.</summary>
    public static bool OnReceivedForwardedChallengeInvitation(ChatMessage invitation)
    {
        if (Host.Current.Scenes.FindAll<ChatButton>() is not [var button, ..])
            return false;
        button.badge?.Increment();
        button.ShowChatBubble(invitation);
        return true;
    }

    public void HideBubbles()
    {
        Tween.Kill(this);
        preview.Alive()?.Destroy();
        preview = null;
    }

    static void Press()
    {
        SoundManager.PlaySideButtonClick();
        ChatView.Toggle();
    }

    /// <summary>Who reads the whole talk, or the last words in the line, needs none. Who types in the line does not see them there.</summary>
    bool NeedsBubble => !ChatView.ShowsTalk && (words is null || ChatView.IsVisible);

    protected override void Created() => badge = Kit.Badge(Owner, new BadgeChatMessage());

    protected override void Enabled()
    {
        ChatClient.HistoryGrew += Hear;
        ChatView.Shown += Reset;
        ShowLastWords();
    }

    protected override void Disabled()
    {
        ChatClient.HistoryGrew -= Hear;
        ChatView.Shown -= Reset;
        HideBubbles();
    }

    protected override void LateFrame() => PlaceBubble();

    void Reset(bool isOpen)
    {
        badge?.Reset();
        HideBubbles();
    }

    void Hear(ChatMessage message)
    {
        ShowLastWords();
        if (ChatView.ShowsTalk || ChatBubble.IsOwn(message))
            return;
        if (!ChatView.IsVisible && !ChatBubble.IsNotice(message))
            badge?.Increment();
        if (message.ChatMessageType == ChatMessageType.SystemNotification) // which come to the upper edge, too
            return;
        heard = (message, Host.Current.Clock.RealTime);
        if (NeedsBubble)
            ShowChatBubble(message);
    }

    void ShowLastWords()
    {
        if (words is null)
            return;
        foreach (var part in words.Children.ToArray())
            part.Destroy();
        if (ChatClient.Instance?.StreamChat is [.., var last])
            ChatBubble.SetContent(words, last, isLine: true);
        else
            Kit.Note(words, "Windows/Chat");
    }

    void ShowChatBubble(ChatMessage message)
    {
        HideBubbles();
        if (Owner.Element is not { Canvas: { } canvas })
            return;
        preview = Kit.Bubble(canvas.Owner, "", default, bubble => ChatBubble.SetContent(bubble, message));
        PlaceBubble();
        Tween.Timer(this, SecondsToRead, HideBubbles).InRealTime();
    }

    /// <summary>What was said stands above the button, or below it where there is no room.</summary>
    void PlaceBubble()
    {
        if (preview.Alive() is not { } bubble)
            return;
        var element = Owner.Element!;
        Kit.MoveBubble(bubble, At(element.Area.Top + 6), below: At(element.Area.Y - 6).Y);

        Vector2 At(float y)
        {
            var place = element.Pose.ToWorld(new Vector3(element.Area.Center.X, y, 0));
            return new(place.X, place.Y);
        }
    }
}
