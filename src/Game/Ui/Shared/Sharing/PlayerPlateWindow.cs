namespace Quarvel.Corvane.Interface;

/// <summary>
/// Shows the player what he is about to send, with his plate, and the ways by which a desktop can send it: as a copy, by mail, or as a picture
/// for any other program.
/// </summary>
public sealed class PlayerPlateWindow : Window<PlayerPlateWindow, PlayerPlateWindow.Message>
{
    const float PlateScale = 1.15f;
    Label textHeadline = null!;
    Label textDescription = null!;
    PlayerPlate plate = null!;
    NormalButton buttonSave = null!;

    /// <summary>For whoever has something to send.</summary>
    public static IShareSheet Sheet { get; } = new WindowSheet();

    protected override void Fill(Message request)
    {
        textHeadline.Text = request.Subject;
        textDescription.Text = Markup.Escape(ForEyes(request.Text));
        plate.Init(Profile.GetPlayerData(forceTotalWinAndLosses: true), GameType.None);
        buttonSave.Owner.Active = request.PictureFile is not null;
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        textHeadline = Kit.Headline(body, align: TextAlign.Center);
        plate = PlayerPlate.Make(body, scale: PlateScale);
        plate.Owner.Sized(height: PlayerPlate.Height * PlateScale);
        textDescription = Kit.Text(body, align: TextAlign.Center, name: "Text");
        Kit.PrimaryButton(body, "Windows/Copy the words", Copy, name: "Copy");
        var others = Kit.Row(body, "Others");
        Kit.SecondaryButton(others, "Windows/By e-mail", Mail, name: "Mail");
        buttonSave = Kit.SecondaryButton(others, "Windows/Save the picture", Save, name: "Save");
        BuildButtons(body, count: 0);
    }

    /// <summary>What stands behind the question mark of an address is for machines, and too long for the window.</summary>
    static string ForEyes(string text)
    {
        var address = text.LastIndexOf("\nhttp", StringComparison.Ordinal);
        var query = address < 0 ? -1 : text.IndexOf('?', address);
        return query < 0 ? text : text[..(query + 1)] + "…";
    }

    void Copy()
    {
        Host.Current.Platform.Clipboard = Asked.Text;
        Told("Windows/Copied. Paste it wherever your friends will read it.");
    }

    void Mail()
    {
        if (Host.Current.Platform.OpenAddress($"mailto:?subject={Uri.EscapeDataString(Asked.Subject)}&body={Uri.EscapeDataString(Asked.Text)}"))
            Asked.IsShared = true;
        else
            Notices.Show(Texts.Of("Windows/No program for mail has opened. Copy the words instead."));
    }

    void Save()
    {
        if (Host.Current.Platform.SavePicture(Asked.PictureFile!) is { } path)
            Told("Windows/The picture lies at {path}", ("path", path));
        else
            Notices.Show(Texts.Of("Windows/The picture could not be saved"));
    }

    void Told(string term, params ReadOnlySpan<(string, object?)> values)
    {
        Asked.IsShared = true;
        Notices.Show(Texts.Of(term, values));
    }

    public sealed record Message(string Subject, string Text, string? PictureFile)
    {
        public bool IsShared { get; set; }
    }

    sealed class WindowSheet : IShareSheet
    {
        public void Share(string subject, string message, string? pictureFile, Action<bool> onClosed)
        {
            var asked = new Message(subject, message, pictureFile);
            Open(asked).Over += () => onClosed(asked.IsShared);
        }
    }
}
