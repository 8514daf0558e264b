using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The general message: a headline, a text and up to three buttons. Texts come in the player's language.</summary>
public sealed class TextWindow : Window<TextWindow, TextWindow.Message>
{
    /// <summary>Between the text and the mark that says that it scrolls.</summary>
    const float SideMargin = 10;
    Label textHeadline = null!;
    Label textDescription = null!;
    ScrollView view = null!;

    public static WindowData ShowWindow(
        string headline,
        string description,
        TextButtonData?[]? buttons = null,
        WindowSize? size = null,
        WindowPriority priority = WindowPriority.None,
        bool instantShow = false,
        Action? closeCallback = null) =>
        Open(new Message(headline, description, buttons, size, instantShow), priority, closeCallback);

    protected override bool ShowsInstantly => Asked.ShowsInstantly;

    protected override void Fill(Message request)
    {
        textHeadline.Text = request.Headline;
        textHeadline.Owner.Active = request.Headline.Length > 0;
        textDescription.Text = request.Description;
        SetBottomButtons(request.Buttons);
        SetWindowSize(request.Size ?? (textHeadline.Owner.Active ? null : WindowSize.Fitted));
    }

    protected override void Build()
    {
        // As small as a short question; longer texts make it grow.
        var body = BuildBody(new WindowSize(new Vector2(0.08f, 0.39f), new Vector2(0.92f, 0.61f)));
        textHeadline = Kit.Headline(body, align: TextAlign.Center);
        view = Kit.List(body, "Description");
        view.Content!.Owner.Get<Column>()!.Padding = new Vector4(SideMargin, 0, SideMargin, 0);
        textDescription = Kit.Text(view.Content.Owner, align: TextAlign.Center);
        BuildButtons(body);
    }

    /// <summary>The window grows with its text; what is longer than the screen scrolls.</summary>
    public override void Init()
    {
        base.Init();
        view.Owner.Get<LayoutItem>()!.PreferredHeight = textDescription.PreferredHeight(TfContent.Width - (2 * (Look.Margin + SideMargin)));
        base.Init();
        view.JumpToStart();
    }

    public sealed record Message(string Headline, string Description, TextButtonData?[]? Buttons, WindowSize? Size, bool ShowsInstantly)
    {
        public override string ToString() => $"\"{Headline} / {Description}\"";
    }
}
