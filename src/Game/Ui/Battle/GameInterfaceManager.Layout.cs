using System.Numerics;

namespace Quarvel.Corvane.Interface;

public sealed partial class GameInterfaceManager
{
    readonly SceneObject[] boardFrames = new SceneObject[2];
    readonly PlayerPlate[] plates = new PlayerPlate[2];
    BattleStage stage = null!;
    GameHUD gameHUD = null!;
    VignetteHUD vignette = null!;
    WhoIsShootingIndicator whoIsShooting = null!;
    FaceplateController faceplate = null!;
    NormalButton buttonExit = null!;
    NormalButton buttonView = null!;
    NormalButton buttonFire = null!;
    bool arePlatesSwitched;

    protected override void Build()
    {
        MatchInterface.Use(this);
        stage = new SceneObject("Stage").Add(new BattleStage { BoardSize = BoardSize, IsForMatch = true });
        var screen = Kit.Box(Screens, "Match");
        vignette = Kit.Box(screen, "Vignette").Add(new VignetteHUD());
        for (var i = 0; i < boardFrames.Length; i++)
            boardFrames[i] = MakeFrame($"Board {i + 1}");
        plates[0] = PlayerPlate.Make(screen, name: "Plate 1");
        plates[1] = PlayerPlate.Make(screen, isMirrored: true, name: "Plate 2");
        gameHUD = Kit.Box(screen, "Hud").Add(new GameHUD { IsLandscape = IsLandscape });
        BuildButtons();
        whoIsShooting = Kit.Box(screen, "Shooter").Add(new WhoIsShootingIndicator());
        OfferPanels(screen);
        faceplate = Kit.Box(Owner, "Faceplate").Add(new FaceplateController());
        screen.Add(new FollowSize(IsLandscape ? MatchLayout.LeastWide : MatchLayout.LeastHigh, Arrange));

        SceneObject MakeFrame(string name)
        {
            var frame = Kit.Box(screen, name);
            frame.Add(new GridLabel { Size = BoardSize });
            return frame;
        }
    }

    void BuildButtons()
    {
        var row = gameHUD.Buttons;
        buttonFire = Kit.GoButton(row, "FIRE!", () => GameStateManager.Instance.OnFireButtonPressed());
        buttonView = Kit.SecondaryButton(row, "MY SEA", () => SetActiveGrid(3 - activeBoard), name: "View");
        buttonExit = Kit.SecondaryButton(row, "EXIT", Leave);
        buttonFire.Owner.Active = false;
        if (IsLandscape)
            buttonView.Owner.Active = false;
        else
            buttonExit.Owner.SiblingIndex = 0;
    }

    void Arrange(Vector2 size)
    {
        var layout = MatchLayout.Of(size, IsLandscape);
        plates[0].PutInto(layout.Plate1);
        plates[1].PutInto(layout.Plate2);
        boardFrames[0].Element!.PutInto(layout.Board1);
        boardFrames[1].Element!.PutInto(layout.Board2);
        whoIsShooting.Owner.Element!.PutInto(layout.Header);
        gameHUD.Arrange(layout);
    }
}
