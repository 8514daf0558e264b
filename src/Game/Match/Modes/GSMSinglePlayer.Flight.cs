using System.Globalization;
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// A shot is on the disk before it falls, and only its target: everything else follows from the match before it. So nobody can take back
/// what he has seen, and no frame waits for the disk.
/// </summary>
public partial class GSMSinglePlayer
{
    const string ShotKey = "sngl_shot";
    bool isShotOnItsWay;

    /// <summary>The target at which a quick player has fired meanwhile.</summary>
    Tile? nextTarget;

    static Preferences Store => Host.Current.Preferences;

    /// <summary>The shot that was on its way when the match was left, or its process killed.</summary>
    static Tile? StoredShot(Player shooter) =>
        IsStored && PlayerPrefsWrapper.GetString(ShotKey).Split(' ') is [var x, var y]
        && int.TryParse(x, CultureInfo.InvariantCulture, out var column) && int.TryParse(y, CultureInfo.InvariantCulture, out var row)
            ? shooter.Opponent!.Grid.GetTile(new Vector2(column, row))
            : null;

    static void StoreShot(Tile tile)
    {
        if (!IsStored)
            return;
        PlayerPrefsWrapper.SetString(ShotKey, string.Create(CultureInfo.InvariantCulture, $"{tile.GridPosition.X} {tile.GridPosition.Y}"));
        Store.Follow();
    }

    static void ForgetShot()
    {
        if (IsStored)
            PlayerPrefsWrapper.DeleteKey(ShotKey);
    }

    /// <summary>A turn follows from the one before, and of a salvo nothing shows yet.</summary>
    static void StoreTurn()
    {
        SaveSnapshot();
        Store.Follow();
    }

    public override void Fire(Tile tile)
    {
        if (isShotOnItsWay)
        {
            nextTarget = tile;
            return;
        }
        isShotOnItsWay = true;
        StoreShot(tile);
        Store.WhenStored(() =>
        {
            var next = nextTarget;
            (isShotOnItsWay, nextTarget) = (false, null);
            if (!GameStateManager.IsAvailable || StateManager.GameStateMachine != this)
                return;
            if (Land(tile) == RuleSetResult.CurrentPlayerGetsAnotherShot && next?.IsPlain() == true) // else a ship that has sunk gives it away
                Fire(next);
        });
    }

    /// <summary>The salvos begin to fall once the match knows all their targets on the disk.</summary>
    public override void HandleProcessSimultaneousPhase() => Store.WhenStored(base.HandleProcessSimultaneousPhase);
}
