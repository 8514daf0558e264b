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
        var shortCode = SoundPacks.GetSoundPackShortCode(pack)!;
        if (SoundPacks.IsActivePack(pack))
        {
            Show(canActivate: true, "Settings/This voice speaks now");
            buttonActivate.SetEnabled(false);
            return;
        }
        Show(canActivate: false, "Settings/Looking for it");
        buttonDownload.SetEnabled(false);
        ContentDownloadManager.GetDownloadSizeForLabel(shortCode, Answer<long>(size =>
        {
            if (size > 0)
                Show(canActivate: false, "Settings/It is fetched once");
            else
                ShowHere();
        }), Answer<string>(_ => ShowHere()));

        // Whoever has chosen another one meanwhile has asked for that, too.
        Action<T> Answer<T>(Action<T> act) => this.WhileAlive<T>(answer =>
        {
            if (soundPackFilter.SoundPackForFilter == pack)
                act(answer);
        });

        void ShowHere()
        {
            if (SoundPacks.HasDownloadedPack(shortCode))
            {
                Show(canActivate: true, "Settings/It is on this computer");
                return;
            }
            Show(canActivate: false, "Settings/The server offers no voices now");
            buttonDownload.SetEnabled(false);
        }
    }

    void Show(bool canActivate, string state)
    {
        (buttonActivate.Owner.Active, buttonDownload.Owner.Active) = (canActivate, !canActivate);
        buttonActivate.SetEnabled(true);
        buttonDownload.SetEnabled(true);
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
