namespace Brinewake.Engine.Tests;

public sealed class RoutineTests : SceneTest
{
    readonly List<string> steps = [];

    sealed class Worker : Component;

    Worker NewWorker() => new SceneObject("Worker").Add(new Worker());

    [Fact]
    public void The_first_step_runs_inside_the_call_and_seconds_are_exact()
    {
        NewWorker().Run(Steps());
        Assert.Equal(["begun"], steps);
        Step(seconds: 0.98);
        Assert.Equal(["begun"], steps);
        Step(seconds: 0.02);
        Assert.Equal(["begun", "a second later"], steps);
        Step();
        Assert.Equal(["begun", "a second later", "zero waits a frame"], steps);

        IEnumerator<Wait> Steps()
        {
            steps.Add("begun");
            yield return Wait.Seconds(1);
            steps.Add("a second later");
            yield return Wait.Seconds(0);
            steps.Add("zero waits a frame");
        }
    }

    [Fact]
    public void Each_wait_has_its_moment_in_the_frame()
    {
        var worker = NewWorker();
        worker.Run(Say(Wait.EndOfFrame, "end of frame"));
        worker.Run(Say(Wait.Frame, "frame"));
        worker.Run(Say(Wait.Tick, "tick"));
        Host.Clock.Scale = 0;
        worker.Run(Say(Wait.RealSeconds(0.04), "real time"));
        worker.Run(Say(Wait.Seconds(0.04), "game time"));
        Host.Clock.Scale = 1;
        Step();
        Assert.Equal(["tick", "frame", "end of frame"], steps);
        Host.Clock.Scale = 0;
        Step();
        Assert.Equal("real time", steps[^1]);
        Step(seconds: 1);
        Assert.DoesNotContain("game time", steps);

        IEnumerator<Wait> Say(Wait wait, string what)
        {
            yield return wait;
            steps.Add(what);
        }
    }

    [Fact]
    public void Routines_stop_with_their_component_and_when_its_object_is_switched_off()
    {
        var destroyed = NewWorker();
        var switchedOff = NewWorker();
        destroyed.After(0.1, () => steps.Add("ghost"));
        switchedOff.After(0.1, () => steps.Add("sleeper"));
        destroyed.Owner.Destroy();
        switchedOff.Owner.Active = false;
        switchedOff.Owner.Active = true;
        Step(seconds: 0.5);
        Assert.Empty(steps);
    }

    [Fact]
    public void A_component_that_is_switched_off_itself_keeps_its_routines_until_its_object_is()
    {
        var worker = NewWorker();
        worker.On = false;
        worker.After(0.1, () => steps.Add("still here"));
        Step(seconds: 0.1);
        worker.After(0.1, () => steps.Add("sleeper"));
        worker.Owner.Active = false;
        Step(seconds: 0.5);
        Assert.Equal(["still here"], steps);
    }

    [Fact]
    public void Cleaning_up_after_a_stopped_routine_may_start_another_one()
    {
        var worker = NewWorker();
        var other = NewWorker();
        worker.Run(Steps());
        worker.After(1, () => steps.Add("ghost"));
        worker.StopRoutines();
        Step(seconds: 2);
        Assert.Equal(["cleaned up"], steps);

        IEnumerator<Wait> Steps()
        {
            try
            {
                yield return Wait.Seconds(1);
            }
            finally
            {
                other.After(0, () => steps.Add("cleaned up"));
            }
        }
    }
}
