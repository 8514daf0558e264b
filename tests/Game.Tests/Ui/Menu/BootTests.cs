namespace Quarvel.Corvane.Tests.Ui.Menu;

public sealed class BootTests : SceneTest
{
    Action answer = static () => { };

    [Fact]
    public void A_service_that_does_not_answer_is_left_behind_after_ten_seconds()
    {
        Start(new BootStep("... stuck", done => answer = done));
        Step(seconds: 9.9);
        Assert.False(IsMenuOpen);
        Step(seconds: 0.5);
        Assert.True(IsMenuOpen);
        Assert.Contains(Said, static line => line.Contains("... stuck", StringComparison.Ordinal));

        var menu = StartInterfaceManager.Instance;
        answer();
        Step(seconds: 2);
        Assert.Same(menu, StartInterfaceManager.Instance);
    }

    [Fact]
    public void Progress_gives_it_another_ten_seconds()
    {
        Start(new BootStep("... download", done => answer = done));
        Step(seconds: 8);
        BootInterfaceManager.SetProgressionStatusText("... half of it");
        Step(seconds: 9);
        Assert.False(IsMenuOpen);
        Step(seconds: 1.5);
        Assert.True(IsMenuOpen);
    }

    [Fact]
    public void The_player_may_take_his_time_to_answer()
    {
        Start(new BootStep("... question", done => answer = done, AsksPlayer: true));
        Step(seconds: 100);
        Assert.False(IsMenuOpen);
        answer();
        Step(seconds: 0.5);
        Assert.True(IsMenuOpen);
    }

    [Fact]
    public void A_service_that_fails_does_not_keep_the_others_from_starting()
    {
        ExpectError("no such service");
        var isNextStarted = false;
        Start(new BootStep("... broken", static _ => throw new InvalidOperationException("no such service")), new BootStep("... next", done =>
        {
            isNextStarted = true;
            done();
        }));
        Step(seconds: 1);
        Assert.Equal((true, true), (isNextStarted, IsMenuOpen));
    }

    static bool IsMenuOpen => StartInterfaceManager.Instance is not null;

    void Start(params BootStep[] steps)
    {
        GameScenes.Start();
        Host.Scenes.Register(BootSceneManager.BootScene, () =>
        {
            new SceneObject("Interface").Add(new BootInterfaceManager());
            new SceneObject("Boot").Add(new BootSceneManager { Steps = steps });
        });
    }
}
