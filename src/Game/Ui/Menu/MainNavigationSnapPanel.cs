using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The first panel of the menu: who plays, and the modes in a carousel that keeps its place.</summary>
public sealed class MainNavigationSnapPanel : Panel
{
    const string SelectedKey = "mainnavsnappanelid";
    const int SinglePlayerView = 5;
    const int HotseatView = 6;
    static readonly int[] views = [SinglePlayerView, HotseatView];
    PlayerPlate plate = null!;
    PagedView carousel = null!;
    NormalButton buttonContinueMatch = null!;

    public required bool isLandscape { get; init; }

    /// <summary>The views keep their numbers, whichever of them exist.</summary>
    public static int SelectedMainSnapPanelId
    {
        get => PlayerPrefsWrapper.GetInt(SelectedKey, SinglePlayerView);
        set => PlayerPrefsWrapper.SetInt(SelectedKey, value);
    }

    public override void PopIn(Action? callback = null)
    {
        base.PopIn(callback);
        StartInterfaceManager.ShowMenu(true);
        plate.Init(Profile.GetPlayerData(forceTotalWinAndLosses: true), GameType.None);
        buttonContinueMatch.Owner.Active = GSMSinglePlayer.HasSnapshot();
        carousel.Show(Math.Max(0, Array.IndexOf(views, SelectedMainSnapPanelId)) + 1, glide: false);
    }

    protected override void Frame()
    {
        if (currentPanel == this && !transitionPlaying && !WindowManager.WindowIsVisible && Host.Current.Keys.Take(Key.Escape))
            StartInterfaceManager.ShowCloseGame();
    }

    protected override void Build()
    {
        var title = Kit.Display(Owner, text: "Brinewake", align: isLandscape ? TextAlign.Left : TextAlign.Center, name: "Title");
        title.Wraps = false;
        plate = PlayerPlate.Make(Owner);
        plate.Owner.Add(new Button()).Clicked += AskForName;
        carousel = Kit.Pages(Owner);
        carousel.PageChanged += (page, _) => SelectedMainSnapPanelId = views[page - 1];
        AddMode("SINGLE PLAYER", "Fight the computer at three levels", OnButtonSinglePlayer);
        AddMode("TWO AT ONE SCREEN", "Hand over the seat after each turn", OnButtonHotseated);
        var dots = Kit.Dots(Owner, carousel);
        buttonContinueMatch = Kit.SecondaryButton(Owner, "CONTINUE MATCH", ContinueMatch);
        if (isLandscape)
        {
            Place(title, new(0, 1), new(0, 1), new(28, -22), new(430, 84));
            Place(plate, new(0, 1), new(0, 1), new(28, -120), new(390, 78));
            Place(buttonContinueMatch, default, default, new(28, 28), new(390, Look.ButtonHeight));
            carousel.Owner.Element!.Place(new(0.44f, 0), Vector2.One, new(0.5f), new(0, 24), new(-28, -84));
            dots.Owner.Element!.Place(new(0.44f, 0), new(1, 0), new(0.5f, 0), new(0, 6), new(0, Look.TouchHeight));
        }
        else
        {
            Place(title, new(0.5f, 1), new(0.5f, 1), new(0, -26), new(560, 84));
            Place(plate, new(0.5f, 1), new(0.5f, 1), new(0, -118), new(552, 78));
            Place(buttonContinueMatch, new(0.5f, 0), new(0.5f, 0), new(0, 18), new(552, Look.ButtonHeight));
            carousel.Owner.Element!.Place(default, Vector2.One, new(0.5f), new(0, -28), new(-48, -350));
            dots.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 86), new(0, Look.TouchHeight));
        }

        static void Place(Component part, Vector2 anchor, Vector2 pivot, Vector2 at, Vector2 size) => part.Owner.Element!.Place(anchor, anchor, pivot, at, size);
    }

    /// <summary>The fleet sails in the open part of each view.</summary>
    void AddMode(string term, string note, Action play)
    {
        var view = Kit.Box(carousel.Content!.Owner, term);
        var card = Kit.Tray(view);
        if (isLandscape)
            card.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 14), new(-32, 132));
        else
            card.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 8), new(-32, 190));
        var texts = Kit.Column(card, "Texts", 2);
        var play1 = Kit.PrimaryButton(card, "PLAY", play);
        if (isLandscape)
        {
            texts.Element!.Fill(24, 16, 230, 16);
            texts.Get<Column>()!.Align = new(0, 0.5f);
            play1.Owner.Element!.Place(new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(-24, 0), new(190, Look.PrimaryHeight));
        }
        else
        {
            texts.Element!.Fill(20, 96, 20, 12);
            texts.Get<Column>()!.Align = new(0.5f);
            play1.Owner.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, 16), new(320, Look.PrimaryHeight));
        }
        Kit.Headline(texts, term, align: isLandscape ? TextAlign.Left : TextAlign.Center);
        Kit.Text(texts, note, align: isLandscape ? TextAlign.Left : TextAlign.Center);
    }

    void OnButtonSinglePlayer()
    {
        Profile.SetCurrentGameType(GameType.SinglePlayer);
        GameSetup.Kill();
        StartInterfaceManager.OpenPanel<GameRulePanel>();
    }

    void OnButtonHotseated()
    {
        Profile.SetCurrentGameType(GameType.MultiPlayerHotSeated);
        GameSetup.Kill();
        StartInterfaceManager.OpenPanel<GameRulePanel>();
    }

    void ContinueMatch()
    {
        buttonContinueMatch.Owner.Active = false;
        if (GSMSinglePlayer.GetSnapshot() is not { } snapshot)
            return;
        Profile.SetCurrentGameType(GameType.SinglePlayer);
        GameSetup.Create(snapshot).StartGame();
    }

    static void AskForName() => TextInputWindow.ShowWindow(
        Kit.Translate("Windows/Your name"), Kit.Translate("Windows/Your name text"), Profile.Instance.displayName, static name =>
        {
            if (string.IsNullOrWhiteSpace(name))
                return;
            Profile.SetDisplayName(name.Trim());
            Profile.RaiseEvent_DisplayNameChanged(name.Trim());
        }, 18, WindowPriority.None);
}
