namespace Quarvel.Corvane;

/// <summary>How a match between strangers is left before its end.</summary>
public static class MatchExit
{
    extension(Honor)
    {
        /// <summary>The way out of a running quick match. An opponent who has gone himself hears no farewell.</summary>
        public static void OnHandleAbortWindowInGameInterfaceSceneManager() => Ask(
            "Windows/retreat from game",
            GameStateManager.Instance.IsOpponentAI ? "Windows/desc_retreatFromSubstitute" : "Windows/desc_honorableRetreat", "Windows/retreat");

        /// <summary>Given up properly, a match costs no honor.</summary>
        public static void OnGameAborted(Action callback) => Surrender(callback);
    }

    /// <summary>A match that goes on later, or has not begun, is left by the Enter key, too; no other.</summary>
    internal static void Ask(string headline, string description, string leave, bool isFinal = true) => TextWindow.ShowWindow(
        Texts.Of(headline), Texts.Of(description),
        [
            new TextButtonData(Texts.Of("Windows/Cancel"), isClose: true),
            new TextButtonData(Texts.Of(leave), static () => GameStateManager.Instance.Run(Leave(GameStateManager.Instance))) { IsFinal = isFinal },
        ], instantShow: true);

    /// <summary>A salvo that falls behind the question falls to its end, which may be that of the match.</summary>
    static IEnumerator<Wait> Leave(GameStateManager match)
    {
        yield return Wait.Until(() => match.IsLeavingAllowed || match.GameStateMachine is { IsGameOver: true });
        if (match.IsLeavingAllowed)
            match.OnAbortGame();
    }

    internal static void Surrender(Action onComplete)
    {
        MatchInterface.Current.ShowPleaseWait(true);
        var end = GameStateManager.Instance.WhileAlive(() => // without a line he is in the menu long before the server answers
        {
            MatchInterface.Existing?.ShowPleaseWait(false);
            onComplete();
        });
        BAASManager.UploadSurrenderedGame(end, _ => end());
    }
}
