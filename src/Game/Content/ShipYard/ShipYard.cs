namespace Quarvel.Corvane;

/// <summary>Builds the model of every design. The same design always comes out the same.</summary>
public static class ShipYard
{
    public static ShipModel Build(UnitType unit, FleetType fleet)
    {
        var style = NationalStyle.Of(fleet);
        return unit switch
        {
            UnitType.Carrier => CarrierPlan.Build(fleet, style),
            UnitType.Submarine => SubmarinePlan.Build(fleet, style),
            UnitType.PatrolBoat => PatrolBoatPlan.Build(fleet, style),
            UnitType.SeaFortress => SeaFortressPlan.Build(NationalStyle.Of(FleetType.Neutral)),
            UnitType.Cruiser => GunShipPlan.Cruiser(fleet, style),
            UnitType.Destroyer => GunShipPlan.Destroyer(fleet, style),
            _ => GunShipPlan.Battleship(fleet, style),
        };
    }
}
