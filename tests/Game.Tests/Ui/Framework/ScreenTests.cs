namespace Quarvel.Corvane.Tests.Ui.Framework;

/// <summary>Whole screens made of the kit, as the game's own are.</summary>
public sealed class ScreenTests : GameTest
{
    public ScreenTests() : base(culture: "en-US") { }

    [Fact]
    public void A_screen_follows_the_window_when_it_turns()
    {
        Show(new MenuPanel()).PopIn();
        Step(seconds: 0.4);
        var (left, right) = (Find("Panes/Pane"), Find("Panes/Side"));
        Assert.True(PlaceOf(left).X < PlaceOf(right).X);
        Assert.Equal(left.Element!.Width, right.Element!.Width, 1f);
        Host.Screen.Resize(540, 960);
        Step();
        Assert.Equal(PlaceOf(left).X, PlaceOf(right).X, 1f);
        Assert.True(PlaceOf(left).Y > PlaceOf(right).Y);
        var panes = Find("Panes");
        panes.Active = false;
        Host.Screen.Resize(1280, 720);
        Step();
        panes.Active = true;
        Assert.True(PlaceOf(left).X < PlaceOf(right).X);
    }

    sealed class MenuPanel : Panel
    {
        protected override void Build()
        {
            var screen = Kit.Screen(Owner, "Windows/Options", back: static () => { });
            var panes = Kit.Panes(screen).Sized(share: 1);
            var pane = Kit.Pane(panes);
            TfInterface = pane;
            foreach (var (term, icon) in ((string, Icon)[])[("EASY", Icon.Ship), ("NORMAL", Icon.Anchor), ("HARD", Icon.Target)])
                Kit.LargeButton(pane, term, icon: icon, note: $"DiffExplanation{term}");
            var side = Kit.Pane(panes, "Side").Sized(share: 1);
            var cards = Kit.Grid(side, 3, 110);
            foreach (var fleet in (string[])["Standard", "Classic", "Russian"])
            {
                var card = Kit.Card(cards, name: fleet);
                Kit.Sign(card, Icon.Ship, Look.Foam, 36);
                Kit.Subtitle(card, fleet, align: TextAlign.Center);
                Kit.Choose(card, fleet == "Classic");
            }
            var score = Kit.Card(side);
            Kit.Caption(score, text: "Score");
            Kit.BigFigure(score, "2,500");
            Kit.Space(side);
            Kit.PrimaryButton(side, text: "Continue");
        }
    }
}
