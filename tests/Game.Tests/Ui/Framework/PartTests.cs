using System.Numerics;

namespace Quarvel.Corvane.Tests.Ui.Framework;

public sealed class PartTests : GameTest
{
    SceneObject OpenTabs()
    {
        var screen = Kit.Box(Interface, "Screen");
        var tabs = Kit.Tabs(screen);
        tabs.Add("System/Offline", static pane => Kit.Text(pane, text: "Nobody"));
        tabs.Add("Windows/Options", static pane => Kit.TextField(pane, "Ida"));
        Step();
        return screen;
    }

    [Fact]
    public void A_tab_opens_its_pane_and_the_screen_comes_back_with_it()
    {
        var screen = OpenTabs();
        Assert.Equal("Offline", Assert.Single(Find("Panes").Children).Name);
        Tap("Headings/Options");
        Find<TextField>("Panes/Options/TextField").Text = "Juno";
        var state = new ScreenState(screen);
        screen.Destroy();
        state.Restore(OpenTabs());
        Assert.Equal("Juno", Find<TextField>("Panes/Options/TextField").Text);
        Assert.Equal((false, true), (Find("Panes").Children[0].Active, Find("Headings/Options").Get<NormalToggleButton>()!.IsOn));
    }

    [Fact]
    public void What_is_only_seen_explains_itself_unless_something_covers_it()
    {
        var medal = Kit.Sign(Kit.Box(Interface, "Shelf", 200, 100), Icon.Medal);
        medal.Explained(static bubble => Kit.Sign(Kit.Row(bubble, "Prizes"), Icon.Trophy));
        RestOn(medal);
        Assert.NotNull(Find("Bubble/Prizes/Icon"));
        Kit.Backdrop(Interface);
        Host.Touches.Move(0, Vector2.Zero);
        Step();
        RestOn(medal);
        Assert.Null(Interface.Parent!.Find("Bubble"));
    }

    [Fact]
    public void An_explanation_goes_when_its_part_slides_away_below_the_pointer()
    {
        var shelf = Kit.Box(Interface, "Shelf", 200, 100);
        RestOn(Kit.Sign(shelf, Icon.Medal).Explained("Medals"));
        Assert.NotNull(Interface.Parent!.Find("Bubble"));
        shelf.Element!.Position += new Vector2(0, 200);
        Step();
        Assert.Null(Interface.Parent!.Find("Bubble"));
    }

    void RestOn(Component part)
    {
        Host.Touches.Move(0, PlaceOf(part.Owner));
        Step(seconds: 0.7);
    }
}
