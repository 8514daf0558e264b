namespace Quarvel.Corvane;

/// <summary>What the server is told of a match.</summary>
static class MatchReports
{
    /// <summary>None for matches of which it hears nothing.</summary>
    public static string? FindScript(GameType type) => type switch
    {
        GameType.SinglePlayer => FinishSingleplayer.Name,
        GameType.MultiPlayerQuickmatch => FinishQuickmatch.Name,
        { IsNearby: true } => FinishLocalMultiplayer.Name,
        GameType.MultiPlayerPlayWithFriends => FinishPlayWithFriends.Name,
        GameType.MultiPlayerBattleRatingMatch => FinishRatedMatch.Name,
        { IsKnockout: true } => FinishKnockoutMatch.Name,
        _ => null,
    };

    public static StartQuickmatch OfQuickStart(GameSetup setup) => new()
    {
        Opponent = FindStranger(setup) is { } opponent ? new(opponent.Id, opponent.Name, opponent.HonorState.ToString()) : null,
        Me = new(Honor.State.ToString()),
        LastMatchWasRanked = !ChampionshipHelper.DisableQMRankedGames && !QuickMatchSettings.LastGameWasNotRanked
            && !QuickMatchSettings.WasInFleetSetupWhenAppClosed ? true : null,
    };

    public static StartRatedMatch OfRatedStart(GameSetup setup) => new()
    {
        Opponent = FindStranger(setup) is { } opponent ? new(opponent.Id, opponent.Name, opponent.BattleRating) : null,
        Me = new(BattleRatingMatchSettings.BattleRating),
    };

    public static FinishedMatch OfFinish(GameSetup setup, FinalResultData results)
    {
        var isRated = setup.GameType == GameType.MultiPlayerBattleRatingMatch;
        var hasSurrendered = results.AbortReason == AbortReason.OpponentSurrendered;
        var isQualifying = QuickMatchSettings.QualificationInProgress;
        return new FinishedMatch
        {
            Begun = setup.GameType is GameType.MultiPlayerQuickmatch or GameType.MultiPlayerBattleRatingMatch ? MatchCalls.Begun : null,
            Score = results.Score,
            Rscore = results.RawScore,
            Lbtype = (int)setup.LeaderboardType,
            Gametype = (int)setup.GameType,
            LbData = Profile.GetLeaderboardExtraData(setup.GameType),
            LocalDataVersion = BAASManager.LocalDataVersion,
            GameVersion = Constants.AppVersion,
            GameResult = results.GameOverResult.ToString(),
            GameResultFactor = results.GameResultFactor,
            GrantedMedals =
                [.. (results.GrantedMedals ?? []).Select(static medal => new FinishedMatch.Medal((int)medal.MedalType, medal.Count))],
            WinStreak = (setup.MyPlayerData as HumanPlayerData)?.RunningWinsInARow,
            Turn = results.Turn,
            Friendsummary = Profile.GetUserSummary(),
            OpponentSurrendered = setup.GameType.IsKnockout && hasSurrendered ? true : null,
            Opponent = DescribeStranger(setup) is not { } opponent ? null : opponent with
            {
                Ai = results.Player?.Opponent is { } player ? player.Ai?.GetType().FullName ?? "none" : null,
                BattleRating = isRated ? FindStranger(setup)!.BattleRating : null,
                Surrendered = isRated && hasSurrendered ? true : null,
            },
            Qualifying = setup.GameType == GameType.MultiPlayerQuickmatch && isQualifying ? 1 : null,
            Ranked = setup.GameType == GameType.MultiPlayerQuickmatch && !isQualifying && QuickMatchSettings.IsQuickmatchGameRankedGame ? 1 : null,
        };
    }

    /// <summary>A game of a tournament names it, and its place there.</summary>
    public static WrittenCall OfFinish(TournamentRoom game, FinishedMatch match) => WrittenCall.Of(new FinishKnockoutMatch(match)
    {
        EliminationData = new EliminationMatchRoundAndGame(game.Round, game.Game, null).ToDictionary(), EliminationMatchId = game.MatchId,
        EliminationMatchOwnerId = EliminationMatchData.Current is { } current && current.MatchId == game.MatchId ? current.MatchOwnerId : null,
    });

    public static WrittenCall OfSurrender(GameSetup setup) => setup.GameType == GameType.MultiPlayerBattleRatingMatch
        ? WrittenCall.Of(new SurrenderRatedMatch
        {
            Begun = MatchCalls.Begun,
            Friendsummary = Profile.GetUserSummary(), GameVersion = Constants.AppVersion,
            LeaderboardData = Profile.GetLeaderboardExtraData(setup.GameType), Opponent = DescribeStranger(setup),
            BattleRating = FindStranger(setup)?.BattleRating,
        })
        : WrittenCall.Of(new SurrenderQuickmatch
        {
            Begun = MatchCalls.Begun,
            Friendsummary = Profile.GetUserSummary(), GameVersion = Constants.AppVersion,
            LastMatchWasRanked = QuickMatchSettings.LastGameWasNotRanked ? null : true, Opponent = DescribeStranger(setup),
        });

    static MatchOpponent? DescribeStranger(GameSetup setup) => FindStranger(setup) is { } opponent
        ? new() { Id = opponent.Id, Name = opponent.Name, Rank = opponent.GetRank(), WinStreak = opponent.RunningWinsInARow }
        : null;

    /// <summary>Somebody at another device, as he has described himself.</summary>
    public static HumanPlayerData? FindStranger(GameSetup setup) =>
        setup.OpponentPlayerData is HumanPlayerData opponent && opponent.GetType() == typeof(HumanPlayerData) ? opponent : null;
}
