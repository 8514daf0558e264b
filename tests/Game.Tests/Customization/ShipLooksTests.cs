namespace Quarvel.Corvane.Tests.Customization;

public sealed class ShipLooksTests : GameTest
{
    [Fact]
    public void A_chosen_look_is_stored_at_once_in_all_places_and_everybody_hears_of_it()
    {
        var heard = new List<string?>();
        Profile.On_UnitFleetTypesInFleetSetupChanged += fleet => heard.Add(Look(fleet.GetUnit(UnitType.Destroyer, 0)!));
        Profile.Instance.Blueprints.Add(new Blueprint(UnitType.Destroyer, FleetType.Polish) { CurrentAmount = 300 });
        ShipLooks.Paint(UnitType.Destroyer, FleetType.Polish, 0, "P4_CP2");
        Assert.Equal("", Look(Stored(FleetSetupType.Classic, 2)));

        ShipLooks.Equip(FleetSetupType.Classic, UnitType.Destroyer, 2, FleetType.Polish, 0);
        ShipLooks.Equip(FleetSetupType.Standard, UnitType.Destroyer, 0, FleetType.Polish, 0);
        Assert.Equal(["", "", "Polish P4_V2"], heard);
        Step();
        RestartProcess();
        Assert.Equal(("", "Polish P4_V2", "Polish P4_V2"), Looks());

        // The paint of a fleet stays, also with the ship that leaves it.
        ShipLooks.PaintFleet(FleetSetupType.Classic, "P1_V3");
        ShipLooks.Equip(FleetSetupType.Standard, UnitType.Destroyer, 0, FleetType.Neutral, 0);
        ShipLooks.Paint(UnitType.Destroyer, FleetType.Polish, 0, null);
        Step();
        RestartProcess();
        Assert.Equal(("Neutral P1_V3", "Polish default", "Neutral P1_V3"), Looks());
    }

    static (string, string, string) Looks() =>
        (Look(Stored(FleetSetupType.Classic, 1)), Look(Stored(FleetSetupType.Classic, 2)), Look(Stored(FleetSetupType.Standard, 0)));

    /// <summary>As others see the ship; the player's own screens must show the same.</summary>
    static Record Stored(FleetSetupType composition, int id)
    {
        var placement = Profile.GetCurrentFleetSetup(composition);
        var dressed = new FleetSetup(placement);
        Profile.InjectCustomization(dressed);
        Assert.Equal(Look(dressed.GetUnit(UnitType.Destroyer, id)!), Look(placement.GetUnit(UnitType.Destroyer, id)!));
        return placement.GetUnit(UnitType.Destroyer, id)!;
    }

    static string Look(Record ship) =>
        UnitRecord.PaintJobOf(ship) is { } paint ? $"{UnitRecord.FleetTypeOf(ship)} {paint}" : UnitRecord.FleetTypeOf(ship) == 0 ? "" : "?";
}
