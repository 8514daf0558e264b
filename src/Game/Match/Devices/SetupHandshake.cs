namespace Quarvel.Corvane.Networking;

/// <summary>
/// How two devices agree on a match whose host chooses the rules: the guest introduces himself, the host sends the setup, both look at the
/// rules, the host settles them, and both start. Each side takes only the other one's player from it, and each step only when it is due.
/// </summary>
public sealed class SetupHandshake(Networker networker, int lowestVersion, string lowestVersionName)
{
    /// <summary>On the host: a guest has come.</summary>
    public void TakeGuest(HumanPlayerData guest)
    {
        var setup = GameSetup.Instance;
        if (!networker.IsHost || setup.SetupNetworkState >= GameSetupNetworkState.SetGameRules || IsTooOld(guest))
            return;
        if (guest.ShortStatistics is { } statistics && !statistics.ContainsKey("gt"))
            statistics["gt"] = (long)setup.GameType;
        setup.Player2Data = guest;
        Send(GameSetupNetworkState.HostsInitialGameSetupReceived);
    }

    /// <summary>A step of the other side.</summary>
    public void TakeSetup(Record record)
    {
        var setup = GameSetup.Instance;
        var before = setup.SetupNetworkState;
        var step = (GameSetupNetworkState)QVHelper.SafeIntCast(record.GetValueOrDefault("gs_nws"));
        if (!IsDue(step, before))
        {
            Host.Current.Log.Warning($"The opponent's {step} does not follow on {before}.");
            return;
        }
        setup.ImportGameData(record, networker.IsHost);
        switch (step)
        {
            case GameSetupNetworkState.HostsInitialGameSetupReceived:
                if (setup.Player1Data is not HumanPlayerData host || IsTooOld(host))
                    return;
                Send(GameSetupNetworkState.ClientInitialGameSetupReceivedSucceeded);
                ChooseRules();
                break;
            case GameSetupNetworkState.ClientInitialGameSetupReceivedSucceeded:
                ChooseRules();
                break;
            case GameSetupNetworkState.HostsFinalGameSetupReceived:
                setup.UpdatePlayerData();
                Send(GameSetupNetworkState.ClientFinalGameSetupReceivedSucceeded);
                Start();
                break;
            case GameSetupNetworkState.ClientFinalGameSetupReceivedSucceeded:
                Start();
                break;
        }
    }

    /// <summary>On the host: the rules are settled.</summary>
    public void Settle()
    {
        if (networker.IsHost && GameSetup.Instance.SetupNetworkState == GameSetupNetworkState.SetGameRules)
            Send(GameSetupNetworkState.HostsFinalGameSetupReceived);
    }

    bool IsDue(GameSetupNetworkState step, GameSetupNetworkState before) => (networker.IsHost, step) switch
    {
        (true, GameSetupNetworkState.ClientInitialGameSetupReceivedSucceeded) => before == GameSetupNetworkState.HostsInitialGameSetupReceived,
        (true, GameSetupNetworkState.ClientFinalGameSetupReceivedSucceeded) => before == GameSetupNetworkState.HostsFinalGameSetupReceived,
        (false, GameSetupNetworkState.HostsInitialGameSetupReceived) => before == GameSetupNetworkState.Undefined,
        (false, GameSetupNetworkState.HostsFinalGameSetupReceived) => before == GameSetupNetworkState.SetGameRules,
        _ => false,
    };

    bool IsTooOld(HumanPlayerData player) =>
        Networker.ShowInvalidVersionWindowAndDisconnect(
            QVHelper.GetIntAppVersion(player.AppVersion ?? ""), lowestVersion, lowestVersionName, Networker.CallOff);

    void Send(GameSetupNetworkState step)
    {
        GameSetup.Instance.SetupNetworkState = step;
        networker.RPC_SendGameSetupData(GameSetup.Instance);
    }

    static void ChooseRules()
    {
        GameSetup.Instance.SetupNetworkState = GameSetupNetworkState.SetGameRules;
        GameSetup.ShowGameRulePanel();
    }

    static void Start()
    {
        var setup = GameSetup.Instance;
        setup.SetupNetworkState = GameSetupNetworkState.SetFleetSetup;
        if (setup.Player1Data is null || setup.Player2Data is null || setup.RuleType == RuleType.None)
            setup.Refuse($"[{nameof(SetupHandshake)}] StartGame aborted: a player or the rules are missing.");
        else
            setup.StartGame();
    }
}
