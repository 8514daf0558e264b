namespace Quarvel.Corvane.Interface;

/// <summary>Whether there is another match against the same opponent, and who has asked for it.</summary>
public sealed partial class GameResultsPanel
{
    /// <summary>The last version that cannot play a rematch with strangers.</summary>
    const int LastVersionWithoutRematch = 21950;
    bool isFinalViewShown;

    /// <summary>Who is beaten does not see where the ships of a high rank lay, if he does not want it.</summary>
    internal static bool IsHideOpponentGrid => GameSetup.Instance is
    {
        GameType.IsOnOneDevice: false, ResultData.IsWin: false, OpponentPlayerData: HumanPlayerData { HideFleetSetup: true },
    } && Options.GameOptions.OpponentHasHiddenFleetSetupClearance(Profile.GetRank());

    /// <summary>A knockout match needs a winner.</summary>
    bool IsForceRematchWithSameOpponent =>
        GameSetup.Instance.GameType.IsKnockout && result.GameOverResult == GameOverResult.Draw;

    bool ShouldShowRematchButton => GameSetup.Instance.GameType switch
    {
        GameType.SinglePlayer => true,
        _ when !CorvaneNetworkManager.OpponentIsConnected => false,
        GameType.MultiPlayerBattleRatingMatch => false,
        { IsKnockout: true } => IsForceRematchWithSameOpponent,
        GameType.MultiPlayerQuickmatch => Player.MyOpponent?.PlayerData.AppVersion is not { Length: > 0 } version
            || QVHelper.GetIntAppVersion(version) > LastVersionWithoutRematch,
        _ => true,
    };

    void FollowOpponent()
    {
        Observer.On_Network_OpponentSentRematchRequest += OnReceivedRematchRequest;
        Observer.On_Network_OpponentDisconnected += OnOpponentDisconnected;
        Observer.On_Network_Disconnected += OnOpponentDisconnected;
        Observer.On_Network_OpponentReconnected += ShowRematch;
    }

    void LeaveOpponent()
    {
        Observer.On_Network_OpponentSentRematchRequest -= OnReceivedRematchRequest;
        Observer.On_Network_OpponentDisconnected -= OnOpponentDisconnected;
        Observer.On_Network_Disconnected -= OnOpponentDisconnected;
        Observer.On_Network_OpponentReconnected -= ShowRematch;
    }

    void ShowRematch()
    {
        if (!isFinalViewShown)
            return;
        buttonRematch.Owner.Active = ShouldShowRematchButton;
        buttonRematch.IsInteractable = !RematchHandler.RequestedRematch;
        buttonRematch.SetTitle(RematchHandler.RequestedRematch ? Texts.Of("Windows/Asked for a rematch") : DescribeRematch("REMATCH"));
        buttonContinue.Owner.Active = !IsForceRematchWithSameOpponent || !buttonRematch.Owner.Active;
        if (RematchHandler.OpponentRequestedRematch)
            OnReceivedRematchRequest(Player.MyOpponent!);
    }

    void OnReceivedRematchRequest(Player opponent)
    {
        if (!RematchHandler.RequestedRematch)
            buttonRematch.SetTitle(DescribeRematch("ACCEPT REMATCH"));
    }

    /// <summary>With a stranger one plays again for the joy of it.</summary>
    static string DescribeRematch(string term) => Texts.Of(term) +
        (GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch && !ChampionshipHelper.DisableQMRankedGames && !QuickMatchSettings.QualificationInProgress
            ? $"\n<size=15>{Texts.Of("unranked QM Game")}</size>" : "");

    /// <summary>Nobody is held by a rematch that cannot come.</summary>
    void OnOpponentDisconnected()
    {
        buttonRematch.Owner.Active = false;
        buttonContinue.Owner.Active = isFinalViewShown;
    }

    void OnButtonRematch()
    {
        buttonRematch.IsInteractable = false;
        SoundManager.PlayMainButtonClick();
        if (GameSetup.Instance.GameType == GameType.SinglePlayer)
        {
            BeginAgain();
            return;
        }
        buttonRematch.SetTitle(Texts.Of("Windows/Asked for a rematch"));
        RematchHandler.Instance.OnSendRematchRequest(Profile.GetPlayerData());
    }

    /// <summary>The same match again, with another fleet if the player likes.</summary>
    static void BeginAgain()
    {
        MatchInterface.Current.ShowFaceplate(true);
        var setup = GameSetup.Instance;
        FleetSetupPanel.FleetSetupPanelType = FleetSetupPanelType.SinglePlayer;
        (setup.Snapshot, setup.Replay, setup.ResultData, setup.IsRematch) = (null, null, null, true);
        (setup.Player1Data, setup.Player2Data) = (Profile.GetPlayerData(setup.FleetSetupType), null);
        Player.KillAll();
        setup.StartGame();
    }
}
