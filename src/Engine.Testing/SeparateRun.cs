namespace Brinewake.Engine.Testing;

/// <summary>
/// One of several runs in this process, as if it had a process of its own: the program's static state is that run's while something
/// happens in it.
/// </summary>
public sealed class SeparateRun
{
    static SeparateRun? entered;

    /// <summary>The state of the run that is none of these, while one of these is entered.</summary>
    static StaticState? outside;
    StaticState statics;
    HeadlessHost? host;

    internal SeparateRun(StaticState untouched, Func<HeadlessHost> start)
    {
        statics = untouched;
        Do(() => Host = start());
    }

    public HeadlessHost Host
    {
        get => host!;
        internal set => Engine.Host.Serve(host = value);
    }

    /// <summary>While its computer sleeps the others go on without it.</summary>
    public bool IsAsleep { get; set; }

    public void Do(Action action) => Do(this, action);

    /// <summary>Does something in the run that is none of these.</summary>
    internal static void DoOutside(Action action) => Do(null, action);

    static void Do(SeparateRun? run, Action action)
    {
        var before = entered;
        Enter(run);
        try
        {
            action();
        }
        finally
        {
            Enter(before);
        }
    }

    static void Enter(SeparateRun? run)
    {
        if (run == entered)
            return;
        var left = StaticState.Take();
        if (entered is null)
            outside = left;
        else
            entered.statics = left;
        (run is null ? outside! : run.statics).PutBack();
        entered = run;
        Engine.Host.Serve(run?.host);
    }
}
