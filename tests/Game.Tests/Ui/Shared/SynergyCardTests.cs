/*
 * Drives the blueprints panel through the menu as a player would: one of two finished ships is put
 * into the current fleet and taken out again, and the header's count is read after each move. The
 * profile, the fleet type and the equipped look are set before the menu opens, so that the panel
 * starts out from them.
 */
using Quarvel.Corvane.Tests.Ui.Menu;

namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class SynergyCardTests : MenuTest
{
    /// <summary>In the Russian composition destroyers count from 1.</summary>
    [Theory]
    [InlineData(FleetSetupType.Standard, UnitType.Cruiser, "1 of 6")]
    [InlineData(FleetSetupType.Russian, UnitType.Destroyer, "1 of 3")]
    public void A_ship_joins_the_fleet_and_gives_its_place_back(FleetSetupType composition, UnitType kind, string total)
    {
        foreach (var ship in new[] { new Blueprint(kind, FleetType.German), new Blueprint(kind, FleetType.Japanese, 3) })
        {
            ship.Complete();
            Profile.Instance.Blueprints.Add(ship);
        }
        Profile.SetCurrentFleetSetupType(composition);
        ShipLooks.Equip(composition, kind, PaintJobManager.GetDefaultUnitIdForPaintJob(composition, kind), FleetType.Japanese, 3);
        OpenMenu();
        BlueprintsPanel.ShowShip(new Blueprint(kind, FleetType.German));
        Step(seconds: 6); // until no notice of an achievement covers it
        TapAndRest("Head/Nation");
        TapAndRest("Foot/Plus");
        Assert.StartsWith(total, Find<Label>("Header/Total").Text, StringComparison.Ordinal);
        TapAndRest("Foot/Back");
        Assert.StartsWith("0 of", Find<Label>("Header/Total").Text, StringComparison.Ordinal);
        // What Equip has stored outlasts the taking out: ship 3 is still in the list although the
        // count is back at 0.
        Assert.Contains(Profile.GetCurrentFleetSetup(composition).ListUnits, static unit => UnitRecord.UniqueIdOf(unit) == 3);
    }
}
