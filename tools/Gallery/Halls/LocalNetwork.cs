using System.Net;

namespace Brinewake.Gallery.Halls;

/// <summary>How two players nearby come together. Nobody is asked, and nobody answers.</summary>
public sealed class LocalNetwork : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        yield return Load(BaseRotationHandler.StartScene);
        yield return For<MainNavigationSnapPanel>();
    }

    public IEnumerator<Wait> NearbyGames()
    {
        WifiGameListWindow.ShowWindow();
        yield return Wait.Seconds(0.5);
        Host.Current.Scenes.Find<WifiGameListWindow>()!.Draw(
        [
            Game("Captain <b>Bo</b>", RuleType.Salvo, FleetSetupType.Standard),
            Game("Wilhelmina of the North", RuleType.Streak, FleetSetupType.Russian),
        ]);
    }

    public void NoNearbyGame() => WifiGameListWindow.ShowWindow();

    public void BluetoothChoice() => ModeStart.Of(GameType.MultiPlayerBluetooth).Begin();

    /// <summary>The other one chooses.</summary>
    public IEnumerator<Wait> WatchedRules()
    {
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (GameType.MultiPlayerWifi, RuleType.Chain, FleetSetupType.Classic);
        (setup.Player1Data, setup.Player2Data) = (new HumanPlayerData { Name = "Captain Bo" }, Profile.GetPlayerData());
        SilentNetworker.Meet();
        GameSetup.ShowGameRulePanel();
        yield return For<GameRulePanel>();
    }

    static DiscoveredServer Game(string name, RuleType rules, FleetSetupType fleet) => new()
    {
        Address = new IPEndPoint(IPAddress.Loopback, 1), GameName = name, RuleSetType = rules, FleetSetupType = fleet,
    };
}
