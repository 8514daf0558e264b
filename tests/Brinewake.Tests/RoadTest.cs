using System.Numerics;
using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>Goes through the whole program as a player does: with a finger, from its first scene on.</summary>
public abstract class RoadTest(int width = 1280, int height = 720) : SceneTest(width, height)
{
    protected static GameState State => GameStateManager.Instance.currentGameState;

    /// <summary>Starts the program and waits for its menu.</summary>
    protected void StartProgram()
    {
        GameScenes.Start();
        WaitFor<MainNavigationSnapPanel>();
    }

    /// <summary>Waits until a panel has come in.</summary>
    protected void WaitFor<T>(double seconds = 15) where T : Panel =>
        StepUntil(static () => Panel.currentPanel is T && !Panel.transitionPlaying, seconds, $"{typeof(T).Name} shows");

    protected void WaitFor(GameState state, double seconds = 30) => StepUntil(() => State == state, seconds, $"the match is in {state}");

    /// <summary>Taps a tile of the board on the screen, and waits for the shot.</summary>
    protected void Shoot(Tile tile)
    {
        TapAt(PlaceOf(tile));
        StepUntil(() => !tile.IsPlain(), 5, $"somebody has shot at {tile.gridPosition}");
    }

    protected static Vector2 PlaceOf(Tile tile)
    {
        var at = tile.grid.activeGridCam!.WorldToScreen(tile.Pose.WorldPosition);
        return new Vector2(at.X, at.Y);
    }

    protected static List<Tile> TilesOf(Player player, bool withShip) =>
        [.. player.grid.tiles.Where(tile => tile.IsPlain() && tile.GetOccupyingUnit() is not null == withShip)];
}
