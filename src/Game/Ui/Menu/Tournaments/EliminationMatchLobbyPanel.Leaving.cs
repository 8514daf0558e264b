namespace Quarvel.Corvane.Interface;

public sealed partial class EliminationMatchLobbyPanel
{
    public void OnButtonKickPlayer() => SelectPlayerWindow.ShowWindow(
        EliminationMatchData.Current!.GetKickableParticipants(), Texts.Of("Tournaments/Send somebody away"), 1, players =>
        {
            if (players.Count > 0)
                ProcessKickPlayer(players[0]);
        }, WindowPriority.None);

    /// <summary>Asks whether the player means it, and sends the other one away.</summary>
    public static void ProcessKickPlayer(HumanPlayerData player)
    {
        if (!OnlineAccess.IsOpen())
            return;
        var name = RichText.Marked(player.Name);
        Ask("Tournaments/Send somebody away", Texts.Of("Tournaments/Send {name} away?", ("name", name)), "Tournaments/Send away", () =>
            Await((done, failed) => EliminationMatchSettings.KickPlayer(player.Id!, done, failed), match => Tell(match, "channelInfo_playerKicked", player.Name)));
    }

    /// <summary>Whoever has lost, and everybody when it is over. Who is still in it gives up, so that nobody waits for him.</summary>
    public void OnButtonLeaveGame()
    {
        if (EliminationMatchData.Current is not { } match)
            return;
        if (match.IsStillIn)
            Await(EliminationMatchSettings.AbandonMatch, TellAndLeave); // or his next opponent would wait for nobody
        else
            TellAndLeave(match);

        static void TellAndLeave(EliminationMatchData left)
        {
            Tell(left, "channelInfo_playerLeftGame", Profile.DisplayName);
            Leave();
        }
    }

    public static void OnButtonAbandonMatch() => Ask(
        "Tournaments/Give up", Texts.Of("Tournaments/Your opponent then wins this game."), "Tournaments/Give up", static () =>
            Await(EliminationMatchSettings.AbandonMatch, static match =>
            {
                Tell(match, "channelInfo_playerAbandonedMatch", Profile.DisplayName);
                Leave();
            }));

    static void Leave()
    {
        EliminationMatchSettings.LeaveMatch();
        CurrentPanelViewType = EliminationMatchLobbyPanelViewType.LobbyView;
        Open?.SetView(CurrentPanelViewType);
    }

    static void Ask(string headline, string question, string answer, Action confirmed) => TextWindow.ShowWindow(
        Texts.Of(headline), question, [new(Texts.Of("Windows/Abort"), isClose: true), new(Texts.Of(answer), confirmed) { IsFinal = true }]);

    static void Await(Action<Action<EliminationMatchData>, Action> operation, Action<EliminationMatchData> done)
    {
        var wait = ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        operation(match =>
        {
            WindowManager.TakeBack(wait);
            done(match);
            Open?.Refresh();
        }, () =>
        {
            WindowManager.TakeBack(wait);
            ErrorWindow.ShowGenericErrorWindow(null);
        });
    }

    /// <summary>All who are in the tournament read it, each in his language.</summary>
    static void Tell(EliminationMatchData match, string term, string? player)
    {
        var notice = new LocalizeMessageData(term, "System", ColorPalette.UITagSecondColor);
        notice.AddPlaceholder("{player}", player ?? "");
        GlobalChatManager.Instance.SendChannelNotification(match.GetChatChannelId(), notice.ToDictionary());
    }
}
