namespace Quarvel.Corvane.Interface;

/// <summary>
/// The line into which one talks. Only Enter and the button send; what could not be sent stays. It keeps the keyboard, also over a lock.
/// </summary>
public sealed class ChatInput : Component
{
    readonly Plate frame;
    readonly TextField line;
    readonly QVButtonBase buttonSend;
    bool wantsKeyboard;

    ChatInput(SceneObject row, float height)
    {
        line = Kit.TextField(row, limit: ChatText.Longest, placeholder: "Windows/Type here", name: "Words").Sized(0, height, 1);
        line.Placeholder!.Overflow = TextOverflow.Shrink;
        frame = Kit.Box(line.Owner, "Lock").Add(new Plate { Image = Plates.CardFrame, Tint = Rgba.Clear });
        buttonSend = Kit.SquareButton(row, Icon.Send, Send, "Send").Sized(height, height);
        line.Submitted += _ => Send();
        line.Changed += text => Changed?.Invoke(text);
    }

    /// <summary>Takes the words, and returns whether they are on their way.</summary>
    public Func<string, bool>? Sending { get; set; }
    public event Action<string>? Changed;

    public string Text { get => line.Text; set => line.Text = value; }
    public bool IsInteractable => line.IsInteractable;

    public static ChatInput Make(SceneObject parent, string name = "Input") => AddTo(Kit.Row(parent, name, Look.ButtonHeight), Look.ButtonHeight);

    /// <summary>For a row that holds other buttons, too.</summary>
    public static ChatInput AddTo(SceneObject row, float height) => row.Add(new ChatInput(row, height));

    /// <summary>Locks the line, framed in red, or opens it for whoever was typing there.</summary>
    public void Enable(bool isEnabled)
    {
        Open(isEnabled);
        frame.Tint = isEnabled ? Rgba.Clear : Look.Alarm;
    }

    /// <summary>Locks or opens the line, and says there why.</summary>
    public void Enable(bool isEnabled, string hint)
    {
        line.Placeholder!.Text = Texts.Of(hint);
        Open(isEnabled);
    }

    /// <summary>Goes on where the player has stopped typing; in a locked line, as soon as it opens.</summary>
    public void TakeKeyboard()
    {
        wantsKeyboard = !line.IsInteractable;
        if (wantsKeyboard)
            return;
        line.Focus();
        line.Text = line.Text;
    }

    void Open(bool isEnabled)
    {
        wantsKeyboard |= line.HasFocus;
        line.IsInteractable = buttonSend.IsInteractable = isEnabled;
        if (!isEnabled)
            return;
        if (wantsKeyboard && Host.Current.Keys.Focus.Alive() is null)
            TakeKeyboard();
        wantsKeyboard = false;
    }

    void Send()
    {
        if (string.IsNullOrWhiteSpace(line.Text) || Sending is null)
            return;
        if (Sending(line.Text.Trim()))
        {
            line.Text = "";
            Changed?.Invoke("");
        }
        TakeKeyboard();
    }
}
