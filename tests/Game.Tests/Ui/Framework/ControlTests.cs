/*
 * Tries the single controls of the interface without any screen around them: figures, buttons,
 * toggles, switches, countdowns and bars. Each test builds its control on the bare interface,
 * touches it or lets time pass, and reads its looks. Callbacks write into the shared list of
 * calls, so that their number and order can be checked along with what they were told.
 */
namespace Quarvel.Corvane.Tests.Ui.Framework;

public sealed class ControlTests : GameTest
{
    /// <summary>
    /// The test framework makes a new instance for each test case, so the list starts empty each
    /// time.
    /// </summary>
    readonly List<string> calls = [];

    /// <summary>
    /// Texts are compared letter by letter, so the culture must not depend on the machine.
    /// </summary>
    public ControlTests() : base(culture: "en-US") { }

    [Fact]
    public void A_number_that_grows_while_it_still_runs_ends_at_the_last_value()
    {
        var label = Kit.BigFigure(Interface);
        Kit.CountTo(label, 0, 549, 1);
        // Starts while the first count still runs. After 1.1 seconds both would be over, and a
        // first count that was not stopped would have left 549 behind.
        Kit.CountTo(label, 549, 599, 0.3f);
        Step(seconds: 1.1);
        Assert.Equal("599", label.Text);
    }

    [Fact]
    public void A_button_gives_way_to_the_finger_and_comes_back()
    {
        var button = Kit.PrimaryButton(Interface, "EASY", () => calls.Add("click"));
        var background = button.ImageBackground!.Pose;
        Step();
        var at = PlaceOf(button.Owner);
        // The finger is held down so that the pressed size can be seen; the click comes after it
        // is lifted at the same place.
        Host.Touches.Down(0, at);
        Step(seconds: 0.2);
        Assert.Equal(0.98f, background.Scale.X, 0.001f);
        Host.Touches.Up(0, at);
        Step(seconds: 0.2);
        Assert.Equal(1, background.Scale.X, 0.001f);
        Assert.Equal(["click"], calls);
        // Disabled, the button fades to 0.2 and the tap adds no call; the later tap makes the
        // second one.
        button.SetEnabled(false);
        TapAt(at);
        Assert.Single(calls);
        Assert.Equal(0.2f, button.ImageBackground.Tint.A);
        button.SetEnabled(true);
        Assert.Equal(1, button.ImageBackground.Tint.A);
        Tap(button.Owner);
        Assert.Equal(2, calls.Count);
    }

    /// <summary>
    /// The listener runs before the state changes, so a toggle that goes on is heard as "False".
    /// One of a group that is on stays on when tapped, and without automatic switching the state is
    /// left to the listener.
    /// </summary>
    [Theory]
    [InlineData(false, true, "False", true)]
    [InlineData(true, true, "True", true)]
    [InlineData(false, false, "False", false)]
    public void A_toggle_tells_its_old_state_and_one_of_a_group_stays_on(bool isOnBefore, bool switches, string heard, bool isOnAfter)
    {
        var holder = Kit.Box(Interface, "Toggle", 100, 60);
        holder.Add(new Picture { TakesTouches = true });
        var toggle = holder.Add(new NormalToggleButton { IsMemberOfToggleGroup = true, AutoSwitchState = switches, IsOn = isOnBefore });
        toggle.Clicked += () => calls.Add(toggle.IsOn.ToString());
        Tap("Toggle");
        Assert.Equal([heard], calls);
        Assert.Equal(isOnAfter, toggle.IsOn);
    }

    [Fact]
    public void A_switch_shows_its_state_and_a_locked_one_keeps_it()
    {
        var slider = Kit.Switch(Interface, switched: on => calls.Add(on.ToString()));
        var knob = slider.ImageSlider.Owner.Element!;
        // The anchors tell where the knob lies: a tap moves it from the right half to the left,
        // locking stretches it over the whole width, and unlocking brings it back to the half
        // where it was.
        Assert.Equal((0.5f, 1f), (knob.AnchorMin.X, knob.AnchorMax.X));
        Tap("Switch");
        Assert.Equal((0f, 0.5f), (knob.AnchorMin.X, knob.AnchorMax.X));
        slider.SetInteractable(false);
        Assert.Equal((0f, 1f), (knob.AnchorMin.X, knob.AnchorMax.X));
        TapAt(PlaceOf(slider.Owner));
        Assert.Equal(["True"], calls);
        slider.SetInteractable(true);
        Assert.Equal((0f, 0.5f), (knob.AnchorMin.X, knob.AnchorMax.X));
    }

    [Fact]
    public void A_countdown_warns_calls_back_and_forgets_what_the_last_one_had()
    {
        var timer = MakeTimer(out var text);
        // The warning is due when 5 of the 20 seconds are left, hence after 15.
        timer.SetCountdown(20, () => calls.Add("end"), 5, () => calls.Add("five left"));
        Assert.Equal("20\u00a0s", text.Text);
        Step(seconds: 15);
        Assert.Equal(["five left"], calls);
        Step(seconds: 2.8);
        Assert.NotEqual(Rgba.White, text.Tint);
        // Replaces the running countdown 2.2 seconds before its end: the colour goes back to
        // white, and neither "end" nor another warning may come from the old one.
        timer.SetCountdown(6, () => calls.Add("second end"));
        Assert.Equal(Rgba.White, text.Tint);
        Step(seconds: 6.1);
        Assert.Equal(["five left", "second end"], calls);
        Assert.False(timer.IsOn);
    }

    [Fact]
    public void A_pause_lengthens_a_countdown_by_its_own_length()
    {
        var timer = MakeTimer(out _);
        timer.SetCountdown(10, () => calls.Add("end"));
        // Resuming what was never paused must do nothing.
        timer.Resume();
        Step(seconds: 2);
        timer.Pause();
        Step(seconds: 4);
        timer.Resume();
        // The second call must not add the pause again. 2 and 7.9 seconds make 9.9 of running
        // time, so nothing is called yet; 0.2 more pass the 10.
        timer.Resume();
        Step(seconds: 7.9);
        Assert.Empty(calls);
        Step(seconds: 0.2);
        Assert.Equal(["end"], calls);
        timer.SetCountdown(10, () => calls.Add("never"));
        // A stopped countdown does not call back, even 11 seconds later.
        timer.StopCountdownTimer();
        Step(seconds: 11);
        Assert.Single(calls);
    }

    CountdownTimer MakeTimer(out Label text)
    {
        text = Kit.Figure(Interface);
        return Interface.Add(new CountdownTimer { TextCountdown = text });
    }

    [Fact]
    public void A_bar_shows_its_ends_only_where_there_is_something()
    {
        var bar = Kit.Bar(Interface);
        bar.SetBars(0, 0.4f);
        Assert.False(bar.ImageEndUpperFill.Owner.Active);
        bar.DoAnimateUpperFill(0.2f, 3, 1);
        Step(seconds: 0.5);
        // Half a second in, the fill must still be on its way; after 1.1 seconds it is exactly
        // full, its end is shown, and the bottom fill has kept its 0.4.
        Assert.InRange(bar.UpperFill.Amount, 0.3f, 0.99f);
        Step(seconds: 0.6);
        Assert.Equal(1, bar.UpperFill.Amount);
        Assert.Equal(0.4f, bar.BottomFill.Amount);
        Assert.True(bar.ImageEndUpperFill.Owner.Active);
    }
}
