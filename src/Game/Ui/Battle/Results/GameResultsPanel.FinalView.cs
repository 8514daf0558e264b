/*
 * Makes the last page of the results, with the outcome, both players, the final boards and the
 * ways on. BuildFinalView creates the transparent frame, PrepareFinalView fills it for this
 * result, and PresentResultsPageFinalView adds the boards and fades everything in. That order is
 * binding: PlaceBoards creates the containers that ShowBoards fills, and the size of the boards
 * depends on what already stands in the body.
 */
namespace Quarvel.Corvane.Interface;

public sealed partial class GameResultsPanel
{
    const int BoardPixels = 640;
    const float WideBoardSide = 246;
    const float MostBoardSide = 280;
    SceneObject finalBody = null!;
    SceneObject boards = null!;
    TryOtherGameModeView tryOtherGameModeView = null!;
    SceneObject waysOn = null!;
    NormalButton buttonContinue = null!;
    NormalButton buttonRematch = null!;

    void BuildFinalView()
    {
        finalBody = MakeBody(ResultsPage.FinalView);
        finalBody.Get<Column>()!.Align = new(0.5f);
        // Transparent rather than inactive, so the page can be laid out and measured before Reveal
        // fades it in.
        finalBody.Add(new ElementGroup { Opacity = 0 });
        waysOn = Kit.Row(rooms[ResultsPage.FinalView], "Ways on", Look.ButtonHeight);
        Kit.SecondaryButton(waysOn, "Windows/Show boards", OpenPanel<BoardsPanel>);
        buttonRematch = Kit.SecondaryButton(waysOn, "REMATCH", OnButtonRematch);
        // Beside the way out on a wide screen, above it on a high one.
        if (IsLandscape)
            waysOn.Element!.Place(default, new(1, 0), default, new(Look.Margin), new(-FootWidth - Look.Gap - (2 * Look.Margin), Look.PrimaryHeight));
        else
            waysOn.SetParent(finalBody);
        // A group of its own lets the buttons come in a quarter step after the body, even on a
        // high screen where they lie inside it.
        waysOn.Add(new ElementGroup { Opacity = 0 });
    }

    /// <summary>Tells by how much it was decided.</summary>
    void PrepareFinalView()
    {
        var turns = QVHelper.GetTurnsDurationFormat(result.Turn);
        var remark = Texts.Of(result.GameOverResult switch
        {
            GameOverResult.Draw => "Both fleets sunk in {turns}",
            GameOverResult.Loss => "Your fleet was sunk in {turns}",
            _ => "Enemy fleet sunk in {turns}",
        }, ("turns", turns));
        // On a high screen the row of buttons is already a child of the body. The indices 0, 1 and
        // 2 put the summary, the players and the boards ahead of it.
        Kit.Headline(finalBody, text: remark, align: TextAlign.Center, name: "Summary").Owner.SiblingIndex = 0;
        var players = VersusView.Make(finalBody, isWide: true, scale: IsLandscape ? 1 : 0.78f);
        players.Owner.SiblingIndex = 1;
        players.OfferLargeView();
        players.Init();
        PlaceBoards();
        HideFleetSetupEnabledDisplay.Make(finalBody);
        // Stays hidden until the page is revealed and ShowRematch is called.
        buttonRematch.Owner.Active = false;
    }

    /// <summary>The boards lie one above the other on a high screen, unless an invitation needs the room below them.</summary>
    void PlaceBoards()
    {
        var place = IsLandscape ? Kit.Row(finalBody, "Middle", spacing: 2 * Look.Margin) : Kit.Column(finalBody, "Middle", Look.Margin);
        place.SiblingIndex = 2;
        // Must exist before AreBoardsInRow is asked below, as that reads its visibility on a high
        // screen.
        tryOtherGameModeView = TryOtherGameModeView.Make(place, IsLandscape, OnButtonContinue);
        tryOtherGameModeView.Init(GameSetup.Instance.GameType);
        boards = AreBoardsInRow ? Kit.Row(place, "Boards", spacing: IsLandscape ? 2 * Look.Margin : Look.Gap) : Kit.Column(place, "Boards", Look.Margin);
        // Made after the invitation but moved in front of it.
        boards.SiblingIndex = 0;
        if (IsLandscape)
            place.Get<Row>()!.Align = new(0.5f);
        if (AreBoardsInRow)
            boards.Get<Row>()!.Align = new(0.5f);
        else
            (boards.Get<Column>()!.Stretches, boards.Get<Column>()!.Align) = (false, new(0.5f));
    }

    bool AreBoardsInRow => IsLandscape || tryOtherGameModeView.IsVisible;

    IEnumerable<float> PresentResultsPageFinalView(float stepDuration)
    {
        // The boards are made while the body is still transparent, and half a step passes before
        // it is revealed.
        ShowBoards();
        yield return stepDuration * 0.5f;
        Reveal(finalBody);
        SoundManager.PlayMedalPresentedSound();
        yield return stepDuration * 0.25f;
        Reveal(waysOn);
        isFinalViewShown = true;
        ShowRematch();
        // Waits for leaderboards: the way to them, which the first results go without, as they do without a video.
        UserEvents.DailyBattlesSettings.OnHandleShowProgressWindowOnGameResultsScreen();
        ExperienceMilestones.HandleMilestoneAutoRewardClaiming();
        BattleRatingMatchSettings.HandleShowBattleRatingDownRankedWindow();
    }

    /// <summary>Not before the last ship has gone under.</summary>
    void ShowBoards()
    {
        var match = (GameInterfaceManager)Manager!;
        // Measured once, before the first card is added: a card would raise the preferred height
        // of the body and leave the second board less room.
        var side = FindBoardSide();
        foreach (var (player, name) in new[] { (Player.MyPlayer!, "MY FLEET"), (Player.MyOpponent!, "ENEMY FLEET") })
            BoardCard.Make(boards, player, Texts.Of(name), match.PortrayFinalBoard(player, BoardPixels), side, OpenPanel<BoardsPanel>);
    }

    /// <summary>As large as the window allows.</summary>
    float FindBoardSide()
    {
        var room = finalBody.Element!;
        // What remains after everything already in the body has its preferred height.
        var height = room.Height - finalBody.Get<Column>()!.PreferredHeight(room.Width);
        // Two boards with their frames and one margin between them share the height; a result
        // above 280 is cut to 280.
        if (!AreBoardsInRow)
            return MathF.Min(MostBoardSide, ((height - Look.Margin) / 2) - BoardCard.FrameHeight);
        var spacing = boards.Get<Row>()!.Spacing;
        // On a wide screen a visible invitation stands beside the boards and takes its width and
        // one more spacing. On a high screen it lies below them and costs no width.
        var beside = IsLandscape && tryOtherGameModeView.IsVisible ? TryOtherGameModeView.Width + spacing : 0;
        var width = ((room.Width - beside - spacing) / 2) - BoardCard.FrameWidth;
        // In a row on a high screen the height can be the tighter limit, so the smaller of the two
        // counts. On a wide screen the width alone decides, up to 246.
        return MathF.Min(WideBoardSide, IsLandscape ? width : MathF.Min(width, height - BoardCard.FrameHeight));
    }

    void OnButtonContinue()
    {
        // Locked first, so that a second click cannot continue twice. The invitation to another
        // mode calls this method too.
        buttonContinue.IsInteractable = false;
        RematchOpponent.Reset();
        SoundManager.PlayMainButtonClick();
        GameStateManager.Instance.OnGameOverContinue();
    }
}
