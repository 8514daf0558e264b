namespace Brinewake.Gallery.Halls;

/// <summary>A match with somebody at another device, who never answers.</summary>
public sealed class NetworkMatch() : MatchHall(GameType.MultiPlayerWifi)
{
    public IEnumerator<Wait> NetworkFleets()
    {
        yield return For<FleetSetupPanel>();
    }

    /// <summary>The ships lie where this opponent has met them.</summary>
    public IEnumerator<Wait> RepeatedFleet()
    {
        yield return For<FleetSetupPanel>();
        AlertSameFleetSetupWindow.ShowWindow(FleetSetupWarningType.Red, static () => { });
    }

    /// <summary>As strangers see it, whose turns have an end.</summary>
    public IEnumerator<Wait> LimitedTurn()
    {
        for (var begin = BeginTurn(); begin.MoveNext();)
            yield return begin.Current;
        MatchInterface.Current.SetCountDownTimer(14, static () => { });
        yield return Wait.Seconds(0.5);
    }

    /// <summary>The other one still chooses his targets.</summary>
    public IEnumerator<Wait> SalvoWait()
    {
        var turn = LimitedTurn();
        while (turn.MoveNext())
            yield return turn.Current;
        MatchInterface.Current.StopCountDownTimer();
        MatchInterface.Current.ShowWaitingPanel(true, Texts.Of("Windows/waiting for opponent ...", ("name", "Captain Bo")));
    }

    /// <summary>Both have chosen: one salvo falls after the other.</summary>
    public IEnumerator<Wait> SalvoShots()
    {
        var turn = LimitedTurn();
        while (turn.MoveNext())
            yield return turn.Current;
        MatchInterface.Current.StopCountDownTimer();
        MatchInterface.Current.SetHudVisible(false);
        MatchInterface.Current.ShowShooter(Player.MyOpponent);
        yield return Wait.Seconds(1);
    }

    public void TurnLength() => GameRulesTimerWindow.ShowWindow();

    public IEnumerator<Wait> NetworkWait()
    {
        yield return For<FleetSetupPanel>();
        GameStateManager.Instance.OnSetupButtonStartPressed();
        yield return Wait.Seconds(1);
    }
}
