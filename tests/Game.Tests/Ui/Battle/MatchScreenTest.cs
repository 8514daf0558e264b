using System.Numerics;

namespace Quarvel.Corvane.Tests.Ui.Battle;

/// <summary>Stands in a match with its real screens, without the way there.</summary>
public abstract class MatchScreenTest : GameTest
{
    protected static GameState State => GameStateManager.Instance.CurrentGameState;
    protected static Player Own => Player.MyPlayer!;
    protected static Player Enemy => Player.MyOpponent!;
    protected GameInterfaceManager Screens => Host.Scenes.Find<GameInterfaceManager>()!;

    protected void StartMatch(
        RuleType rules = RuleType.OneShot, bool isHigh = false, GameType type = GameType.SinglePlayer, FleetSetupType fleet = FleetSetupType.Standard)
    {
        if (isHigh)
            Host.Screen.Resize(540, 960);
        GameScenes.Register(Host.Scenes);
        var setup = GameSetup.Create();
        (setup.GameType, setup.RuleType, setup.FleetSetupType, setup.Difficulty) = (type, rules, fleet, Difficulty.Easy);
        if (type == GameType.MultiPlayerHotSeated)
            (setup.Player1Data, setup.Player2Data) = (new HotseatedPlayer(1), new HotseatedPlayer(2));
        else
            setup.Player1Data = Profile.GetPlayerData(fleet);
        setup.StartGame();
        if (type != GameType.MultiPlayerHotSeated)
            WaitForTurn(GameState.Player1Turn);
    }

    protected void WaitForTurn(GameState state)
    {
        StepUntil(() => GameStateManager.IsAvailable && State == state, 60, $"the match is in {state}");
        Step(seconds: 1);
    }

    /// <summary>Tiles at which nobody has shot, without a ship.</summary>
    protected static List<Tile> WaterOf(Player player) =>
        [.. player.Grid.Tiles.Where(static tile => tile.IsPlain() && tile.GetOccupyingUnit() is null)];

    protected static Vector2 PlaceOf(Tile tile) => PlaceOf(tile.Grid, tile.Pose.WorldPosition);

    protected static Vector2 PlaceOf(Grid board, Vector3 place)
    {
        var at = board.ActiveGridCam!.WorldToScreen(place);
        return new Vector2(at.X, at.Y);
    }

    protected void Shoot(Tile tile)
    {
        TapAt(PlaceOf(tile));
        Step();
    }
}
