namespace Quarvel.Corvane.Tests.Engagement;

public sealed class FirstFleetTests : GameTest
{
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_newcomers_first_fleets_are_painted_once(long experience, bool isPainted)
    {
        Profile.Data.ExperiencePoints = experience;
        Profile.Instance.Init();
        UserEventSelectOceanOptionAsDefault.HandleAutoEvent();
        RestartProcess();
        const string paint = UserEventSelectOceanOptionAsDefault.StartPaint;
        foreach (var composition in new[] { FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian })
            Assert.All(Profile.GetFleetCustomization(composition)!.Units, ship => Assert.Equal(isPainted, ship.ShortCodePaintJob == paint));
        Assert.Equal(isPainted ? 6 : 0, PaintJobManager.Owned.Count);
        Assert.Equal(0, PaintJobManager.New.Count);

        ShipLooks.PaintFleet(FleetSetupType.Standard, null);
        UserEventSelectOceanOptionAsDefault.HandleAutoEvent();
        Assert.All(Profile.GetCurrentFleetSetup(FleetSetupType.Standard).ListUnits,
            static ship => Assert.NotEqual(paint, UnitRecord.PaintJobOf(ship)));
    }
}
