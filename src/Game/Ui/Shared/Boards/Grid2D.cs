namespace Quarvel.Corvane.Interface;

/// <summary>A fleet of a past match on its board, flat, as far as the player may see it. Its place should be square.</summary>
public sealed class Grid2D : Component
{
    const int Size = 10;
    FleetSetupCover? cover;

    public static Grid2D Make(SceneObject parent, string name) => Kit.Box(parent, name).Add(new Grid2D());

    /// <param name="opponentHidesFleetSetup">Then only the ships show that went down.</param>
    /// <param name="destroyedUnits">Their kind as "ut", and as "id" which of that kind; none when nobody has noted them.</param>
    public void Init(FleetSetup fleetSetup, bool opponentHidesFleetSetup = false, IReadOnlyList<Record>? destroyedUnits = null)
    {
        foreach (var old in Owner.Children.ToArray())
            old.Destroy();
        var ships = Kit.Box(Owner, "Ships");
        ships.Element!.Fill();
        ships.Pose.Angles = new(0, 0, fleetSetup.Rotation);
        var board = ships.Add(new BoardSketch(Size, Size));
        // A newer version may know more kinds of ships.
        foreach (var unit in fleetSetup.ListUnits.Where(static unit => Enum.IsDefined(UnitRecord.UnitTypeOf(unit))))
        {
            var (x, y) = UnitRecord.AnchorOf(unit);
            var quarters = ShipShape.QuartersOf(UnitRecord.RotationOf(unit));
            if (destroyedUnits?.Any(sunk => IsSame(sunk, unit)) == true)
                board.Wreck(DesignOf(unit), x, y, quarters);
            else if (!opponentHidesFleetSetup)
                board.Ship(DesignOf(unit), x, y, quarters);
        }
        cover = FleetSetupCover.Make(Owner);
        cover.Init(opponentHidesFleetSetup, destroyedUnits is { Count: > 0 } ? fleetSetup.ListUnits.Count - destroyedUnits.Count : 0);
    }

    /// <summary>The first ship of its kind needs no number.</summary>
    static bool IsSame(Record sunk, Record unit) =>
        QVHelper.SafeIntCast(sunk.GetValueOrDefault("ut"), -1) == (int)UnitRecord.UnitTypeOf(unit) && UnitRecord.IdOf(sunk) == UnitRecord.IdOf(unit);

    static ShipDesign DesignOf(Record unit) => ShipDesign.Of(unit) is { IsOurs: false } strange ? strange with { Id = 0 } : ShipDesign.Of(unit);
}
