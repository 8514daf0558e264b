using System.Numerics;

namespace Quarvel.Corvane.Tests.Ui.Framework;

/// <summary>Whole screens made of the kit, as the game's own are.</summary>
public sealed class ScreenTests : GameTest
{
    public ScreenTests() : base(culture: "en-US") { }

    [Theory]
    [InlineData("boot", 540, 960)]
    [InlineData("boot", 1280, 720)]
    [InlineData("menu", 540, 960)]
    [InlineData("menu", 1280, 720)]
    [InlineData("menu", 1920, 1080)]
    [InlineData("carousel", 540, 960)]
    [InlineData("carousel", 1280, 720)]
    public void A_screen_fits_every_window(string screen, int width, int height)
    {
        Host.Screen.Resize(width, height);
        switch (screen)
        {
            case "boot":
                Host.Scenes.Register("Boot", static () => new SceneObject("Interface").Add(new BootInterfaceManager()));
                Host.Scenes.Load("Boot");
                Step();
                BootInterfaceManager.Instance!.ProgressIndicator.Active = true;
                BootInterfaceManager.SetProgressionStatusText("... check Assets");
                BootInterfaceManager.SetProgressionStatusText("... start up audio");
                break;
            case "menu":
                Show(new MenuPanel()).PopIn();
                break;
            default:
                Show(new Carousel());
                break;
        }
        Step(seconds: 0.6);
        MatchesPicture($"{screen}-{width}");
    }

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

    sealed class Carousel : Component
    {
        protected override void Created()
        {
            Kit.Backdrop(Owner);
            var view = Kit.Pages(Owner, pageWidth: 470);
            view.Owner.Element!.Fill(bottom: 90, top: 110);
            foreach (var mode in (string[])["Streak", "Salvo", "Chain"])
            {
                var page = Kit.Card(view.Content!.Owner, 440, height: 380, name: mode);
                Kit.Glow(page, Look.Foam.WithAlpha(0.25f), 420, 300);
                Kit.Space(page);
                Kit.Headline(page, mode, align: TextAlign.Center);
                Kit.Text(page, $"Windows/desc_rule{mode}", align: TextAlign.Center);
                Kit.PrimaryButton(page, text: "Play");
            }
            view.Show(2, glide: false);
            var dots = Kit.Dots(Owner, view);
            dots.Owner.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, 20), new(300, 54));
            Kit.Display(Kit.Box(Owner, "Title"), text: "Victory").Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -24), new(0, 80));
            Kit.Bubble(Owner.Parent!, "Hits in a row give the turn back to you. The first miss ends it.", new Vector2(0, 120));
        }
    }
}
