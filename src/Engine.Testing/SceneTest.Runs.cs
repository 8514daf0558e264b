namespace Brinewake.Engine.Testing;

/// <summary>
/// Several runs in one test, such as two players, each with his own machine. They go on one clock: a frame of one is a frame of all.
/// </summary>
public abstract partial class SceneTest
{
    readonly List<SeparateRun> separateRuns = [];
    HeadlessHost ownHost;
    SeparateRun? entered;
    bool isKeepingPace;

    /// <summary>The run on which the test has its hands: its own, or the one that it is in.</summary>
    protected HeadlessHost Host
    {
        get => entered?.Host ?? ownHost;
        private set
        {
            if (entered is null)
                ownHost = value;
            else
                entered.Host = value;
        }
    }

    /// <summary>Begins another run, with data of its own in a folder of this name.</summary>
    protected SeparateRun StartRun(string name)
    {
        var (screen, now) = (Host.Screen, Host.Clock.Now);
        var run = new SeparateRun(statics, () => NewHost(screen.Width, screen.Height, Path.Combine(folder.FullName, name), now));
        separateRuns.Add(run);
        return run;
    }

    /// <summary>Does something in another run: all that this test can do is done there meanwhile.</summary>
    protected void In(SeparateRun run, Action action)
    {
        var before = entered;
        entered = run;
        try
        {
            run.Do(action);
        }
        finally
        {
            entered = before;
        }
    }

    void KeepPace()
    {
        if (isKeepingPace)
            return;
        if (Studio.IsWatched)
            Studio.Watch(Host);
        isKeepingPace = true;
        foreach (var run in separateRuns.Where(run => run != entered && !run.IsAsleep))
            run.Do(() => run.Host.Step());
        if (entered is not null)
            SeparateRun.DoOutside(() => ownHost.Step());
        isKeepingPace = false;
    }
}
