using Brinewake.Server;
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
            // His other devices find it at once, not only after this one's next start.
            Step(seconds: 2);
            var kept = "";
            BAASManager.Instance.LoadSingletonEntity("PrivatePlayerData", data => kept = Json.Write(data), static _ => { });
            StepUntil(() => kept.Length > 0, 10, "the server tells what it keeps");
            Assert.Contains("\"frames\":[{\"id\":2", kept, StringComparison.Ordinal);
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

    [Fact]
    public void Event_coins_buy_a_mark_for_hits_that_keeps_its_color()
    {
        LineOf(Ida).Call("trial/Give", "{\"currencies\":{\"EventCoins\":20}}", static _ => { });
        In(Ida, () =>
        {
            LetAllGoUp();
            Step(seconds: 1);
            EventCoinCurrency.Set(20);
            Tap("Tabs/Profile");
            WaitFor<ProfilePanel>();
            Tap("Hits");
            Step(seconds: 0.5);
            var ring = HitMarkerReward.ForSale[0];
            Tap($"HitMarker{ring.Id}");
            Assert.Equal(0, Options.CustomizeOptions.HitMarkerId);
            Tap("Unlock");
            StepUntil(() => Options.CustomizeOptions.HitMarkerId == ring.Id, 10, "the mark is worn");
            Step(seconds: 0.5);
            Tap("Colors/Color of hits");
            Step(seconds: 0.5);
            Tap("Color3");
            Step(seconds: 0.5);
            // Each mark has colors of its own.
            Tap("HitMarker0");
            Assert.Equal(0, Options.CustomizeOptions.IndexHitpointActiveColor);
            RestartProcess();
            StartProgram();
            Assert.Equal((0, true), (EventCoinCurrency.Amount, ring.IsAlreadyPurchased));
            Tap("Tabs/Profile");
            WaitFor<ProfilePanel>();
            Tap("Hits");
            Step(seconds: 0.5);
            Tap($"HitMarker{ring.Id}");
            Assert.Equal((ring.Id, 3), (Options.CustomizeOptions.HitMarkerId, Options.CustomizeOptions.IndexHitpointActiveColor));
        });
    }

    /// <summary>Her shop stands open while the sale ends.</summary>
    [Fact]
    public void Whoever_reads_that_a_price_has_changed_sees_the_new_one_and_can_pay_it()
    {
        var settings = Get<ServerSettings>();
        settings.Seasons = true;
        var sale = Path.Combine(Directory.CreateDirectory(Path.Combine(settings.Folder, "Content")).FullName, "seasons.json");
        File.WriteAllText(sale, """{"christmasBonus":{"from":"01-01","to":"12-31","percent":20} }""");
        LineOf(Ida).Call("trial/Give", "{\"currencies\":{\"FreeBlueprints\":600}}", static _ => { });
        In(Ida, () =>
        {
            RestartProcess();
            StartProgram();
            StepUntil(static () => FreeBlueprintCurrency.Amount == 600, 10, "she has money");
            Tap("Tabs/Profile");
            WaitFor<ProfilePanel>();
            Tap("Frame2/Tray");
            Assert.Equal((true, "480"), Look());
            File.WriteAllText(sale, """{"christmasBonus":null}""");
            Tap("Buy");
            Answer("Close");
            Assert.Equal((false, "600"), Look());
            Tap("Buy");
            StepUntil(static () => Profile.Instance.ActiveFrame.Id == 2, 10, "the frame is worn");
            Assert.Equal(0, FreeBlueprintCurrency.Amount);
        });

        (bool IsSale, string Price) Look() => (Find("State/Bonus").Active, Find<Label>("Purchase/Total").Text);
    }
}
