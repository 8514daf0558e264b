namespace Brinewake.Engine.Tests;

public sealed class HostTests : SceneTest
{
    [Fact]
    public void A_scene_that_fails_half_way_is_logged_and_the_run_goes_on()
    {
        Host.Scenes.Register("Broken", static () =>
        {
            new SceneObject("First half");
            throw new InvalidOperationException("on purpose");
        });
        Host.Scenes.Register("Sound", static () => new SceneObject("Whole"));
        ExpectError("The scene \"Broken\" could not be built");
        var load = Host.Scenes.Load("Broken");
        Step();
        Assert.True(load.IsDone);
        Host.Scenes.Load("Sound");
        Step();
        Assert.Equal(["Whole"], Host.Scenes.Current.Roots.Select(static root => root.Name));
    }

    [Fact]
    public void Whoever_fails_at_the_farewell_costs_nobody_his_data()
    {
        var told = 0;
        Host.Quitting += static () => throw new InvalidOperationException("on purpose");
        Host.Quitting += () => Host.Preferences.Set("told", ++told);
        ExpectError("on purpose");
        Host.Quit();
        Host.Quit();
        RestartProcess();
        Assert.Equal(1, Host.Preferences.Get("told", 0));
    }

    [Fact]
    public void Workers_hand_their_results_to_the_frame()
    {
        var thread = 0;
        var worker = new Thread(() => Host.Post(() => thread = Environment.CurrentManagedThreadId));
        worker.Start();
        worker.Join();
        Assert.Equal(0, thread);
        Step();
        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }
}
