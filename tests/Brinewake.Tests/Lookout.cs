using System.Numerics;
using Quarvel.Corvane;

namespace Brinewake.Tests;

/// <summary>Watches in every frame which ships afloat the person before the screen can see.</summary>
sealed class Lookout : Component
{
    /// <summary>The number of the player who sits before the screen; 0 while the seats change.</summary>
    public int Seat { get; set; }

    /// <summary>The ships of others that somebody has seen.</summary>
    public SortedSet<string> Betrayed { get; } = new(StringComparer.Ordinal);

    /// <summary>The players who have seen their own ships.</summary>
    public SortedSet<int> SawOwn { get; } = [];

    protected override void LateFrame()
    {
        foreach (var player in Player.Both)
        {
            foreach (var ship in player.ListUnits.Where(static ship => !ship.IsDestroyedShip && IsVisible(ship)))
            {
                if (player.PlayerId == Seat)
                    SawOwn.Add(Seat);
                else
                    Betrayed.Add($"{ship} of player {player.PlayerId}, seen by {Seat} in {GameStateManager.Instance.CurrentGameState}");
            }
        }
    }

    static bool IsVisible(BattleUnit ship)
    {
        if (!ship.Owner.GetAllInTree<WorldVisual>().Exists(static visual => visual.IsRunning))
            return false;
        var at = ship.Grid.ActiveGridCam!.WorldToScreen(ship.Pose.WorldPosition);
        var screen = Host.Current.Screen;
        return new Area(0, 0, screen.Width, screen.Height).Contains(new Vector2(at.X, at.Y)) && !IsCovered(new Vector2(at.X, at.Y));
    }

    /// <summary>Whether what takes touches at this place stands before a backdrop that lets nothing through.</summary>
    static bool IsCovered(Vector2 place)
    {
        var hasBackdrop = false;
        for (var at = Canvas.ElementAt(place)?.Owner; at is not null; at = at.Parent)
        {
            if (at.Get<ElementGroup>() is { Opacity: < 1 })
                return false;
            hasBackdrop |= at.Children.Any(static part => part is { Name: "Backdrop", Active: true });
        }
        return hasBackdrop;
    }
}
