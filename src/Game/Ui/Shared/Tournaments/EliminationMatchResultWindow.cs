namespace Quarvel.Corvane.Interface;

/// <summary>One game of a tournament is decided: who has won, and for the final the medal.</summary>
public sealed class EliminationMatchResultWindow : Window<EliminationMatchResultWindow, EliminationMatchResultWindow.Result>
{
    const float RowHeight = 54;
    const float MedalHeight = 150;
    const float FirstMark = 1;
    const float SecondMark = 2;
    const float FinalMove = 3;
    const float MedalCome = 4;
    Label titleResult = null!;
    Label description = null!;
    SceneObject stage = null!;
    SceneObject effect = null!;
    Picture imageMedal = null!;

    /// <summary>Only the winner gets a medal.</summary>
    Picture trophy = null!;
    SceneObject row = null!;
    bool isAnimated;

    /// <summary>Of which tournament the player has seen the end. It is told once, however often its bracket is made anew.</summary>
    public static string? ToldFinalOf { get; private set; }

    public static void ShowWindow(MatchGameStateData game, bool animate, WindowPriority priority)
    {
        if (game.IsFinalGame)
            ToldFinalOf = EliminationMatchData.Current?.MatchId;
        Open(new Result(game, animate), priority);
    }

    protected override void Build()
    {
        var body = BuildBody(WindowSize.Fitted);
        Kit.Caption(body, "ELIMINATION MATCH", align: TextAlign.Center);
        titleResult = Kit.Headline(body, text: "", align: TextAlign.Center, name: "Title");
        titleResult.Style = Look.Title with { Size = 48 };
        description = Kit.Text(body, text: "", align: TextAlign.Center, name: "Description");
        row = Kit.Box(body, "Row", height: (2 * RowHeight) + GameMatchEntry.Between);
        stage = Kit.Box(body, "Medal", height: MedalHeight);
        effect = Shine.Behind(stage, 3 * MedalHeight).Owner;
        imageMedal = Kit.Picture(stage, null, MedalHeight * 0.7f, MedalHeight, "Picture");
        trophy = Kit.Sign(stage, Icon.Trophy, Look.Gain, MedalHeight * 0.7f);
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Result request)
    {
        StopRoutines();
        isAnimated = request.IsAnimated && WindowData is not { WasPresented: true };
        var game = request.Game;
        titleResult.Text = TitleOf(game);
        titleResult.Tint = game.IsPlayerWinner(Profile.UniqueId) ? Look.Gain : Look.Text;
        var hasWonAll = game.IsFinalGame && game.IsPlayerWinner(Profile.UniqueId);
        var reason = hasWonAll ? "Bracket/You have won the tournament!"
            : game.GameState == MatchGameState.ResultDraw ? "Windows/desc_elimination_match_result_is_draw"
            : game.HasPlayerGivenUp(Profile.UniqueId) ? "Bracket/You did not play your game to its end." : null;
        description.Owner.Active = reason is not null;
        description.Text = reason is null ? "" : Texts.Of(reason);
        stage.Active = game.IsFinalGame && game.WinnerId is not null;
        effect.Active = stage.Active && !isAnimated;
        imageMedal.Image = FindMedal();
        trophy.Owner.Active = !game.IsPlayerWinner(Profile.UniqueId);
        imageMedal.Owner.Active = effect.Active && !trophy.Owner.Active;
        foreach (var old in row.Children.ToArray())
            old.Destroy();
    }

    protected override void OnPopInCompleted()
    {
        var game = Asked.Game;
        // A new one each time: at the end of a final its players do not stand where they stood.
        var gameMatchEntry = Kit.Box(row, "Game").Add(new GameMatchEntry { RoundNumber = 0, GameNumber = 0 });
        gameMatchEntry.Init(game, Tournament, isAnimated, FirstMark, SecondMark);
        if (!isAnimated || !stage.Active)
            return;
        gameMatchEntry.SetFinalGame(FinalMove);
        After(FinalMove, () => effect.Active = true);
        if (game.IsPlayerWinner(Profile.UniqueId))
            After(MedalCome, () =>
            {
                imageMedal.Owner.Active = true;
                SoundManager.PlayMatchRewardHardImpactSound();
            });
    }

    static EliminationMatchData Tournament => EliminationMatchData.Current ?? new EliminationMatchData();

    /// <summary>Whoever only watches reads who has won.</summary>
    static string TitleOf(MatchGameStateData game)
    {
        if (game.GameState == MatchGameState.ResultDraw)
            return Texts.Of("result_draw");
        if (game.ContainsPlayer(Profile.UniqueId))
            return Texts.Of(game.IsPlayerWinner(Profile.UniqueId) ? "Victory" : "Defeat");
        return Texts.Of("Bracket/{name} has won", ("name", Markup.Escape(Tournament.GetParticipant(game.WinnerId)?.Name)));
    }

    static Image? FindMedal() => new ChampionshipMedal(
        LeaderboardType.EliminationMatch, LeaderboardChampionshipType.None,
        (int)(Tournament.MaxParticipants == 8
            ? LeaderboardEliminationMatchType.EightPlayersWinners : LeaderboardEliminationMatchType.FourPlayersWinners),
        Count: 1).GetSprite();

    public sealed record Result(MatchGameStateData Game, bool IsAnimated);
}
