namespace Brinewake.Gallery.Halls;

/// <summary>A match that has just begun.</summary>
public abstract class MatchHall(GameType type) : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType) = (type, RuleType.Streak, FleetSetupType.Standard);
        if (type == GameType.MultiPlayerHotSeated)
            (setup.Player1Data, setup.Player2Data) = (new HotseatedPlayer(1), new HotseatedPlayer(2));
        else
        {
            setup.Difficulty = Difficulty.Medium;
            setup.Player1Data = Profile.GetPlayerData(setup.FleetSetupType);
            if (type != GameType.SinglePlayer)
                setup.Player2Data = new HumanPlayerData { Name = "Captain Bo", Id = "bo" };
        }
        var (scenes, before) = (Host.Current.Scenes, Host.Current.Scenes.Current);
        setup.StartGame();
        yield return Wait.Until(() => scenes.Current != before && Panel.CurrentPanel is not null && !Panel.TransitionPlaying);
    }

    /// <summary>Both fleets stand, and the player may shoot at somebody at another device.</summary>
    protected static IEnumerator<Wait> BeginTurn()
    {
        yield return For<FleetSetupPanel>();
        var match = GameStateManager.Instance;
        match.OnSetupButtonStartPressed();
        match.RPC_OnOpponentFinishedFleetSetup(FleetSetup.StandardDefault());
        match.RPC_OnOpponentSentLoot([]);
        yield return Wait.Until(() => match.CurrentGameState == GameState.Player1Turn);
        yield return Wait.Seconds(1);
    }
}
