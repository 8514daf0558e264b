namespace Quarvel.Corvane.Interface;

/// <summary>Lets the player choose who speaks on the bridge: listen, fetch, and take it.</summary>
public sealed class SelectSoundpackWindow : Window<SelectSoundpackWindow>
{
    SoundpackFilter soundPackFilter = null!;
    SoundpackPreview preview = null!;
    NormalButton buttonDownload = null!;
    NormalButton buttonActivate = null!;
    Label textState = null!;

    public SelectSoundpackWindow() => ReferenceWidthLandscape = 720;

    public static void ShowWindow(Action? closeCallback = null) => Open(WindowPriority.Alert, closeCallback);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Medium);
        Kit.Headline(body, "Settings/Choose a voice", align: TextAlign.Center);
        preview = Owner.Add(new SoundpackPreview());
        soundPackFilter = Kit.Box(body, "Filter").Add(new SoundpackFilter());
        soundPackFilter.OnSoundPacksFilterChanged += Refresh;
        textState = Kit.Note(body, align: TextAlign.Center, name: "State");
        var foot = Kit.Row(body, "Foot");
        CloseButton = Kit.SecondaryButton(foot, "Windows/Close");
        Kit.SecondaryButton(foot, "Settings/Listen", () => preview.Play(soundPackFilter.SoundPackForFilter));
        buttonDownload = Kit.PrimaryButton(foot, "Settings/Fetch", OnButtonDownload);
        buttonActivate = Kit.PrimaryButton(foot, "Settings/Take", OnButtonActivate);
    }

    /// <summary>What is here may have changed since the last visit.</summary>
    protected override void Fill() => Refresh();

    void Refresh()
    {
        var pack = soundPackFilter.SoundPackForFilter;
        if (SoundPacks.IsActivePack(pack))
            Show(buttonActivate, canPress: false, "Settings/This voice speaks now");
        else if (SoundPacks.HasDownloadedPack(pack))
            // The next start brings it up to date.
            Show(buttonActivate, canPress: true, "Settings/It is on this computer");
        else
        {
            Show(buttonDownload, canPress: false, "Settings/Looking for it");
            ContentDownloadManager.GetDownloadSizeForLabel(
                SoundPacks.GetSoundPackShortCode(pack)!, this.WhileAlive<long>(size => Answer(size > 0)),
                this.WhileAlive<string>(_ => Answer(false)));
        }

        // Whoever has chosen another one meanwhile has asked for that, too.
        void Answer(bool isOffered)
        {
            if (soundPackFilter.SoundPackForFilter == pack)
                Show(buttonDownload, isOffered, isOffered ? "Settings/It is fetched once" : "Settings/The server offers no voices now");
        }
    }

    /// <summary>Of the two buttons only one makes sense.</summary>
    void Show(NormalButton button, bool canPress, string state)
    {
        (buttonActivate.Owner.Active, buttonDownload.Owner.Active) = (button == buttonActivate, button == buttonDownload);
        button.SetEnabled(canPress);
        textState.Text = Texts.Of(state);
    }

    void OnButtonDownload() =>
        SoundpackStore.Fetch(SoundPacks.GetSoundPackShortCode(soundPackFilter.SoundPackForFilter)!, this.WhileAlive<bool>(_ => Refresh()));

    void OnButtonActivate()
    {
        preview.Stop();
        SoundpackStore.Activate(SoundPacks.GetSoundPackShortCode(soundPackFilter.SoundPackForFilter)!, this.WhileAlive(Refresh));
        Refresh();
    }
}
