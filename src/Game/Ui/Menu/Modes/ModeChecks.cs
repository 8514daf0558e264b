namespace Quarvel.Corvane.Interface;

/// <summary>What may stop the start of a mode, or comes before it. Each check tells the player why, and runs the start otherwise.</summary>
public static class ModeChecks
{
    /// <summary>The question to the server that has no answer yet.</summary>
    static object? asked;

    public static void Local(Action start)
    {
        UserEventTutorialFlow.HandleFlow();
        start();
    }

    /// <summary>Against the computer, where another match may wait.</summary>
    public static void SinglePlayer(Action start) => Local(() => SavedMatchQuestion.AskBefore(start));

    /// <summary>For all that needs the server.</summary>
    public static void Online(Action start)
    {
        if (OnlineAccess.IsOpen() && !UserEventTutorialFlow.HandleFlow())
            start();
    }

    /// <summary>Who is matched with a stranger must really be there, and know what such a match counts for.</summary>
    public static void QuickMatch(Action start) => Online(() => AskServer(() =>
        UserEventShowHonorStateExplanation.HandleEvent(() => UserEventQualificationGames.HandleEventShowIntroductionWindow(start))));

    /// <summary>The player sees that something happens, and however often he presses, one match begins.</summary>
    static void AskServer(Action start)
    {
        if (RemoteConfigManager.DisableHeartbeatCheckOnQuickMatchStart)
        {
            start();
            return;
        }
        if (asked is not null)
            return;
        var question = asked = new object();
        ProgressIndicatorWindow.ShowWindowConnect(null, static () => asked = null);
        BAASManager.Instance.SendHeartbeat(() => End(start), error => End(() =>
        {
            Host.Current.Log.Warning($"Heartbeat failed: {ErrorWindow.GetRawErrorMessage(error)}");
            if (BAASManager.IsOfflineMode)
                ErrorWindow.ShowOfflineWindow();
            else
                ErrorWindow.ShowGameNeedsRestartWindow(true);
        }));

        void End(Action next)
        {
            if (asked != question)
                return;
            asked = null;
            // Whoever has gone into a match meanwhile stays there.
            if (StartInterfaceManager.Instance is null)
                return;
            ProgressIndicatorWindow.Close(instantly: true);
            next();
        }
    }
}
