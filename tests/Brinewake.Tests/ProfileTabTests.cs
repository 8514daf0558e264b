using Quarvel.Corvane;
using Quarvel.Corvane.Interface;

namespace Brinewake.Tests;

/// <summary>A player dresses his plate, with a real server that sells.</summary>
public sealed class ProfileTabTests : TwoPlayerTest
{
    [Fact]
    public void What_is_bought_is_paid_once_and_worn_also_after_a_kill()
    {
        LineOf(Ida).Call("trial/Give", "{\"currencies\":{\"FreeBlueprints\":700}}", static _ => { });
        In(Ida, () =>
        {
            LetAllGoUp();
            Step(seconds: 1);
            FreeBlueprintCurrency.Set(700);
            Tap("Tabs/Profile");
            WaitFor<ProfilePanel>();
            Tap("Frame2/Tray");
            Step(seconds: 0.5);
            Assert.Equal(0, Profile.Instance.ActiveFrame.Id);
            Tap("Buy");
            StepUntil(static () => Profile.Instance.ActiveFrame.Id == 2, 10, "the frame is worn");
            Assert.Equal((true, 100), (new Frame(2).IsOwned, FreeBlueprintCurrency.Amount));
            RestartProcess();
            StartProgram();
            Assert.Equal((2, true), (Profile.Instance.ActiveFrame.Id, new Frame(2).IsOwned));
            // A second tap on what is worn takes it off.
            Tap("Tabs/Profile");
            WaitFor<ProfilePanel>();
            Tap("Frame2/Tray");
            Assert.Equal(0, Profile.Instance.ActiveFrame.Id);
        });
    }
}
