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

    public void TurnLength() => GameRulesTimerWindow.ShowWindow();

    public IEnumerator<Wait> NetworkWait()
    {
        yield return For<FleetSetupPanel>();
        GameStateManager.Instance.OnSetupButtonStartPressed();
        yield return Wait.Seconds(1);
    }
}
