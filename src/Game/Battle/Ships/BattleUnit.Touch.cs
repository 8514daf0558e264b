using System.Numerics;

namespace Quarvel.Corvane;

public abstract partial class BattleUnit
{
    /// <summary>Above the masts of the others, towards the viewer.</summary>
    const float LiftOfDraggedShip = -1.5f;
    bool isPlacingActive;

    /// <summary>The ship under a finger, at most one in the whole game.</summary>
    public static BattleUnit? DraggedUnit { get; private set; }

    /// <summary>The ship tapped or picked up last: another tap turns it.</summary>
    public static BattleUnit? LastTappedUnit { get; private set; }

    public static event Action<BattleUnit>? OnUnitTouched;

    /// <summary>The first tap on a ship: the next one turns it.</summary>
    public static event Action<BattleUnit>? OnUnitChosen;
    public static event Action<BattleUnit>? OnUnitPickedUp;
    public static event Action<BattleUnit>? OnUnitFinishedPlacing;
    public static event Action<BattleUnit>? OnUnitDropped;
    public static event Action<BattleUnit>? OnUnitRotated;

    public void SetIsPlacingActive(bool active)
    {
        if (isPlacingActive == active)
            return;
        isPlacingActive = active;
        ShowPlacingShadow();
        var touches = Host.Current.Touches;
        if (active)
        {
            LoadPicture();
            touches.Started += OnTouchDown;
            touches.DragStarted += OnDragStart;
            touches.Dragged += OnDragMove;
            touches.DragEnded += OnDragEnd;
            touches.Tapped += OnSimpleTap;
        }
        else
        {
            touches.Started -= OnTouchDown;
            touches.DragStarted -= OnDragStart;
            touches.Dragged -= OnDragMove;
            touches.DragEnded -= OnDragEnd;
            touches.Tapped -= OnSimpleTap;
        }
    }

    bool IsBlocked => !Grid.MayMove(this);
    bool IsMine(Touch touch) => ReferenceEquals(touch.Picked, Owner);
    bool IsDraggedBy(Touch touch) => IsMine(touch) && ReferenceEquals(DraggedUnit, this);

    void OnTouchDown(Touch touch)
    {
        if (IsMine(touch) && !IsBlocked)
            OnUnitTouched?.Invoke(this);
    }

    void OnDragStart(Touch touch)
    {
        if (!IsMine(touch) || DraggedUnit.Alive() is not null || IsBlocked)
            return;
        Model?.EnableShadowCasting(false);
        DraggedUnit = LastTappedUnit = this;
        OnUnitPickedUp?.Invoke(this);
        SoundManager.PlayUnitStartDragSound();
    }

    void OnDragMove(Touch touch)
    {
        if (!IsDraggedBy(touch) || IsBlocked || Grid.PlaceUnder(touch.Position) is not { } at)
            return;
        Pose.Position = new Vector3(at, LiftOfDraggedShip);
        KeepUnitInBounds();
    }

    void OnDragEnd(Touch touch)
    {
        if (!IsDraggedBy(touch))
            return;
        SetFinalPosition();
        OnUnitFinishedPlacing?.Invoke(this);
        Model?.EnableShadowCasting(true);
        SoundManager.PlayUnitEndDragSound();
        SoundManager.PlayVoiceOverSetUnitOnGrid();
        DraggedUnit = null;
        OnUnitDropped?.Invoke(this);
    }

    void OnSimpleTap(Touch touch)
    {
        if (!IsMine(touch) || IsBlocked)
            return;
        if (!ReferenceEquals(LastTappedUnit, this))
        {
            LastTappedUnit = this;
            OnUnitChosen?.Invoke(this);
            return;
        }
        Rotate();
        OnUnitRotated?.Invoke(this);
        SoundManager.PlayUnitRotateSound();
        Run(EngineExtensions.CallMethodOnWaitForPhysicsStep(this, () => OnUnitFinishedPlacing?.Invoke(this)));
    }

    /// <summary>A quarter clockwise.</summary>
    public void Rotate()
    {
        Pose.Angles = new Vector3(0, 0, (Quarters + 3) % 4 * 90);
        KeepUnitInBounds();
        Grid.ConnectConnectorsWithTiles(this);
    }

    /// <summary>Pulls the whole ship back onto the board.</summary>
    public void KeepUnitInBounds()
    {
        var (left, up, right, down) = ShipShape.Reach(UnitType, Quarters);
        var border = Grid.RectBorder;
        var half = Grid.TileSize / 2;
        var at = Pose.Position;
        Pose.Position = new Vector3(
            Math.Clamp(at.X, border.X - left + half, Math.Max(border.X - left + half, border.Right - right - half)),
            Math.Clamp(at.Y, border.Y + down + half, Math.Max(border.Y + down + half, border.Top + up - half)), at.Z);
    }

    /// <summary>Lands the ship on whole tiles.</summary>
    public void SetFinalPosition()
    {
        PutOn(Grid.NearestTile(new Vector2(Pose.Position.X, Pose.Position.Y)), Quarters * 90);
        KeepUnitInBounds();
        Grid.ConnectConnectorsWithTiles(this);
    }
}
