namespace Quarvel.Corvane.Tests.Ui.Shared;

public sealed class BalanceTests : GameTest
{
    public BalanceTests() : base(culture: "en-US") { }

    [Fact]
    public void A_gain_is_named_and_counted_and_a_purchase_ends_the_count()
    {
        GoldCurrency.Set(1200);
        var gold = CurrencyDisplay.Add(Interface, new GoldDisplay());
        Step();
        Assert.Equal("1,200", Read());
        GoldCurrency.Set(1350);
        Step(seconds: 0.5);
        Assert.Equal("+150", Read());
        Step(seconds: 0.8);
        Assert.InRange(int.Parse(Read()!, System.Globalization.NumberStyles.Number), 1201, 1349);
        GoldCurrency.Set(1100);
        Step(seconds: 3);
        Assert.Equal("1,100", Read());

        string? Read() => gold.Owner.GetInTree<Label>()?.Text;
    }

    [Fact]
    public void Only_the_screen_itself_tells_a_display_that_waits_for_it()
    {
        BattleRatedGameTicketCurrency.Set(3);
        var tickets = CurrencyDisplay.Add(Interface, new BattleRatedGameTicketDisplay { ManualInit = true });
        BattleRatedGameTicketCurrency.Set(5);
        Assert.False(tickets.Owner.Active);
        tickets.SetAmount(3, animate: false);
        tickets.SetAmount(5, animate: true);
        Assert.Equal("+2", tickets.Owner.GetInTree<Label>()!.Text);
        Step(seconds: 2.5);
        Assert.Equal("5", tickets.Owner.GetInTree<Label>()!.Text);
    }
}
