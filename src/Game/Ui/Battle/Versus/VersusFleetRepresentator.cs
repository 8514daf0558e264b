using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A fleet as it comes into battle: each ship slides in after the other.</summary>
public sealed class VersusFleetRepresentator : Component
{
    const float Step = 0.12f;
    const float Seconds = 0.7f;
    readonly List<SceneObject> ships = [];

    /// <summary>From which side the ships come: -1 from the left, 1 from the right.</summary>
    public required int Side { get; init; }

    public void Init(FleetSetup? fleet)
    {
        ships.ForEach(static ship => ship.Destroy());
        ships.Clear();
        var units = fleet?.ListUnits ?? [];
        var columns = units.Count > 6 ? 3 : 2;
        var grid = Owner.GetOrAdd<GridLayout>();
        (grid.Columns, grid.Fills, grid.KeepsAspect) = (columns, true, false);
        (grid.Spacing, grid.CellSize) = (new Vector2(4), new Vector2(100, (Owner.Element!.Height / MathF.Ceiling(units.Count / (float)columns)) - 4));
        foreach (var unit in units)
        {
            var cell = Kit.Box(Owner, "Ship");
            var picture = Kit.Picture(cell, BattleUnit.SideView(UnitRecord.UnitTypeOf(unit), UnitRecord.FleetTypeOf(unit)));
            picture.Tint = Rgba.White.WithAlpha(0);
            // Both fleets face the enemy.
            if (Side > 0)
                picture.Pose.Scale = new Vector3(-1, 1, 1);
            ships.Add(picture.Owner);
        }
    }

    /// <summary>Brings the fleet in and reports when it is complete.</summary>
    public void PopIn(Action? completed = null)
    {
        for (var i = 0; i < ships.Count; i++)
        {
            var element = ships[i].Element!;
            element.Position = new Vector2(Side * 260, 0);
            element.SlideTo(Vector2.Zero, Seconds).With(Ease.OutCubic).After(i * Step);
            ships[i].Get<Picture>()!.FadeTo(1, Seconds).After(i * Step);
        }
        Tween.Timer(this, (ships.Count * Step) + Seconds, () => completed?.Invoke());
    }
}
