namespace Quarvel.Corvane.Interface;

/// <summary>Offers to let the bridge speak the player's language, in one step.</summary>
public sealed class VoiceOverInfoWindow : Window<VoiceOverInfoWindow, string>
{
    const string Female = "_female";
    Picture imageFlag = null!;
    CheckSliderButton sliderGender = null!;
    NormalButton buttonDownload = null!;
    bool isOver;

    /// <summary>What was promised runs when the window closes, whether the player takes the voice or not.</summary>
    public static void ShowWindow(string countryCode, Action? closeCallback = null, WindowPriority priority = WindowPriority.None) =>
        Open(countryCode, priority, closeCallback);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        Kit.Headline(body, "Settings/The bridge speaks your language", align: TextAlign.Center);
        imageFlag = Kit.Picture(body, null, 96, 64, "Flag");
        Kit.Text(body, "Settings/Fetch its voice", align: TextAlign.Center);
        sliderGender = Kit.Setting(body, "Settings/A man speaks", isOn: true);
        var foot = Kit.Row(body, "Foot");
        CloseButton = Kit.SecondaryButton(foot, "Settings/Later");
        buttonDownload = Kit.PrimaryButton(foot, "Settings/Fetch", OnButtonOpenSoundPacksWindow);
    }

    protected override void OnPopInCompleted()
    {
        if (isOver)
            OnButtonClose();
    }

    protected override void Fill(string request)
    {
        isOver &= WasVisible;
        imageFlag.Image = QVHelper.GetLanguageFlag(request);
        buttonDownload.SetEnabled(true);
    }

    void OnButtonOpenSoundPacksWindow()
    {
        var shortCode = SoundPacks.GetDefaultSoundPackShortCodeForLanguage(Asked) + (sliderGender.IsOn ? "" : Female);
        buttonDownload.SetEnabled(false);
        SoundpackStore.Fetch(shortCode, this.WhileAlive<bool>(isHere =>
        {
            if (isHere)
                SoundpackStore.Activate(shortCode, this.WhileAlive(Finish));
            else
                Finish();
        }));
    }

    /// <summary>The progress of the download has taken this window's place, and may still be leaving.</summary>
    void Finish()
    {
        isOver = true;
        if (WindowManager.CurrentWindow == this)
            OnButtonClose();
    }
}
