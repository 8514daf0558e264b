using Brinewake.Rival;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>Goes through the whole program as a player does: with a finger, from its first scene on.</summary>
public abstract class RoadTest(int width = 1280, int height = 720) : SceneTest(width, height)
{
    protected static GameState State => GameStateManager.Instance.CurrentGameState;
    protected static Player Enemy => Player.MyOpponent!;

    /// <summary>Starts the program and waits for its menu.</summary>
    protected void StartProgram()
    {
        GameScenes.Start();
        WaitFor<MainNavigationSnapPanel>();
    }

    /// <summary>Goes from the menu into a match with a fleet at random.</summary>
    protected void StartMatch(RuleType rules)
    {
        StartInterfaceManager.OnChangeView("sp");
        Step(seconds: 1);
        Tap("SINGLE PLAYER");
        WaitFor<GameRulePanel>();
        Tap(rules.ToString());
        Tap("Continue");
        WaitFor<FleetSetupPanel>();
        Tap("RANDOM");
        Tap("START BATTLE");
        WaitForTurn();
    }

    /// <summary>Waits until a panel has come in.</summary>
    protected void WaitFor<T>(double seconds = 15) where T : Panel =>
        StepUntil(static () => Panel.CurrentPanel is T && !Panel.TransitionPlaying, seconds, $"{typeof(T).Name} shows");

    /// <summary>Waits for the player's turn, and until the boards lie still.</summary>
    protected void WaitForTurn(GameState state = GameState.Player1Turn)
    {
        StepUntil(() => GameStateManager.IsAvailable && State == state, 120, $"the match is in {state}");
        Step(seconds: 1);
    }

    /// <summary>Taps the button with this title on the open window, and waits until the window has gone.</summary>
    protected void Answer(string title)
    {
        Step(seconds: 1);
        var label = Host.Scenes.FindAll<Label>().Find(label =>
            label.Text == title && label.Owner.GetInParents<Window>() is not null && label.Owner.GetInParents<Button>() is not null);
        Assert.True(label is not null, $"No window offers \"{title}\".");
        Tap(label!.Owner.GetInParents<Button>()!.Owner);
        Step(seconds: 1);
    }

    /// <summary>Taps a tile on the screen and waits for the shot.</summary>
    protected void Shoot(Tile tile)
    {
        Host.Shoot(tile);
        Step(seconds: BattleUnit.DurationPastPlayerDestroyedUnit);
    }

    /// <summary>The tiles at which nobody has shot yet, with a ship or without.</summary>
    protected internal static List<Tile> TilesOf(Player player, bool withShip) =>
        [.. player.Grid.Tiles.Where(tile => tile.IsPlain() && tile.GetOccupyingUnit() is not null == withShip)];

    protected void SinkFleetOf(Player player)
    {
        foreach (var tile in TilesOf(player, withShip: true))
            Shoot(tile);
    }
}
