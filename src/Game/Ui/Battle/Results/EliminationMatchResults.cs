namespace Quarvel.Corvane.Interface;

/// <summary>What a game of a tournament has decided, beside its results.</summary>
public static class EliminationMatchResults
{
    extension(EliminationMatchSettings)
    {
        /// <summary>Tells the player what his game means in the tournament. The menu then leads to the bracket.</summary>
        public static void HandleEliminationMatchResultsWindowOnGameResultsPanel(FinalResultData finalResult)
        {
            if (EliminationMatchData.Current is not { } match)
            {
                Host.Current.Log.Error("[EliminationMatchSettings] EliminationMatchData.Current is null!");
                return;
            }
            var opponent = GameSetup.Instance.OpponentPlayerData as HumanPlayerData;
            var played = finalResult.CurrentEliminationMatchRoundAndGame;
            EliminationMatchSettings.ShowCurrentGameOnStartScene = true;
            EliminationMatchResultWindow.ShowWindow(new MatchGameStateData
            {
                Player1Id = Profile.UniqueId ?? "", Player2Id = opponent?.Id ?? "",
                IsFinalGame = !played.IsNull && match.GetMatchGameStateData(played.Round, played.Game) is { IsFinalGame: true },
                GameState = finalResult.GameOverResult switch
                {
                    GameOverResult.Win => MatchGameState.ResultPlayer1Won,
                    GameOverResult.Draw => MatchGameState.ResultDraw,
                    _ => MatchGameState.ResultPlayer2Won,
                },
            }, animate: true, WindowPriority.None);
        }
    }

    /// <summary>The chat of the tournament hears who has won.</summary>
    internal static void TellOthers(FinalResultData finalResult)
    {
        if (finalResult.GameOverResult != GameOverResult.Win || EliminationMatchData.Current is not { } match)
            return;
        var notice = new LocalizeMessageData("channelInfo_playerWonGame", "System", ColorPalette.UITagSecondColor);
        notice.AddPlaceholder("{player}", Profile.DisplayName);
        notice.AddPlaceholder("{opponent}", GameSetup.Instance.OpponentPlayerData?.Name ?? "");
        GlobalChatManager.Instance.SendChannelNotification(match.GetChatChannelId(), notice.ToDictionary());
    }
}
