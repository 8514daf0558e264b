using System.Numerics;

namespace Brinewake.Engine.Tests;

public sealed class ControlTests : SceneTest
{
    readonly SceneObject canvas;
    readonly List<string> calls = [];

    public ControlTests()
    {
        canvas = new SceneObject("Canvas");
        canvas.Add(new Canvas());
    }

    SceneObject Box(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var box = new SceneObject(name, parent ?? canvas);
        box.Add(new Element()).Place(new(0.5f), new(0.5f), new(0.5f), new(x, y), new(width, height));
        return box;
    }

    [Fact]
    public void A_button_tells_down_up_and_click_and_is_silent_when_switched_off()
    {
        var button = Box("Fire", 0, 0, 200, 60).Add(new Button());
        button.Pressed += () => calls.Add("down");
        button.Released += () => calls.Add("up");
        button.Clicked += () => calls.Add("click");
        Tap("Fire");
        Assert.Equal(["down", "up", "click"], calls);
        calls.Clear();
        var at = PlaceOf(button.Owner);
        Drag(at, at + new Vector2(300, 0));
        Assert.Equal(["down", "up"], calls);
        calls.Clear();
        button.IsInteractable = false;
        TapAt(at);
        Assert.Empty(calls);
        Box("Cover", 0, 0, 300, 300).Add(new Picture { TakesTouches = true });
        var failure = Assert.ThrowsAny<Exception>(() => Tap("Fire"));
        Assert.Contains("Cover", failure.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void A_button_is_hovered_again_after_a_click()
    {
        var button = Box("Fire", 0, 0, 200, 60).Add(new Button());
        Host.Touches.Move(0, PlaceOf(button.Owner));
        Step();
        Assert.True(button.IsHovered);
        Tap("Fire");
        Assert.True(button.IsHovered);
        Host.Touches.Move(0, default);
        Step();
        Assert.False(button.IsHovered);
    }

    [Fact]
    public void Only_a_tap_tells_that_a_toggle_was_switched()
    {
        var group = new ToggleGroup();
        var one = Box("One", -200, 0, 60, 60).Add(new Toggle { Group = group });
        var other = Box("Other", 200, 0, 60, 60).Add(new Toggle { Group = group });
        one.Switched += on => calls.Add($"one {on}");
        other.Switched += on => calls.Add($"other {on}");
        one.Value = true;
        Assert.Empty(calls);
        Tap("Other");
        Assert.Equal(["other True"], calls);
        Assert.False(one.Value);
        Tap("Other");
        Assert.True(other.Value);
    }

    [Fact]
    public void A_list_scrolls_by_finger_and_wheel_and_glides_to_a_row()
    {
        var window = Box("Window", 0, 0, 200, 200);
        var content = Box("Content", 0, 0, 200, 1000, window).Element!;
        var view = window.Add(new ScrollView { Content = content });
        var rows = Enumerable.Range(0, 10).Select(i => Box($"Row{i}", 0, 450 - (i * 100), 200, 100, content.Owner)).ToArray();
        var button = rows[0].Add(new Button());
        button.Clicked += () => calls.Add("click");
        view.JumpToStart();
        Assert.Equal(1, view.NormalizedPosition.Y, 0.001f);
        var at = PlaceOf(rows[0]);
        Drag(at, at + new Vector2(0, 120));
        Assert.Empty(calls);
        Assert.InRange(view.NormalizedPosition.Y, 0.7f, 0.95f);
        Step(seconds: 2);
        view.GlideTo(rows[9].Element!);
        Step(seconds: 0.5);
        Assert.Equal(0, view.NormalizedPosition.Y, 0.001f);
        Host.Touches.Move(0, at);
        Host.Touches.Wheel(80);
        Step(seconds: 0.5);
        Assert.Equal(0.1f, view.NormalizedPosition.Y, 0.001f);
    }

    [Fact]
    public void A_flicked_list_goes_on_as_far_wherever_in_a_frame_the_finger_leaves_it()
    {
        var window = Box("Window", 0, 0, 200, 400);
        var view = window.Add(new ScrollView { Content = Box("Content", 0, 0, 200, 2400, window).Element });
        Assert.InRange(Flick(last: 20) - Flick(last: 1), 0, 20);

        float Flick(float last)
        {
            view.JumpToStart();
            var at = PlaceOf(window);
            Host.Touches.Down(0, at);
            for (var i = 1; i <= 8; i++)
            {
                Step();
                Host.Touches.Move(0, at + new Vector2(0, i * 20));
            }
            Step();
            Host.Touches.Up(0, at + new Vector2(0, 160 + last));
            Step(seconds: 3);
            return (1 - view.NormalizedPosition.Y) * 2000;
        }
    }

    [Fact]
    public void Pages_count_from_one_and_report_new_and_old()
    {
        var window = Box("Window", 0, 0, 400, 200);
        var content = Box("Pages", 0, 0, 400, 200, window).Element!;
        for (var i = 0; i < 3; i++)
            Box($"Page{i}", 0, 0, 400, 200, content.Owner);
        var pages = window.Add(new PagedView { Content = content });
        pages.PageChanged += (now, old) => calls.Add($"{old} to {now}");
        var at = PlaceOf(window);
        Drag(at, at - new Vector2(200, 0));
        Step(seconds: 0.5);
        Assert.Equal(["1 to 2"], calls);
        pages.Show(3, glide: false);
        Assert.Equal(["1 to 2", "2 to 3"], calls);
    }

    [Theory]
    [InlineData(12, 3, 2)]
    [InlineData(80, 2, 2)]
    [InlineData(80, 4, 4)]
    public void A_swipe_over_the_touchpad_turns_one_page_and_a_wheel_goes_on(float pixels, int framesBetween, int last)
    {
        var window = Box("Window", 0, 0, 400, 200);
        var pages = window.Add(new PagedView { Content = Box("Pages", 0, 0, 400, 200, window).Element });
        for (var i = 0; i < 4; i++)
            Box($"Page{i}", 0, 0, 400, 200, pages.Content!.Owner);
        Host.Touches.Move(0, PlaceOf(window));
        Step(seconds: 0.5);
        for (var i = 0; i < 20; i++)
        {
            Host.Touches.Wheel(-pixels);
            Step(framesBetween);
        }
        Step(seconds: 0.5);
        Assert.Equal(last, pages.Page);
    }

    [Fact]
    public void A_tapped_link_is_told_and_typed_text_never_acts_as_markup()
    {
        var label = Box("Text", 0, 0, 300, 40).Add(new Label { Text = "[window=Help]Open the help[/window]", Align = TextAlign.Center });
        label.LinkTapped += link => calls.Add($"{link.Kind}: {link.Value}");
        Tap("Text");
        Assert.Equal(["window: Help"], calls);
        const string typed = "<size=90>[url=x]tap[/url]";
        Assert.Equal(typed, Markup.Strip(Markup.Escape(typed)));
    }

    [Fact]
    public void A_finger_that_scrolls_a_page_leaves_its_sliders_alone()
    {
        var window = Box("Window", 0, 0, 300, 300);
        var content = Box("Content", 0, -150, 300, 600, window).Element!;
        var view = window.Add(new ScrollView { Content = content });
        var slider = Box("Slider", 0, 200, 200, 40, content.Owner).Add(new Slider());
        slider.Settled += value => calls.Add($"{value:0.0}");
        view.JumpToStart();
        var at = PlaceOf(slider.Owner);
        Drag(at, at + new Vector2(0, 60));
        Assert.Equal(0, slider.Value);
        Assert.InRange(view.NormalizedPosition.Y, 0, 0.95f);
        view.JumpToStart();
        Drag(at, at + new Vector2(24, 0));
        Assert.Equal(["0,6"], calls);
    }

    [Fact]
    public void A_list_shows_a_row_that_came_in_the_same_frame()
    {
        var window = Box("Window", 0, 0, 200, 200);
        var content = Box("Content", 0, 0, 200, 0, window);
        content.Element!.Pivot = new Vector2(0.5f, 1);
        content.Add(new Column());
        content.Add(new SizeFitter());
        var view = window.Add(new ScrollView { Content = content.Element });
        Step();
        var rows = Enumerable.Range(0, 10).Select(i => Box($"Row{i}", 0, 0, 200, 100, content)).ToArray();
        view.JumpTo(rows[5].Element!);
        Assert.Equal(PlaceOf(window), PlaceOf(rows[5]));
        Step(seconds: 1);
        Assert.Equal(PlaceOf(window), PlaceOf(rows[5]));
    }

    [Theory]
    [InlineData("nothing", "Lower")]
    [InlineData("off", "none")]
    [InlineData("mask", "none")]
    [InlineData("group", "none")]
    [InlineData("cover", "Cover")]
    [InlineData("higher canvas", "Above")]
    [InlineData("turned away", "none")]
    public void The_uppermost_element_that_takes_touches_is_touched(string change, string expected)
    {
        var holder = Box("Holder", 0, 0, 20, 20);
        var lower = Box("Lower", 100, 0, 200, 40, holder);
        lower.Add(new Picture { TakesTouches = true });
        Box("Glass", 100, 0, 200, 40, holder).Add(new Picture());
        switch (change)
        {
            case "off": lower.Active = false; break;
            case "mask": holder.Add(new Mask()); break;
            case "group": holder.Add(new ElementGroup { TakesTouches = false }); break;
            case "cover": Box("Cover", 100, 0, 90, 90).Add(new Picture { TakesTouches = true }); break;
            case "turned away": lower.Pose.Angles = new Vector3(0, 0, 90); break;
            case "higher canvas":
                var above = new SceneObject("Canvas above");
                above.Add(new Canvas { Order = 1 });
                Box("Above", 100, 0, 90, 90, above).Add(new Picture { TakesTouches = true });
                canvas.Get<Canvas>()!.Order = 0;
                break;
        }
        var at = canvas.Element!.ToScreen(new Vector2(140, 0));
        Assert.Equal(expected, Canvas.ElementAt(at)?.Owner.Name ?? "none");
    }
}
