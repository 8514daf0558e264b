namespace Quarvel.Corvane.Interface;

/// <summary>Greets a newcomer after his lesson, and lets him say who he is: his first name is free.</summary>
public sealed class InputProfileDataScreen : Panel
{
    const float RowHeight = 76;
    const float FaceSize = 60;

    /// <summary>What the player has changed since the screen was asked for. The window may turn meanwhile.</summary>
    static Changes changed;
    PlayerPlate playerPlate = null!;
    Label textWelcome = null!;
    Label textDisplayName = null!;
    Label textCountry = null!;
    FlagDisplay flagDisplay = null!;
    Picture imagePortrait = null!;
    NormalButton buttonLogin = null!;

    [Flags]
    enum Changes
    {
        None = 0,
        Name = 1,
        Flag = 2,
        Portrait = 4,
    }

    /// <summary>Whoever has come through his first lesson, or wants none, is still nobody.</summary>
    public static bool IsWanted => (TutorialManager.IsTutorialRunning && !UserFlags.HasSeenTutorial) || TutorialManager.ManualSkipped;

    public static void Show()
    {
        if (StartInterfaceManager.Instance is null)
        {
            Host.Current.Log.Error("InputProfileDataScreen.Show: StartInterfaceManager.Instance is null.");
            return;
        }
        changed = Changes.None;
        TutorialManager.OnAskedForName();
        if (CurrentPanel is not null)
        {
            StartInterfaceManager.OpenTab(typeof(InputProfileDataScreen));
            return;
        }
        // Out of the lesson it comes before the menu.
        var screen = StartInterfaceManager.GetPanel(typeof(InputProfileDataScreen))!;
        screen.PreviousPanel = StartInterfaceManager.GetPanel(StartInterfaceManager.MainNavigation);
        screen.PopIn();
    }

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Hide();
        FleetRepresentator.ShowFleet(false);
        PopulateUI();
        base.PopIn(callback);
    }

    public override void GoBack()
    {
        BAASManager.SynchronizeDecorations();
        Tracker.Instance.OnInputProfileDataScreen_Completed(
            int.PopCount((int)changed), changed.HasFlag(Changes.Name), changed.HasFlag(Changes.Flag), changed.HasFlag(Changes.Portrait));
        base.GoBack();
    }

    protected override void Enabled()
    {
        Profile.On_ProfileDisplayNameChanged += OnDisplayNameChanged;
        Profile.On_ProfileCountryFlagChanged += OnCountryFlagChanged;
        Profile.On_ProfileAvatarChanged += OnPortraitChanged;
    }

    protected override void Disabled()
    {
        Profile.On_ProfileDisplayNameChanged -= OnDisplayNameChanged;
        Profile.On_ProfileCountryFlagChanged -= OnCountryFlagChanged;
        Profile.On_ProfileAvatarChanged -= OnPortraitChanged;
    }

    protected override void Build()
    {
        // The sea of the first picture goes on behind it.
        Kit.Box(Owner, "Veil").Add(new Picture { Tint = Look.Ink.WithAlpha(0.35f), TakesTouches = true });
        var panes = Kit.Panes(Owner);
        panes.Element!.Fill(2 * Look.Margin, Look.Margin, 2 * Look.Margin, Look.Margin);
        panes.Get<Column>()!.Align = new(0.5f);
        var self = Kit.Pane(panes, "Self", 2 * Look.Margin);
        var choices = Kit.Pane(panes, "Choices");
        foreach (var pane in (SceneObject[])[self, choices])
            pane.Get<Column>()!.Align = new(0.5f);
        textWelcome = Kit.Headline(self, text: "", align: TextAlign.Center, name: "Welcome");
        var scale = IsLandscape ? 1.4f : 1.7f;
        playerPlate = PlayerPlate.Make(self, scale: scale);
        playerPlate.Owner.Sized(height: PlayerPlate.Height * scale);
        Kit.Text(self, "Windows/This is how others see you.", align: TextAlign.Center);

        var name = Choice("Name");
        Kit.Sign(Kit.Box(name, "Place", FaceSize, FaceSize), Icon.Person);
        textDisplayName = Kit.Typed(name).Sized(share: 1);
        Change(name, OnButtonChangeName);
        var flag = Choice("Flag");
        flagDisplay = FlagDisplay.Make(flag, FaceSize);
        textCountry = Kit.Subtitle(flag, text: "", name: "Country").Sized(share: 1);
        Change(flag, SelectCountryWindow.ShowWindow);
        var portrait = Choice("Portrait");
        imagePortrait = Kit.Picture(portrait, null, FaceSize, FaceSize, "Face");
        Kit.Subtitle(portrait, "Windows/Portrait").Sized(share: 1);
        Change(portrait, SelectPortraitWindow.ShowWindow);
        Kit.PrimaryButton(choices, "Windows/Continue", GoBack);
        buttonLogin = Kit.SecondaryButton(choices, "Settings/I have an account", static () => EmailAccount.LogIn("", GoOn));

        SceneObject Choice(string name)
        {
            var row = Kit.Box(choices, name, height: RowHeight);
            Kit.DressEntry(row);
            return row;
        }

        static void Change(SceneObject row, Action clicked) =>
            Kit.SecondaryButton(row, "Windows/Change", clicked).Owner.Get<LayoutItem>()!.FlexibleWidth = 0;
    }

    void PopulateUI()
    {
        playerPlate.Init(Profile.GetPlayerData(), GameType.None);
        textWelcome.Text = Texts.Of("Windows/input profile screen headline", ("rank", RuleSetSettings.GetLocalizedRankTitle(Profile.GetRank())));
        textDisplayName.Text = Profile.DisplayName;
        buttonLogin.Owner.Active = BAASManager.IsAvailable && !BAASManager.IsRegisteredWithEmail;
        textCountry.Text = QVHelper.GetCountryName(Profile.Instance.CountryCode);
        flagDisplay.Init(Profile.Instance.CountryCode);
        Profile.Instance.ActiveAvatar?.SetAvatar(image => imagePortrait.Image = image);
    }

    /// <summary>Whoever is known already needs no introduction. The login may have made the screen anew.</summary>
    static void GoOn() => (CurrentPanel as InputProfileDataScreen)?.GoBack();

    void OnButtonChangeName() => NameChange.AskForFirst(() => Note(Changes.Name));

    /// <summary>The server may name him, too.</summary>
    void OnDisplayNameChanged(string name) => PopulateUI();
    void OnCountryFlagChanged(string countryCode) => Note(Changes.Flag);
    void OnPortraitChanged(Avatar avatar) => Note(Changes.Portrait);

    void Note(Changes change)
    {
        changed |= change;
        if (this.Alive() is not null)
            PopulateUI();
    }
}
