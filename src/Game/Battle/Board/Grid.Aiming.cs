/*
 * Turns touches into aiming and shots on this board. While shooting is active, a touch is cast
 * through the camera onto the board's plane and resolved to a tile; the reticle follows it, and
 * lifting the finger hands the tile to GameStateManager. touchedTile remembers the tile last aimed
 * at, and singleTouchLockActive holds aiming back during a two-finger gesture.
 * AnimateReticuleMoveTo moves the same reticle without a touch.
 */
using System.Numerics;

namespace Quarvel.Corvane;

public sealed partial class Grid
{
    Tile? touchedTile;
    bool isShootingActive;

    /// <summary>Set while a second finger zooms: the first one aims again with its next touch.</summary>
    bool singleTouchLockActive;

    public static event Action? On_TargetingStarted;
    public static event Action? On_TargetingFinished;

    public static void RaiseEvent_TargetingStarted() => On_TargetingStarted?.Invoke();
    public static void RaiseEvent_TargetingFinished() => On_TargetingFinished?.Invoke();

    /// <summary>Whether touches aim at this board and fire where they are lifted.</summary>
    public void SetShootingActive(bool active)
    {
        // Repeating the same state must not subscribe the handlers twice, or one lifted finger
        // would be handled twice.
        if (isShootingActive == active)
            return;
        isShootingActive = active;
        var touches = Host.Current.Touches;
        if (active)
        {
            touches.Started += OnTouchStart;
            touches.Held += OnTouchDown;
            touches.Ended += OnTouchUp;
            touches.TwoFingersStarted += OnTwoFingers;
        }
        else
        {
            touches.Started -= OnTouchStart;
            touches.Held -= OnTouchDown;
            touches.Ended -= OnTouchUp;
            touches.TwoFingersStarted -= OnTwoFingers;
            ReticleController.Existing?.Hide();
            touchedTile = null;
        }
    }

    /// <summary>The place of the board under a pixel of the screen.</summary>
    public Vector2? PlaceUnder(Vector2 screenPosition)
    {
        if (ActiveGridCam.Alive() is not { } camera)
            return null;
        var (from, direction) = camera.RayThrough(screenPosition);
        // Two points of the ray are taken into local space, where the board is the plane Z = 0, so
        // its own position and rotation need no further care.
        var (start, next) = (Pose.ToLocal(from), Pose.ToLocal(from + direction));
        var way = next - start;
        // A ray almost parallel to the board has no usable crossing, and the division below would
        // run towards infinity.
        if (MathF.Abs(way.Z) < 1e-5f)
            return null;
        // With start.Z = -10 and way.Z = 2 the factor is -5, so the point lies five steps along
        // way, where Z is 0.
        var at = start - (way * (start.Z / way.Z));
        return new Vector2(at.X, at.Y);
    }

    public bool IsPositionWithinGrid(Vector2 at)
    {
        var border = RectBorder;
        // The right and top edges are excluded.
        return at.X >= border.X && at.X < border.Right && at.Y >= border.Y && at.Y < border.Top;
    }

    /// <summary>
    /// Lets the reticle travel to a tile from the farthest corner. Without a reticle the shot does not wait for it.
    /// </summary>
    public void AnimateReticuleMoveTo(Tile tile, Action callback, float delay = 0)
    {
        if (ReticleController.Existing is not { } reticle)
        {
            callback();
            return;
        }
        // On a board of 10, half is 5 and last is 9: for tile (2, 7) the reticle starts at corner
        // (9, 0).
        var (half, last) = (GridSize * 0.5f, GridSize - 1);
        var corner = GetTile(new Vector2(tile.GridPosition.X < half ? last : 0, tile.GridPosition.Y < half ? last : 0))!;
        if (delay > 0)
            After(delay, Move);
        else
            Move();

        void Move() => reticle.Move(corner.Pose.Position, tile.Pose.Position, callback);
    }

    bool CanAim(Touch touch) =>
        !singleTouchLockActive && !WindowManager.WindowIsVisible && !touch.IsOverInterface && !DraggableInterfaceObject.IsDragActive;

    Tile? TileUnder(Touch touch) => PlaceUnder(touch.Position) is { } at && IsPositionWithinGrid(at) ? GetTile(PlaceAt(at)) : null;

    void OnTouchStart(Touch touch)
    {
        // Counted anew with each touch that starts, so a lock left by two fingers ends when a
        // single finger touches again.
        singleTouchLockActive = Host.Current.Touches.Touches.Count > 1;
        if (CanAim(touch) && TileUnder(touch) is { } tile)
        {
            AimAt(tile);
            RaiseEvent_TargetingStarted();
        }
    }

    void OnTouchDown(Touch touch)
    {
        var tile = CanAim(touch) ? TileUnder(touch) : null;
        if (tile is null)
        {
            if (touchedTile is not null)
                ReticleController.Existing?.Hide();
            touchedTile = null;
        }
        else if (!ReferenceEquals(tile, touchedTile))
            AimAt(tile);
    }

    /// <summary>The shot goes to the tile where the finger is lifted, whichever it touched first.</summary>
    void OnTouchUp(Touch touch)
    {
        if (DraggableInterfaceObject.IsDragActive)
            return;
        // While the reticle is travelling, a lifted finger neither hides it nor fires.
        var isMoving = ReticleController.IsAnimationRunning;
        if (!isMoving)
            ReticleController.Existing?.Hide();
        // Raised even when no shot follows, for example when the finger is lifted off the board.
        RaiseEvent_TargetingFinished();
        touchedTile = null;
        if (CanAim(touch) && !isMoving && TileUnder(touch) is { } tile && tile.IsPlain() && TutorialManager.IsGridTileValid(tile))
            GameStateManager.Instance.OnCurrentPlayerShotsAtTile(tile);
    }

    void OnTwoFingers(Touch touch)
    {
        singleTouchLockActive = true;
        ReticleController.Existing?.Hide();
    }

    /// <summary>
    /// OnTouchDown calls this only when the tile changes, so a finger held still does not repeat
    /// the snap sound.
    /// </summary>
    void AimAt(Tile tile)
    {
        touchedTile = tile;
        ReticleController.Existing?.SetPosition(tile.Pose.Position);
        SoundManager.PlayGridSnapSound();
    }
}
