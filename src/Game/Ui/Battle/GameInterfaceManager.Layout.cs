using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed partial class GameInterfaceManager
{
    readonly SceneObject[] boardFrames = new SceneObject[2];
    readonly PlayerPlate[] plates = new PlayerPlate[2];
    BattleStage stage = null!;
    GameHUD gameHUD = null!;
    VignetteHUD vignette = null!;
    ActionCameraView actionCamera = null!;

    /// <summary>A picture of the boards, which fades while the match ends behind it.</summary>
    Picture boardsLeft = null!;

    /// <summary>The same, while they change places in a window that is nearly square.</summary>
    Picture boardsBefore = null!;
    WhoIsShootingIndicator whoIsShooting = null!;
    FaceplateController faceplate = null!;
    WaitingPanel waitingPanel = null!;
    SceneObject screen = null!;
    FollowSize size = null!;
    MatchLayout layout;
    QVButtonBase buttonExit = null!;
    NormalButton buttonView = null!;
    SmallSquareButton buttonSplitView = null!;
    NormalButton buttonFire = null!;
    ChatButton buttonChat = null!;
    ChatView chat = null!;
    SceneObject? lesson;
    bool wantsChat;
    bool hasChat;
    bool areSidesSwitched;
    int plateAhead;

    protected override void Build()
    {
        MatchInterface.Use(this);
        stage = new SceneObject("Stage").Add(new BattleStage { BoardSize = BoardSize, IsForMatch = true });
        screen = Kit.Box(Screens, "Match");
        boardsLeft = Kit.Picture(screen, null, name: "Boards left");
        boardsBefore = Kit.Picture(screen, null, name: "Boards before");
        boardsLeft.On = boardsBefore.On = false;
        vignette = Kit.Box(screen, "Vignette").Add(new VignetteHUD());
        for (var i = 0; i < boardFrames.Length; i++)
            boardFrames[i] = MakeFrame($"Board {i + 1}");
        plates[0] = PlayerPlate.Make(screen, name: "Plate 1");
        plates[1] = PlayerPlate.Make(screen, isMirrored: true, name: "Plate 2");
        gameHUD = Kit.Box(screen, "Hud").Add(new GameHUD { IsLandscape = IsLandscape });
        BuildButtons();
        actionCamera = Kit.Box(screen, "Sinking").Add(new ActionCameraView());
        whoIsShooting = Kit.Box(screen, "Shooter").Add(new WhoIsShootingIndicator());
        waitingPanel = Kit.Box(screen, "Waiting").Add(new WaitingPanel(Leave));
        OfferPanels(Kit.Box(screen, "Panels"));
        chat = Kit.Box(screen, "Talk").Add(new ChatView { FindPlace = FindChatPlace });
        BuildLesson();
        faceplate = Kit.Box(Owner, "Faceplate").Add(new FaceplateController());
        FollowScreen();

        SceneObject MakeFrame(string name)
        {
            var frame = Kit.Box(screen, name);
            frame.Add(new GridLabel { Size = BoardSize });
            return frame;
        }
    }

    void BuildLesson()
    {
        lesson?.Destroy();
        lesson = TutorialManager.IsTutorialRunning ? Kit.Box(Screens, "Lesson") : null;
        lesson?.Add(new TutorialScreen { IsLandscape = IsLandscape, BoardSize = BoardSize });
    }

    void FollowScreen() => size = screen.Add(new FollowSize(IsLandscape ? MatchLayout.LeastWide : MatchLayout.LeastHigh, Arrange));

    void BuildButtons()
    {
        var row = gameHUD.Buttons;
        buttonFire = Kit.GoButton(row, "FIRE!", () => GameStateManager.Instance.OnFireButtonPressed());
        if (IsLandscape)
            buttonExit = Kit.SecondaryButton(row, "EXIT", Leave);
        else
        {
            buttonExit = Kit.SquareButton(row, Icon.Exit, Leave, "EXIT").Explained("EXIT");
            buttonExit.Owner.SiblingIndex = 0;
        }
        buttonChat = IsLandscape ? ChatButton.MakeLine(screen) : ChatButton.Make(row);
        if (IsLandscape)
            buttonChat.Owner.SiblingIndex = gameHUD.Owner.SiblingIndex + 1;
        buttonChat.Owner.Active = false;
        buttonView = Kit.SecondaryButton(row, "MY SEA", () => ShowSea(3 - activeBoard), name: "View");
        buttonSplitView = Kit.SquareButton(row, Icon.Grid, ForwardedButtonToggleSplitViewCallback, "Split view")
            .Explained("Both boards in the enemy's turn");
        MarkSplitViewButton();
        buttonFire.Owner.Active = false;
        buttonView.Owner.Active = buttonSplitView.Owner.Active = !IsLandscape && !TutorialManager.IsTutorialRunning;
        buttonExit.Owner.Active = TutorialManager.IsExitGameAllowed;
    }

    internal MatchLayout LayoutFor(Vector2 size) => MatchLayout.Of(size, IsLandscape, hasChat: hasChat);

    void Arrange(Vector2 size)
    {
        layout = LayoutFor(size);
        if (IsLandscape)
            buttonChat.Owner.Element!.PutInto(layout.ChatLine);
        plates[0].PutInto(layout.Plate1);
        plates[1].PutInto(layout.Plate2);
        PlaceBoards();
        whoIsShooting.PutInto(layout.Header);
        waitingPanel.PutStrip(layout.Header);
        gameHUD.Arrange(layout);
        actionCamera.FollowBoards();
    }

    ChatPlace? FindChatPlace()
    {
        if (!areBoardsShown || Panel.CurrentPanel is not null)
            return null;
        return !ChatView.IsOffered ? new(IsLandscape ? layout.Lesson : layout.Board1, null)
            : IsLandscape ? new(layout.Chat, layout.ChatLine) : null;
    }
}
