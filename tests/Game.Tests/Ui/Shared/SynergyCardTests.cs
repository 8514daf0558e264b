using Quarvel.Corvane.Customization;

namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class SynergyCardTests : GameTest
{
    [Fact]
    public void A_ship_joins_the_fleet_and_gives_its_place_back()
    {
        foreach (var id in (int[])[0, 3])
        {
            var ship = new Blueprint(UnitType.Cruiser, FleetType.German, id);
            ship.Complete();
            Profile.Instance.Blueprints.Add(ship);
        }
        ShipLooks.Equip(FleetSetupType.Standard, UnitType.Cruiser, 0, FleetType.German, 3);
        var unit = new SynergyUnit(UnitType.Cruiser, FleetType.German);
        SynergyUnitBonusCard.Make(Interface, unit, FleetSetupType.Standard);
        Step();
        Tap("Buttons/Add");
        Assert.True(unit.HasSynergy(Profile.GetCurrentFleetSetup(FleetSetupType.Standard)));
        Tap("Buttons/Undo");
        Assert.Equal(3, UnitRecord.UniqueIdOf(Profile.GetCurrentFleetSetup(FleetSetupType.Standard).GetUnit(UnitType.Cruiser, 0)!));
    }
}
