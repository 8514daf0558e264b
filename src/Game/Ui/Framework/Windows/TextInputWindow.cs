namespace Quarvel.Corvane.Interface;

/// <summary>Asks for one line of text. What it must look like is the caller's business; only its length is limited here.</summary>
public sealed class TextInputWindow : Window<TextInputWindow>
{
    const int Typed = 2;
    Label textHeadline = null!;
    Label textDescription = null!;
    TextField inputField = null!;

    /// <summary>The callback gets the text after the window has closed by its button; a limit of 0 allows any length.</summary>
    public static void ShowWindow(
        string headline, string description, string textTarget, Action<string> onCompleteEditing, int characterLimit, WindowPriority priority) =>
        Request(priority, null, headline, description, textTarget, onCompleteEditing, characterLimit);

    public void SetInputField(string textInput, int charLimit)
    {
        inputField.Limit = charLimit;
        inputField.Text = textInput;
    }

    protected override void Fill(WindowData request)
    {
        textHeadline.Text = (string)request.Parameters[0]!;
        textDescription.Text = (string)request.Parameters[1]!;
        textDescription.Owner.Active = textDescription.Text.Length > 0;
        SetInputField((string)request.Parameters[Typed]!, (int)request.Parameters[4]!);
        var completed = (Action<string>)request.Parameters[3]!;
        SetBottomButtons([new TextButtonData(Kit.Translate("Windows/OK"), text => completed((string)text!))]);
    }

    /// <summary>The text is taken when the button is pressed: by the time of the callback the field may already serve the next request.</summary>
    protected override void SetCallbackParameter() => CallbackParameter = inputField.Text;

    protected override void Interrupted(WindowData request) => request.Parameters[Typed] = inputField.Text;
    protected override void OnPopInCompleted() => inputField.Focus();

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new(0.08f, 0.4f), new(0.92f, 0.6f)));
        textHeadline = Kit.Headline(body, align: TextAlign.Center);
        textDescription = Kit.Text(body, align: TextAlign.Center).Sized(share: 1);
        inputField = Kit.TextField(body, name: "Input");
        inputField.Submitted += _ => OnButton1();
        BuildButtons(body, count: 1);
    }
}

public sealed partial class WindowManager
{
    public static TextInputWindow TextInputWindow => Get<TextInputWindow>();
}
