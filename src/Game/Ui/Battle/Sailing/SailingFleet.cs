using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A fleet under way: its own ships in their own colours, each rolling in the waves and with a wake.</summary>
public abstract class SailingFleet : Component
{
    /// <summary>How fast the water passes, in cells a second.</summary>
    protected const float Speed = 0.45f;

    public required BattleStage Stage { get; init; }

    /// <summary>Each ship bow up below this object, and where it belongs.</summary>
    protected List<(SceneObject Ship, FleetRepresentatorSlot Slot)> Ships { get; } = [];

    /// <summary>
    /// Fits the fleet into a part of the screen, as the layout has it now: where its middle lies in the world, and how large a cell is there.
    /// Until a board comes, with a camera that sees a cell as a unit.
    /// </summary>
    protected (Vector2 Middle, float Scale) Fit(Element water, Vector2 room)
    {
        var screen = new Vector2(Host.Current.Screen.Width, Host.Current.Screen.Height);
        var (from, to) = (water.ToScreen(water.Area.Min), water.ToScreen(water.Area.Min + water.Size));
        var cell = Math.Min((to.X - from.X) / room.X, (to.Y - from.Y) / room.Y);
        var size = screen.Y / cell / 2;
        // While the screen's part slides, rounding must not move the camera: each new view costs the ships their pictures.
        if (!Stage.IsBoardShown && MathF.Abs(size - Stage.Camera.OrthographicSize) > size * 1e-4f)
            Stage.Camera.OrthographicSize = size;
        var scale = cell * Stage.Camera.OrthographicSize * 2 / screen.Y;
        return ((from + to - screen) / 2 / cell * scale, scale);
    }

    /// <summary>Gives each ship its place in the formation. Who has none there stays at home.</summary>
    protected static IEnumerable<(Record Unit, FleetRepresentatorSlot Slot)> Man(FleetFormation formation, FleetSetup fleet)
    {
        var free = formation.SlotsOf(fleet.FleetSetupType).ToList();
        foreach (var unit in fleet.ListUnits.OrderBy(UnitRecord.IdOf))
        {
            if (free.Find(slot => slot.UnitType == UnitRecord.UnitTypeOf(unit)) is not { } slot)
                continue;
            free.Remove(slot);
            yield return (unit, slot);
        }
    }

    /// <summary>Sends these ships out in place of those that sail.</summary>
    protected void CreateFleet(FleetFormation formation, FleetSetup fleet)
    {
        Ships.ForEach(static ship => ship.Ship.Destroy());
        Ships.Clear();
        foreach (var (unit, slot) in Man(formation, fleet))
        {
            var holder = new SceneObject(slot.UnitType.ToString(), Owner);
            var model = new SceneObject("Model", holder).Add(new UnitModel());
            model.Pose.Position = new Vector3(-ShipPictures.CellsOf(slot.UnitType).Center, 0)
                + UnitModelOffsetData.GetUnitModelOffsetPosition(DesignOf(unit));
            Build(model, unit);
            if (slot.UnitType != UnitType.SeaFortress)
            {
                model.StartAnimation();
                Wake.Add(model.Owner, slot.UnitType, Speed);
            }
            Ships.Add((holder, slot));
        }
    }

    protected static ShipDesign DesignOf(Record unit) => ShipDesign.Of(unit).In(PaintJobCode.Read(PaintOf(unit)));

    static string? PaintOf(Record unit) => Options.GameOptions.EnableForceBlueprintLook ? null : UnitRecord.PaintJobOf(unit);

    static void Build(UnitModel model, Record unit)
    {
        var (type, look, special) = (UnitRecord.UnitTypeOf(unit), UnitRecord.FleetTypeOf(unit), UnitRecord.UniqueIdOf(unit));
        model.Load("gridmodel", type, look, special > 0 ? BattleUnitIndex.Instance.GetData(look, type, special)?.GridUnitModel : null);
        model.AttachPaintJob(PaintOf(unit));
    }
}
