using Quarvel.Corvane.Interface;

namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class ProfilePanelTests : MenuTest
{
    [Fact]
    public void A_champion_wears_one_laurel_or_none()
    {
        Profile.Instance.Statistics.Championship.FromDictionary(new() { ["cqmwT1"] = 1L, ["cspcT1"] = 1L });
        OpenMenu();
        TapAndRest("Tabs/Profile");
        TapAndRest("Headings/Wings");
        Tap("LaurelChampion/Tray");
        Tap("LaurelWeeklyWinner/Tray");
        Assert.Equal(LaurelType.WeeklyWinner, Profile.Instance.ActiveLaurel);
        Tap("LaurelWeeklyWinner/Tray");
        Assert.Equal(LaurelType.None, Profile.Instance.ActiveLaurel);
    }

    [Fact]
    public void Several_things_are_tried_on_together_and_one_is_put_back()
    {
        FreeBlueprintCurrency.Set(700);
        OpenMenu();
        TapAndRest("Tabs/Profile");
        Tap("Frame2/Tray");
        TapAndRest("Plates");
        Tap("Nameplate2/Tray");
        var (frame, plate) = (new Frame(2), new NamePlate(2));
        Assert.Equal(QVHelper.GetScoreFormat(frame.Cost + plate.Cost), Find<Label>("Cart/Purchase/Total").Text);
        Assert.False(Find<NormalButton>("Cart/Purchase/Buy").Owner.Active);
        Step();
        Tap("Wishes/WishFrame");
        Assert.Equal(QVHelper.GetScoreFormat(plate.Cost), Find<Label>("Cart/Purchase/Total").Text);
        Assert.True(Find<NormalButton>("Cart/Purchase/Buy").Owner.Active);
    }

    [Fact]
    public void Ways_lead_to_the_account_and_to_the_event_shop()
    {
        OpenMenu();
        TapAndRest("Tabs/Profile");
        TapAndRest("Account");
        Assert.IsType<AccountsPage>(Panel.CurrentPanel!.CurrentPage);
        Press(Key.Escape);
        Rest();
        TapAndRest("EventShopForward");
        TapAndRest("PlateFXPlate1/Tray");
        Assert.Contains("missing", Find<Label>("Cart/Purchase/Missing").Text, StringComparison.Ordinal);
    }
}
