namespace Quarvel.Corvane.Tests.Scenes;

public sealed class SceneStepTests : SceneTest
{
    readonly List<string> taken = [];
    Action answer = static () => { };

    [Fact]
    public void Steps_follow_each_other_and_a_broken_or_empty_one_holds_up_nobody()
    {
        ExpectError("no such service");
        Take(
            new SceneStep("first", () => taken.Add("first")),
            new SceneStep("not yet built"),
            new SceneStep("broken", static () => throw new InvalidOperationException("no such service")),
            new SceneStep("not wanted", () => taken.Add("not wanted")) { When = static () => false },
            SceneStep.Pause(1),
            new SceneStep("slow", done => answer = done),
            new SceneStep("last", () => taken.Add("last")));
        Step(seconds: 2);
        Assert.Equal(["first"], taken);
        answer();
        Step();
        Assert.Equal(["first", "last"], taken);
    }

    [Fact]
    public void A_service_that_is_silent_for_ten_seconds_is_left_behind_and_its_late_answer_changes_nothing()
    {
        TakeSlowStep();
        Step(seconds: 8);
        BootInterfaceManager.SetProgressionStatusText("... half of it");
        Step(seconds: 9.9);
        Assert.Empty(taken);
        Step(seconds: 0.5);
        Assert.Equal(["next"], taken);
        Assert.Contains(Said, static line => line.Contains("slow", StringComparison.Ordinal));
        answer();
        Step(seconds: 1);
        Assert.Equal(["next"], taken);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_asked_may_take_his_time_but_nobody_is_made_to_wait_for_ever(bool isAsked)
    {
        TakeSlowStep();
        if (isAsked)
            TextWindow.ShowWindow("First time here?", "Shall we show you round?");
        else
            ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        Step(seconds: 100);
        Assert.Equal(isAsked ? [] : ["next"], taken);
    }

    [Fact]
    public void The_start_says_its_last_word_before_the_menu_comes()
    {
        GameScenes.Start();
        StepUntil(static () => BootInterfaceManager.Instance?.Status == "... starting", 5, "the last word is read");
        StepUntil(static () => StartInterfaceManager.Instance is not null, 1, "the menu comes");
    }

    void TakeSlowStep() => Take(new SceneStep("slow", done => answer = done), new SceneStep("next", () => taken.Add("next")));

    static void Take(params SceneStep[] steps) =>
        new SceneObject("Interface").Add(new BootInterfaceManager()).Run(SceneStep.Take(steps));
}
