using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>What the server is told of a match.</summary>
static class MatchReports
{
    public const string QuickStart = "ChampionshipStartQuickmatch";
    public const string QuickFinish = "ChampionshipFinishQuickmatch";
    public const string QuickSurrender = "ChampionshipSurrenderQuickmatch";

    /// <summary>None for matches of which it hears nothing.</summary>
    // Waits for tournaments: those of a bracket name it and its round
    public static string? FindScript(GameType type) => type switch
    {
        GameType.SinglePlayer => "ChampionshipFinishSingleplayer",
        GameType.MultiPlayerQuickmatch => QuickFinish,
        { IsNearby: true } => "FinishLocalMultiplayer",
        GameType.MultiPlayerPlayWithFriends => "FinishPlayWithFriends",
        GameType.MultiPlayerBattleRatingMatch => "FinishBattleRatedMatch",
        { IsKnockout: true } => "elimination/FinishPlayWithFriendsEliminationMatch",
        _ => null,
    };

    public static Record OfQuickStart(GameSetup setup)
    {
        var request = new Record();
        if (FindStranger(setup) is { } opponent)
            request["opponent"] = new Record { ["id"] = opponent.Id, ["name"] = opponent.Name, ["honor"] = opponent.HonorState.ToString() };
        request["me"] = new Record { ["honor"] = Honor.State.ToString() };
        if (!ChampionshipHelper.DisableQMRankedGames && !QuickMatchSettings.LastGameWasNotRanked
            && !QuickMatchSettings.WasInFleetSetupWhenAppClosed)
            request["lastMatchWasRanked"] = true;
        return request;
    }

    public static Record OfRatedStart(GameSetup setup)
    {
        var request = new Record();
        if (FindStranger(setup) is { } opponent)
        {
            request["opponent"] = new Record
            {
                ["id"] = opponent.Id, ["name"] = opponent.Name, ["battleRating"] = Text(opponent.BattleRating),
            };
        }
        request["me"] = new Record { ["battleRating"] = Text(BattleRatingMatchSettings.BattleRating) };
        return request;
    }

    public static Record OfFinish(GameSetup setup, FinalResultData results)
    {
        var request = new Record
        {
            ["score"] = Text(results.Score),
            ["rscore"] = Text(results.RawScore),
            ["lbtype"] = (long)setup.LeaderboardType,
            ["gametype"] = (long)setup.GameType,
            ["lbData"] = Profile.GetLeaderboardExtraData(setup.GameType),
            ["localDataVersion"] = BAASManager.LocalDataVersion,
            ["gameVersion"] = Constants.AppVersion,
            ["gameResult"] = results.GameOverResult.ToString(),
            ["gameResultFactor"] = (double)results.GameResultFactor,
            ["grantedMedals"] = (results.GrantedMedals ?? []).ConvertAll<object?>(static medal => medal.ToDictionary()),
        };
        if (setup.MyPlayerData is HumanPlayerData own)
            request["winStreak"] = Text(own.RunningWinsInARow);
        request["turn"] = Text(results.Turn);
        request["friendsummary"] = Profile.GetUserSummary();
        // Waits for tournaments: "eliminationData", "eliminationMatchId", "eliminationMatchOwnerId"
        if (setup.GameType.IsKnockout && results.AbortReason == AbortReason.OpponentSurrendered)
            request["opponentSurrendered"] = true;
        if (DescribeStranger(setup) is { } opponent)
        {
            request["opponent"] = opponent;
            if (results.Player?.Opponent is { } player)
                opponent["ai"] = player.Ai?.GetType().FullName ?? "none";
            if (setup.GameType == GameType.MultiPlayerBattleRatingMatch)
            {
                opponent["battleRating"] = Text(FindStranger(setup)!.BattleRating);
                if (results.AbortReason == AbortReason.OpponentSurrendered)
                    opponent["surrendered"] = true;
            }
        }
        if (setup.GameType == GameType.MultiPlayerQuickmatch && QuickMatchSettings.QualificationInProgress)
            request["qualifying"] = 1L;
        else if (setup.GameType == GameType.MultiPlayerQuickmatch && QuickMatchSettings.IsQuickmatchGameRankedGame)
            request["ranked"] = 1L;
        return request;
    }

    public static Record OfSurrender(GameSetup setup)
    {
        var request = new Record { ["friendsummary"] = Profile.GetUserSummary(), ["gameVersion"] = Constants.AppVersion };
        var isRated = setup.GameType == GameType.MultiPlayerBattleRatingMatch;
        if (isRated)
            request["leaderboardData"] = Profile.GetLeaderboardExtraData(setup.GameType);
        else if (!QuickMatchSettings.LastGameWasNotRanked)
            request["lastMatchWasRanked"] = true;
        if (DescribeStranger(setup) is { } opponent)
        {
            request["opponent"] = opponent;
            if (isRated)
                request["battleRating"] = Text(FindStranger(setup)!.BattleRating);
        }
        return request;
    }

    static Record? DescribeStranger(GameSetup setup) => FindStranger(setup) is { } opponent
        ? new()
        {
            ["id"] = opponent.Id, ["name"] = opponent.Name, ["rank"] = (long)opponent.GetRank(),
            ["winStreak"] = Text(opponent.RunningWinsInARow),
        }
        : null;

    /// <summary>Somebody at another device, as he has described himself.</summary>
    public static HumanPlayerData? FindStranger(GameSetup setup) =>
        setup.OpponentPlayerData is HumanPlayerData opponent && opponent.GetType() == typeof(HumanPlayerData) ? opponent : null;

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
