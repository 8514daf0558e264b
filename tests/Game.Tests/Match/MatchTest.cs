namespace Quarvel.Corvane.Tests.Match;

/// <summary>Plays whole matches without a picture; a captain stands in for each person.</summary>
public abstract class MatchTest(bool showsContent = false) : GameTest(showsContent: showsContent)
{
    protected static GameStateManager Manager => GameStateManager.Instance;
    protected SilentMatchInterface Screens { get; private set; } = null!;

    protected void StartMatch(GameType type, Difficulty difficulty = Difficulty.Medium, RuleType rules = RuleType.OneShot,
        FleetSetupType fleet = FleetSetupType.Standard, bool keepDistance = false, int size = 10, int seed = 1, Func<AI>? captain = null)
    {
        Host.Chance.Seed(seed);
        GameSetup.Kill();
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType, setup.Difficulty) = (type, rules, fleet, difficulty);
        setup.RuleSetExtensionKeepDistance = keepDistance || fleet == FleetSetupType.Russian;
        Profile.SetCurrentRuleSetExtensionKeepDistanceIsEnabled(setup.RuleSetExtensionKeepDistance);
        if (type == GameType.MultiPlayerHotSeated)
            (setup.Player1Data, setup.Player2Data) = (new HotseatedPlayer(1), new HotseatedPlayer(2));
        else
            setup.Player1Data = Profile.GetPlayerData(fleet);
        Enter(setup, size, captain ?? (static () => new AIMedium()));
        if (Player.MyPlayer is not { } own)
            return;
        own.Grid.PlaceFleetRandom();
        own.PlayerData.FleetSetup = own.Grid.GetFleetSetup();
    }

    protected void Enter(GameSetup setup, int size = 10, Func<AI>? captain = null)
    {
        Screens = new SceneObject("Screens").Add(new SilentMatchInterface { BoardSize = size, MakeCaptain = captain });
        Manager.Init(setup);
    }

    protected void PlayToTheEnd()
    {
        StepUntil(() => Screens.AreResultsShown || Screens.ShownError is not null, 3000, "the results are shown");
        Assert.Null(Screens.ShownError);
    }

    /// <summary>Everything by which two runs of a match could differ.</summary>
    protected static string Record => Json.Write(GameSetup.Instance.ResultData!.Replay!.ToDictionary()["tns"]);
}
