namespace Quarvel.Corvane;

/// <summary>Builds the model of every design. The same design always comes out the same.</summary>
public static class ShipYard
{
    public static ShipModel Build(ShipDesign design)
    {
        var fleet = design.Fleet;
        var style = design.Unit == UnitType.SeaFortress ? NationalStyle.Of(FleetType.Neutral)
            : design.Id == 0 ? NationalStyle.Of(fleet) : SpecialShip.All.First(ship => ship.Design == design with { Paint = default }).Style;
        if (Coat.Of(design.Paint) is { } coat)
            style = style.In(coat);
        var ship = design.Unit switch
        {
            UnitType.Carrier => CarrierPlan.Build(fleet, style),
            UnitType.Submarine => SubmarinePlan.Build(fleet, style),
            UnitType.PatrolBoat => PatrolBoatPlan.Build(fleet, style),
            UnitType.SeaFortress => SeaFortressPlan.Build(style),
            UnitType.Cruiser => GunShipPlan.Cruiser(fleet, style),
            UnitType.Destroyer => GunShipPlan.Destroyer(fleet, style),
            _ => GunShipPlan.Battleship(fleet, style),
        };
        return ship with { Id = design.Id, Paint = design.Paint };
    }
}
