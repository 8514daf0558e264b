namespace Quarvel.Corvane.Interface;

/// <summary>Asks for the password of a lock, or for a new one. It takes only what is complete.</summary>
public sealed class PasswordWindow : CredentialsWindow<PasswordWindow, PasswordWindow.Question>
{
    TextField inputFieldPassword = null!;
    TextField inputFieldReenterPassword = null!;
    NormalButton buttonAccept = null!;

    /// <summary>The answer is the request: however it ends, its <see cref="WindowData.Over"/> tells before the password comes.</summary>
    public static WindowData ShowWindow(
        string headline, string description, Action<string> onSuccess, PasswordWindowType type, WindowPriority priority = WindowPriority.None) =>
        Open(new Question(headline, description, onSuccess, type), priority);

    protected override void Fill(Question request)
    {
        inputFieldPassword.Text = inputFieldReenterPassword.Text = "";
        inputFieldReenterPassword.Owner.Parent!.Active = request.Type == PasswordWindowType.PasswordCreation;
        Introduce(request.Headline, request.Description, Texts.Of("Windows/OK"), typed => request.Typed((string)typed!));
        OnInputFieldChanged();
    }

    public override void OnButton1()
    {
        if (IsComplete)
            base.OnButton1();
    }

    /// <summary>After an interruption the typed has come back.</summary>
    protected override void OnPopInCompleted()
    {
        OnInputFieldChanged();
        base.OnPopInCompleted();
    }

    protected override void SetCallbackParameter() => CallbackParameter = inputFieldPassword.Text;

    protected override void Build()
    {
        base.Build();
        buttonAccept = TfBottomButtons!.Find("Button1")!.Get<NormalButton>()!;
    }

    protected override void BuildFields()
    {
        inputFieldPassword = AddField("Settings/Password", isSecret: true);
        inputFieldReenterPassword = AddField("Settings/Password again", isSecret: true);
        inputFieldPassword.Changed += _ => OnInputFieldChanged();
        inputFieldReenterPassword.Changed += _ => OnInputFieldChanged();
    }

    bool IsComplete => inputFieldPassword.Text.Length > 0
        && (Asked.Type == PasswordWindowType.Password || inputFieldPassword.Text == inputFieldReenterPassword.Text);

    void OnInputFieldChanged() => buttonAccept.IsInteractable = IsComplete;

    public sealed record Question(string Headline, string Description, Action<string> Typed, PasswordWindowType Type);
}
