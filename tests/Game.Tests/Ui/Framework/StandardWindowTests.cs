namespace Quarvel.Corvane.Tests.Ui.Framework;

/// <summary>Errors, waits, progress and questions for a text.</summary>
public sealed class StandardWindowTests : GameTest
{
    readonly List<string> calls = [];

    public StandardWindowTests() : base(culture: "en-US")
    {
        Kit.Backdrop(Interface);
        Step();
    }

    Action Tell(string call) => () => calls.Add(call);

    static string Shown => WindowManager.CurrentWindow?.GetType().Name ?? "";

    void Dismiss()
    {
        Step(seconds: 0.3);
        Press(Key.Escape);
        Step(seconds: 0.6);
    }

    [Fact]
    public void A_wait_covered_by_an_error_is_gone_once_it_is_closed()
    {
        ProgressIndicatorWindow.ShowWindowPleaseWait(Tell("closed"), null);
        ErrorWindow.ShowWindow("No answer");
        ProgressIndicatorWindow.Close(instantly: false);
        Dismiss();
        Assert.Equal("", Shown);
        Assert.Empty(calls);
    }

    [Theory]
    [InlineData("ok", new[] { "OK" }, "OK")]
    [InlineData("one bright", new[] { "No", "Yes" }, "Yes")]
    [InlineData("nothing to lose", new[] { "No", "Delete" }, "")]
    public void Enter_presses_what_the_window_is_there_for_and_nothing_final(string question, string[] answers, string pressed)
    {
        TextWindow.ShowWindow(
            question, "", [.. answers.Select(title => new TextButtonData(title, Tell(title), isClose: title == "No") { IsFinal = title == "Delete" })]);
        Step(seconds: 0.6);
        Press(Key.Enter);
        Step(seconds: 0.6);
        Assert.Equal(pressed, string.Concat(calls));
        Assert.Equal(pressed.Length == 0, WindowManager.WindowIsVisible);
    }

    [Fact]
    public void Even_the_widest_window_fits_on_an_old_monitor()
    {
        Host.Screen.Resize(1024, 768);
        InstructionsWindow.ShowWindow(InstructionsPageType.Start);
        Step(seconds: 0.8);
        var window = Find("InstructionsWindow").Element!;
        Assert.InRange(Find("InstructionsWindow/Content").Element!.Width, window.Width / 2, window.Width - (2 * Look.Margin));
    }

    [Fact]
    public void Two_answers_at_once_end_two_waits()
    {
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        ProgressIndicatorWindow.ShowWindowConnect(null, null);
        ProgressIndicatorWindow.Close(instantly: false);
        ProgressIndicatorWindow.Close(instantly: false);
        Step(seconds: 0.6);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void The_time_limit_of_a_covered_wait_runs_on()
    {
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        ProgressIndicatorWindow.SetCountDownTimer(9, Tell("wrong"), silent: false);
        ProgressIndicatorWindow.SetCountDownTimer(2, Tell("too late"), silent: false);
        Assert.Equal("2\u00a0s", Find<Label>("ProgressIndicatorWindow/Content/Timer").Text);
        ErrorWindow.ShowWindow("Something else");
        Step(seconds: 1.88);
        Assert.Empty(calls);
        Step(seconds: 0.2);
        Assert.Equal(["too late"], calls);
        Dismiss();
        Assert.Equal("ProgressIndicatorWindow", Shown);
        ProgressIndicatorWindow.Close(instantly: true);
        Step(seconds: 10);
        Assert.Equal(["too late"], calls);
    }

    [Fact]
    public void A_wait_ends_with_its_scene()
    {
        Host.Scenes.Register("Next", static () => { });
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        ProgressIndicatorWindow.SetCountDownTimer(1, Tell("too late"), silent: true);
        Host.Scenes.Load("Next");
        Step(seconds: 2);
        Assert.Empty(calls);
        Assert.False(WindowManager.WindowIsVisible);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Cancelling_a_wait_is_not_closing_it(bool cancels)
    {
        ProgressIndicatorWindow.ShowWindowConnect(Tell("closed"), Tell("cancelled"));
        Step(seconds: 0.1);
        if (cancels)
            Tap("ProgressIndicatorWindow/Content/Buttons/Button1");
        else
            Press(Key.Escape);
        Assert.Empty(calls);
        Step(seconds: 0.3);
        Assert.Equal([cancels ? "cancelled" : "closed"], calls);
    }

    [Fact]
    public void A_wait_that_offers_only_to_cancel_it_goes_on_behind_nobodys_back()
    {
        ProgressIndicatorWindow.ShowWindowConnect(null, Tell("cancelled"));
        Step(seconds: 1);
        TapAt(new(30, 30));
        Step(seconds: 0.6);
        Assert.Equal(("ProgressIndicatorWindow", 0), (Shown, calls.Count));
        Dismiss();
        Assert.Equal("", Shown);
        Assert.Equal(["cancelled"], calls);
    }

    [Fact]
    public void What_was_typed_survives_an_interruption_and_reaches_its_own_caller()
    {
        TextInputWindow.ShowWindow("Your name", "", "Ida", text => calls.Add($"first {text}"), 8, WindowPriority.None);
        TextInputWindow.ShowWindow("Fleet", "", "North", text => calls.Add($"second {text}"), 0, WindowPriority.None);
        Step(seconds: 0.3);
        Type("Valentina");
        ErrorWindow.ShowWindow("Too short");
        Dismiss();
        Tap("TextInputWindow/Content/Buttons/Button1");
        Step(seconds: 0.6);
        Assert.Equal(["first Valentin"], calls);
        Press(Key.Enter);
        Step(seconds: 0.3);
        Assert.Equal(["first Valentin", "second North"], calls);
    }

    [Fact]
    public void An_error_without_a_description_still_says_something()
    {
        Assert.Equal("No route", ErrorWindow.GetRawErrorMessage(new() { ["desc"] = ["No route"] }));
        foreach (var silent in (Dictionary<string, List<string>>?[])[null, [], new() { ["desc"] = [] }, new() { ["desc"] = [""] }])
            Assert.Equal("Something went wrong, and nobody said what.", ErrorWindow.GetRawErrorMessage(silent));
    }

    [Fact]
    public void A_reconnect_that_fails_asks_again_until_the_player_gives_up()
    {
        ErrorWindow.ShowReconnectWindow(Tell("connected"), Tell("given up"));
        for (var i = 0; i < 2; i++)
        {
            Step(seconds: 0.1);
            Tap("TextWindow/Content/Buttons/Button1");
            Step(seconds: 0.3);
            Assert.Equal("TextWindow", Shown);
        }
        Dismiss();
        Assert.Equal(["given up"], calls);
        Assert.Equal("", Shown);
    }

    [Fact]
    public void Progress_is_told_in_megabytes_and_goes_on_behind_an_error()
    {
        ProgressBarWindow.SetProgressBar(0.5f);
        ProgressBarWindow.ShowWindow("Charts", null);
        ProgressBarWindow.SetDownloaded(1_500_000, -1);
        var amount = Find<Label>("ProgressBarWindow/Content/Row/Downloaded");
        Assert.Equal("downloaded 1.50 MB", amount.Text);
        ErrorWindow.ShowWindow("Something else");
        ProgressBarWindow.SetDownloaded(1_500_000, 3_000_000);
        Dismiss();
        Assert.Equal("downloaded 1.50 MB / 3.00 MB", amount.Text);
        ProgressBarWindow.Close(instantly: true);
        Assert.Equal("", Shown);
    }
}
