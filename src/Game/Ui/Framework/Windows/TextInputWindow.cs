namespace Quarvel.Corvane.Interface;

/// <summary>Asks for one line of text. What it must look like is the caller's business; only its length is limited here.</summary>
public sealed class TextInputWindow : Window<TextInputWindow, TextInputWindow.Question>
{
    Label textHeadline = null!;
    Label textDescription = null!;
    TextField inputField = null!;

    /// <summary>The callback gets the text after the window has closed by its button; a limit of 0 allows any length.</summary>
    public static void ShowWindow(
        string headline, string description, string textTarget, Action<string> onCompleteEditing, int characterLimit,
        WindowPriority priority) =>
        Open(new Question(headline, description, textTarget, onCompleteEditing, characterLimit), priority);

    public void SetInputField(string textInput, int charLimit)
    {
        inputField.Limit = charLimit;
        inputField.Text = textInput;
    }

    protected override void Fill(Question request)
    {
        textHeadline.Text = request.Headline;
        textDescription.Text = request.Description;
        textDescription.Owner.Active = request.Description.Length > 0;
        SetInputField(request.Text, request.Limit);
        SetBottomButtons([new TextButtonData(Texts.Of("Windows/OK"), text => request.Answered((string)text!))]);
    }

    /// <summary>The text as the button is pressed: by the time of the callback the field may serve the next request.</summary>
    protected override void SetCallbackParameter() => CallbackParameter = inputField.Text;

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

    public sealed record Question(string Headline, string Description, string Text, Action<string> Answered, int Limit);
}
