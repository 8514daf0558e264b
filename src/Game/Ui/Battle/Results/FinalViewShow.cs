using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Both boards as the match has left them, who has played, and what the player may do next.</summary>
sealed class FinalViewShow(FinalResultData result, bool isWide, Action showBoards, Action leave)
    : ResultsShow(ResultsPage.FinalView, result, isWide)
{
    const int BoardPixels = 640;
    const float MostBoardSide = 280;

    /// <summary>Up to so many times its height, a wide screen has more of boards that take all of its width.</summary>
    const float NearlySquare = 1.25f;
    const float HeadlineOnSquare = 56;
    SceneObject finalBody = null!;

    /// <summary>Beside the boards on a wide screen, else among the rest.</summary>
    SceneObject finalSide = null!;
    SceneObject boards = null!;
    bool isSquare;
    TryOtherGameModeView tryOtherGameModeView = null!;

    public override float HeadHeight => isSquare ? HeadlineOnSquare : base.HeadHeight;

    protected override void Created()
    {
        finalBody = MakeBody();
        finalBody.Get<Column>()!.Align = new(0.5f);
        finalBody.Add(new ElementGroup { Opacity = 0 });
        if (IsWide)
            Spread();
        else
            finalSide = finalBody;
        PrepareFinalView();
    }

    void Spread()
    {
        finalSide = Kit.Column(Owner, "Side");
        finalSide.Get<Column>()!.Align = new(0.5f);
        finalSide.Add(new Row { Spacing = Look.Margin, Align = new(0.5f), Stretches = false, On = false });
        finalSide.Add(new ElementGroup { Opacity = 0 });
        ShareRoom(Owner.Element!.Size);
    }

    /// <summary>
    /// A wide screen gives the boards all of its height; who has played, and what he may do next, stands beside them. One that is nearly square
    /// gives them its width, and the rest stands below.
    /// </summary>
    void ShareRoom(Vector2 room)
    {
        isSquare = room.X < room.Y * NearlySquare;
        (finalSide.Get<Column>()!.On, finalSide.Get<Row>()!.On) = (!isSquare, isSquare);
        if (isSquare)
        {
            var width = room.X - FootWidth - (3 * Look.Margin);
            var height = MathF.Max(FootHeight, finalSide.Get<Row>()!.PreferredHeight(width));
            finalSide.Element!.Place(default, default, default, new(Look.Margin, DotsHeight), new(width, height));
            finalBody.Element!.Fill(Look.Margin, DotsHeight + height + Look.Margin, Look.Margin, Look.Margin);
            return;
        }
        const float below = DotsHeight + FootHeight + Look.Gap;
        finalSide.Element!.Place(new(1, 0), Vector2.One, new(1, 0), new(-Look.Margin, below), new(FootWidth, -below - Look.Margin));
        finalBody.Element!.Fill(Look.Margin, DotsHeight, FootWidth + (2 * Look.Margin), Look.Margin);
    }

    /// <summary>Tells by how much it was decided.</summary>
    void PrepareFinalView()
    {
        var summary = Kit.Headline(finalBody, text: GameResultsPanel.RemarkOn(Result), align: TextAlign.Center, name: "Summary");
        (summary.IsBalanced, summary.Owner.SiblingIndex) = (true, 0);
        tryOtherGameModeView = TryOtherGameModeView.Make(finalSide, IsWide, leave);
        tryOtherGameModeView.Init(GameSetup.Instance.GameType);
        var players = VersusView.Make(finalSide, isWide: !HasSide, scale: HasSide && !tryOtherGameModeView.IsVisible ? 1 : 0.78f);
        players.Owner.SiblingIndex = HasSide ? 0 : 1;
        players.OfferLargeView();
        players.Init();
        if (HasSide)
            players.Owner.GetOrAdd<LayoutItem>().PreferredWidth = FootWidth - Look.Margin;
        PlaceBoards();
        HideFleetSetupEnabledDisplay.Make(finalSide);
        var below = Kit.Row(finalBody, "Below", Look.ButtonHeight);
        below.Get<Row>()!.Align = new(0.5f);
        Kit.SecondaryButton(below, "Windows/Show boards", showBoards).Sized(FootWidth, share: 0);
        if (GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch)
            MatchHistoryButton.Make(below);
    }

    /// <summary>The boards lie one above the other on a high screen, unless an invitation needs the room below them.</summary>
    void PlaceBoards()
    {
        boards = AreBoardsInRow ? Kit.Row(finalBody, "Boards") : Kit.Column(finalBody, "Boards", Look.Margin);
        boards.SiblingIndex = HasSide ? 1 : 2;
        if (!IsWide)
            tryOtherGameModeView.Owner.SiblingIndex = 3;
        if (AreBoardsInRow)
            boards.Get<Row>()!.Align = new(0.5f);
        else
            (boards.Get<Column>()!.Stretches, boards.Get<Column>()!.Align) = (false, new(0.5f));
    }

    bool HasSide => finalSide != finalBody;
    bool AreBoardsInRow => IsWide || tryOtherGameModeView.IsVisible;

    public override IEnumerable<float> Tell() => PresentResultsPageFinalView(StepDuration);

    IEnumerable<float> PresentResultsPageFinalView(float stepDuration)
    {
        ShowBoards();
        yield return stepDuration * 0.5f;
        OutcomePanel.Reveal(finalBody);
        OutcomePanel.Reveal(finalSide);
        SoundManager.PlayMedalPresentedSound();
        yield return stepDuration * 0.25f;
    }

    /// <summary>Not before the last ship has gone under.</summary>
    void ShowBoards()
    {
        var match = Owner.GetInParents<GameInterfaceManager>()!;
        foreach (var (player, name) in new[] { (Player.MyPlayer!, "MY FLEET"), (Player.MyOpponent!, "ENEMY FLEET") })
            BoardCard.Make(boards, player, Texts.Of(name), match.PortrayFinalBoard(player, BoardPixels), showBoards);
        Kit.Box(Owner, "Size").Add(new FollowSize(default, FitBoards));
    }

    /// <summary>Makes the boards as large as the window allows.</summary>
    void FitBoards(Vector2 page)
    {
        if (HasSide)
            ShareRoom(page);
        var (room, layout) = (finalBody.Element!, boards.Get<LinearLayout>()!);
        var height = room.Height - finalBody.Get<Column>()!.PreferredHeight(room.Width) + layout.PreferredHeight(room.Width);
        var side = AreBoardsInRow
            ? MathF.Min(((room.Width - layout.Spacing) / 2) - BoardCard.FrameWidth, height - BoardCard.FrameHeight)
            : MathF.Min(MostBoardSide, ((height - Look.Margin) / 2) - BoardCard.FrameHeight);
        foreach (var card in boards.Children)
            BoardCard.Fit(card, side);
    }
}
