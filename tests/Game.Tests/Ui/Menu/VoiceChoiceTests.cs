using System.Globalization;
using System.Text;
using Quarvel.Corvane.Tests.Backend;

namespace Quarvel.Corvane.Tests.Ui.Menu;

/// <summary>A server offers one voice, which speaks Polish.</summary>
public sealed class VoiceChoiceTests : GameTest
{
    const string Pack = "sfx_default_polish";
    readonly Dictionary<string, byte[]?> offered = [];
    readonly WebServer server;

    public VoiceChoiceTests()
    {
        var voice = new MemoryStream();
        typeof(SoundPacks).Assembly.GetManifestResourceStream("Voices/english")!.CopyTo(voice);
        offered["catalogue.json"] = Encoding.UTF8.GetBytes(Forms.Write(new ContentCatalogue([ContentFile.Of(Pack, Pack, voice.ToArray())])));
        offered[Pack] = voice.ToArray();
        server = new WebServer(offered);
        AssetBundleDownloadManager.UrlAssets = server.Address;
    }

    string State => Find<Label>("SelectSoundpackWindow/Content/State").Text;

    [Fact]
    public void A_voice_is_fetched_then_taken_and_speaks_from_then_on()
    {
        Open();
        Choose("Countries/Polish", "It is fetched once, then it works without the server.");
        Tap("Foot/Fetch");
        StepWhileWorking(static () => SoundPacks.HasDownloadedPack(Pack));
        Wait("It is on this computer.");
        Assert.True(SoundPacks.SelectedSoundPackIsDefault);
        Tap("Foot/Take");
        Wait("This voice speaks now.");
        RestartProcess();
        Assert.Equal(Pack, SoundPacks.SelectedSoundPackShortCode);
    }

    [Fact]
    public void A_voice_that_did_not_come_changes_nothing_and_the_player_hears_of_it()
    {
        offered[Pack] = "Wasser"u8.ToArray();
        Open();
        Choose("Countries/Polish", "It is fetched once, then it works without the server.");
        Tap("Foot/Fetch");
        StepWhileWorking(() => Host.Scenes.FindAll<Label>().Exists(static label => label.Text.StartsWith("The voice could not be fetched", StringComparison.Ordinal)));
        Assert.Equal((true, false), (SoundPacks.SelectedSoundPackIsDefault, SoundPacks.HasDownloadedPack(Pack)));
        Said.Clear();
    }

    [Fact]
    public void An_old_machine_has_one_voice_and_without_a_server_nothing_can_be_fetched()
    {
        offered.Clear();
        Open();
        Choose("Styles/Retro", "The server does not answer. Try again later.");
        var filter = Host.Scenes.Find<SoundpackFilter>()!;
        Assert.Equal("sfx_retro_english", SoundPacks.GetSoundPackShortCode(filter.SoundPackForFilter));
        Assert.Equal((false, false), (Find<NormalButton>("Genders/Female").On, Find<NormalButton>("Foot/Fetch").On));
        Tap("Styles/Military");
        Assert.Equal("sfx_military_english", SoundPacks.GetSoundPackShortCode(filter.SoundPackForFilter));
        Said.Clear();
    }

    [Fact]
    public void The_list_shows_one_pack_at_a_time_and_lowers_the_music_while_it_plays()
    {
        SoundManager.LoadAudioSystemAsync(null);
        Step(seconds: 1);
        SoundpacksWindow.Link();
        WindowManager.OpenWindow("SoundpacksWindow");
        Step(seconds: 0.5);
        Tap("sfx_military_english/Head");
        Tap("sfx_default_english/Head");
        Assert.Equal("Details", Assert.Single(Find("Packs/List/Content").GetAllInTree<Row>(), static row => row.Owner.Name == "Details").Owner.Name);
        Tap("Details/Listen");
        Assert.True(SoundManager.MusicIsDucked);
        Step(seconds: 6);
        Assert.False(SoundManager.MusicIsDucked);
        Tap("Details/Listen");
        Press(Key.Escape);
        Step(seconds: 0.5);
        Assert.False(SoundManager.MusicIsDucked);
    }

    [Fact]
    public void Whoever_has_heard_enough_of_a_voice_closes_the_window_and_it_falls_silent()
    {
        SoundManager.LoadAudioSystemAsync(null);
        Open();
        // What is still being made would begin later.
        _ = SoundPacks.GetSoundPackPreviewClip(SoundPacks.GetActiveSoundpackData())!.Samples;
        _ = Host.Audio.Set!.FindGroup("testEnglishMale")!.Takes[0].Samples;
        Options.GameOptions.EnableSound = false;
        Host.Audio.IsHeard = true;
        var stream = new short[AudioMixer.SampleRate];
        Tap("Foot/Listen");
        Host.Audio.Render(stream);
        Assert.NotEqual(0, stream.Max());
        Press(Key.Escape);
        Step(seconds: 0.5);
        Host.Audio.Render(stream);
        Host.Audio.Render(stream);
        Assert.Equal(0, stream.Max());
    }

    [Theory]
    [InlineData(true, Pack)]
    [InlineData(false, "sfx_default_english")]
    public void The_voice_of_the_players_language_is_offered_once(bool accepts, string speaks)
    {
        using var polish = new PlayedLanguage("Polish");
        Localization.SystemLanguage = CultureInfo.GetCultureInfo("pl");
        GameScenes.Connect(new PlayedServer());
        var answers = 0;
        UserEventVoiceOverAvailable.HandleEvent(() => answers++);
        Step(seconds: 0.5);
        Assert.Equal(0, answers);
        if (accepts)
            Tap("Foot/Fetch");
        else
            Press(Key.Escape);
        StepWhileWorking(() => answers > 0);
        Step(seconds: 0.5);
        Assert.Equal((1, speaks), (answers, SoundPacks.SelectedSoundPackShortCode));
        UserEventVoiceOverAvailable.HandleEvent(() => answers++);
        Assert.Equal((2, false), (answers, WindowManager.WindowIsVisible));
    }

    [Fact]
    public void Without_a_server_the_offer_of_a_voice_waits()
    {
        using var polish = new PlayedLanguage("Polish");
        Localization.SystemLanguage = CultureInfo.GetCultureInfo("pl");
        var answers = 0;
        UserEventVoiceOverAvailable.HandleEvent(() => answers++);
        Assert.Equal((1, false), (answers, WindowManager.WindowIsVisible));
        Assert.False(UserFlags.HasSeenVoiceOverAvailableWindow);
    }

    [Fact]
    public void The_menu_offers_no_voice_that_cannot_be_fetched_now()
    {
        using var polish = new PlayedLanguage("Polish");
        Localization.SystemLanguage = CultureInfo.GetCultureInfo("pl");
        GameScenes.Start();
        StepUntil(static () => Panel.CurrentPanel is MainNavigationSnapPanel, 15, "the menu shows");
        Step(seconds: 5);
        Assert.Equal((false, false), (WindowManager.WindowIsVisible, UserFlags.HasSeenVoiceOverAvailableWindow));
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    void Open()
    {
        SelectSoundpackWindow.ShowWindow();
        Step(seconds: 0.5);
        Assert.Equal("This voice speaks now.", State);
    }

    void Choose(string path, string state)
    {
        Tap(path);
        Wait(state);
    }

    void Wait(string state)
    {
        StepWhileWorking(() => State == state);
        Step(seconds: 1);
    }
}
