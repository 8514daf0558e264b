using Quarvel.Corvane;
using Quarvel.Corvane.Customization;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>A player makes a fleet his own, at the real server, and his game ends after each step.</summary>
public sealed class OwnFleetTests : TwoPlayerTest
{
    const string Address = "ida@example.org";
    const string Password = "a wide sea";

    [Fact]
    public void A_fleet_keeps_its_looks_through_kills_and_on_another_device()
    {
        In(Ida, () =>
        {
            LineOf(Ida).Call("trial/Give", "{\"currencies\":{\"FreeBlueprints\":1300}}", static _ => { });
            Step(1.0);
            FreeBlueprintCurrency.Set(1300);
            OpenShips();
            TapAndRest("Buttons/Complete");
            TapAndRest("Buttons/Button1");
            StepUntil(static () => Profile.HasBlueprintCompleted(UnitType.Battleship, FleetType.German, 0), 10, "the ship is his");
            Kill();
            Assert.Equal(100, FreeBlueprintCurrency.Amount);

            OpenShips();
            TapAndRest("Next/Arrow");
            TapAndRest("Buttons/Equip");
            Tap("Standard0/EQUIP");
            Kill();
            PaintJobManager.AddPaintJobId(UnitType.Battleship, FleetType.German, 0, "P4_V2", isNew: true);
            PaintJobManager.Save();
            ShipLooks.Paint(UnitType.Battleship, FleetType.German, 0, "P4_V2");
            Kill();
            Assert.Equal("German P4_V2", Describe());
        });
        Assert.Null(Link(Ida, Address, Password));
        In(Ida, LetAllGoUp);
        Assert.Null(Ask(Bo, static (backend, onSuccess, onError) => backend.LoginWithEmail(Address, Password, _ => onSuccess(), onError)));
        In(Bo, () =>
        {
            LetAllGoUp();
            Assert.Equal("German P4_V2", Describe());
        });
    }

    /// <summary>As the next match shows the ship.</summary>
    static string Describe()
    {
        var ship = Profile.GetPlayerData().FleetSetup!.GetUnit(UnitType.Battleship, 0)!;
        return $"{UnitRecord.FleetTypeOf(ship)} {UnitRecord.PaintJobOf(ship)}";
    }

    void OpenShips()
    {
        StepUntil(static () => Panel.CurrentPanel is not null && !Panel.TransitionPlaying, 10, "the menu shows");
        TapAndRest("Tabs/Ships");
    }

    void TapAndRest(string path)
    {
        Tap(path);
        Step(1.5);
    }

    /// <summary>A frame later, as the player sees what he did.</summary>
    void Kill()
    {
        Step();
        RestartProcess();
        StartProgram();
        StepUntil(static () => BAASManager.IsAvailable, 10, "the server lets him in again");
    }
}
