using System.Numerics;

namespace Quarvel.Corvane;

public sealed partial class Grid
{
    const float ThickMiddleLine = 0.2f;
    const float ShakeSeconds = 0.5f;
    const float PushedBack = 0.03f;
    float authoredThickLine;
    Tween? push;
    Tween? shake;

    /// <summary>The camera that looks at the board; none without a picture.</summary>
    public Camera? ActiveGridCam { get; set; }

    /// <summary>The net of lines under the tiles, which impacts bend.</summary>
    public LineGrid? VectorGrid { get; private set; }

    /// <summary>How the board lies when nothing shakes it.</summary>
    public Vector3 StartLocalRotation { get; set; }

    public void SetVectorGrid(LineGrid lines)
    {
        VectorGrid = lines;
        authoredThickLine = lines.ThickLineWidth;
        lines.Owner.Active = !Options.IsLowDisplaySettings;
        SetVectorGridSettings();
    }

    public void SetVectorGridSettings()
    {
        if (VectorGrid is not null)
            VectorGrid.ThickLineWidth = Options.GameOptions.EnableThickMiddleLineForVectorGrid ? ThickMiddleLine : authoredThickLine;
    }

    /// <summary>Whether the board moves over the screen, where nobody can mean one of its tiles. Whoever shows the board says so.</summary>
    public bool IsMoving { get; set; }

    /// <summary>The place of the board under a pixel of the screen.</summary>
    public Vector2? PlaceUnder(Vector2 screenPosition)
    {
        if (ActiveGridCam.Alive() is not { } camera)
            return null;
        var (from, direction) = camera.RayThrough(screenPosition);
        var (start, next) = (Pose.ToLocal(from), Pose.ToLocal(from + direction));
        var way = next - start;
        if (MathF.Abs(way.Z) < 1e-5f)
            return null;
        var at = start - (way * (start.Z / way.Z));
        return new Vector2(at.X, at.Y);
    }

    public bool IsPositionWithinGrid(Vector2 at)
    {
        var border = RectBorder;
        return at.X >= border.X && at.X < border.Right && at.Y >= border.Y && at.Y < border.Top;
    }

    /// <summary>Whether a ship of this board may be moved now. Whoever shows the board decides.</summary>
    public Func<BattleUnit, bool> MayMove { get; set; } = static _ => true;

    public void SetPlacingActive(bool active)
    {
        foreach (var unit in UnitsOf(includeInactive: true))
            unit.SetIsPlacingActive(active);
    }

    /// <summary>Shows or hides the fleet; wrecks stay.</summary>
    public void SetUnitVisibility(bool active)
    {
        foreach (var unit in UnitsOf(includeInactive: true))
            unit.SetIsVisible(active || unit.IsDestroyedShip);
    }

    public void ResetUnitsVisualState()
    {
        foreach (var unit in UnitsOf(includeInactive: true))
            unit.ResetVisualState();
    }

    public void AnimateVectorGridImpactOnHit(Tile tile) => Shake(tile, force: 1.5f, radius: 2, strength: 0.5f);
    public void AnimateVectorGridImpactOnMiss(Tile tile) => Shake(tile, force: 2, radius: 1.5f, strength: 0.25f);

    /// <summary>Pushes the board away from the viewer. The camera shows no depth, so it shrinks a little.</summary>
    public void AnimateGridOnDestroyedUnit(float duration)
    {
        push?.Kill();
        Pose.Scale = Vector3.One;
        push = Owner.PunchScale(new Vector3(-PushedBack, -PushedBack, 0), duration * 0.25f, vibrato: 2);
    }

    public void AnimateImpactByUnit(BattleUnit unit, float force, float radius)
    {
        foreach (var cell in unit.Connectors)
        {
            if (cell.ConnectedTile is { } tile)
                Push(tile, force, radius);
        }
    }

    /// <summary>Around the view axis only: a tilted board would dip into the sea.</summary>
    void Shake(Tile tile, float force, float radius, float strength)
    {
        Push(tile, force, radius);
        if (Options.IsLowDisplaySettings || VectorGrid is null)
            return;
        shake?.Kill();
        Pose.Angles = StartLocalRotation;
        shake = Owner.PunchRotation(new Vector3(0, 0, strength), ShakeSeconds, vibrato: 12).WhenDone(() => Pose.Angles = StartLocalRotation);
    }

    void Push(Tile tile, float force, float radius)
    {
        var at = tile.Pose.Position;
        if (!Options.IsLowDisplaySettings)
            VectorGrid?.Push(new Vector2(at.X, at.Y), force, radius);
    }

    protected override void Destroyed() => Tween.Kill(Owner);
}
