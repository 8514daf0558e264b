namespace Quarvel.Corvane.Tests.Foundation;

public sealed class DeferredCallTests : SceneTest
{
    readonly List<string> calls = [];

    sealed class Runner : Component;

    [Fact]
    public void Deferred_calls_come_at_their_time_and_not_for_the_dead()
    {
        var runner = new SceneObject().Add<Runner>();
        var dead = new SceneObject();
        runner.Run(EngineExtensions.CallMethodOnWaitForSeconds(runner, () => calls.Add("at once"), 0));
        runner.Run(EngineExtensions.CallMethodOnWaitForSeconds(runner, () => calls.Add("later"), 0.1f));
        runner.Run(EngineExtensions.CallMethodOnWaitForEndOfFrame(runner, () => calls.Add("end")));
        runner.Run(EngineExtensions.CallMethodOnWaitForPhysicsStep(runner, () => calls.Add("tick")));
        runner.Run(EngineExtensions.CallMethodOnWaitForSeconds(dead, () => calls.Add("dead"), 0));
        dead.Destroy();
        Assert.Empty(calls);
        Step();
        Assert.Equal(["tick", "at once", "end"], calls);
        Step(seconds: 0.1);
        Assert.Equal("later", calls[^1]);
        Assert.Equal(4, calls.Count);
    }

    [Fact]
    public void A_delayed_action_outlives_who_asked_but_not_the_scene()
    {
        DelayedActionRunner.StartDelayed(() => calls.Add("ran"), 0.1f);
        DelayedActionRunner.StartDelayed(null, 0.1f);
        Step(seconds: 0.1);
        Assert.Equal(["ran"], calls);
        Step(2);
        Assert.Empty(Host.Scenes.Current.Roots);

        DelayedActionRunner.StartDelayed(() => calls.Add("too late"), 0.1f);
        Host.Scenes.Register("Next", static () => { });
        Host.Scenes.Load("Next");
        Step(seconds: 0.2);
        Assert.Equal(["ran"], calls);
    }

    [Fact]
    public void Clean_up_runs_in_order_when_the_scene_goes()
    {
        var first = SceneAutoUnsubscriber.Instance;
        first.Register(() => calls.Add("first"));
        first.Register(null);
        first.Register(static () => throw new InvalidOperationException("broken"));
        first.Register(() => calls.Add("second"));
        ExpectError("A clean-up action failed");
        Host.Scenes.Register("Next", static () => { });
        Host.Scenes.Load("Next");
        Step();
        Assert.Equal(["first", "second"], calls);
        Assert.NotSame(first, SceneAutoUnsubscriber.Instance);
    }

    [Fact]
    public async Task Posts_of_all_threads_run_in_the_next_frame_in_their_order()
    {
        await Task.WhenAll(Enumerable.Range(0, 2).Select(thread => Task.Run(() =>
        {
            for (var i = 0; i < 50; i++)
                MainThreadDispatcher.RunOnMainThread(calls.Add, $"{thread}:{i:00}");
        })));
        ExpectError("A posted action failed");
        MainThreadDispatcher.RunOnMainThread(static () => throw new InvalidOperationException("broken"));
        MainThreadDispatcher.RunOnMainThread(null);
        MainThreadDispatcher.RunOnMainThread(() => MainThreadDispatcher.RunOnMainThread(() => calls.Add("posted by a posted one")));
        Assert.Empty(calls);
        Step();
        Assert.Equal(100, calls.Count);
        foreach (var thread in calls.GroupBy(static call => call[0]))
            Assert.Equal(thread.Order(StringComparer.Ordinal), thread);
        Step();
        Assert.Equal("posted by a posted one", calls[^1]);
    }
}
