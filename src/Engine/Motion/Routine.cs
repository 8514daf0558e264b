/*
 * Runs an enumerator step by step. Advance takes one step and notes the wait it yields; IsReady
 * then tells whether that wait is over, and must be asked before the next Advance. The end, a
 * failure or Stop sets IsDone, after which the steps are disposed.
 */
namespace Brinewake.Engine;

/// <summary>Steps of a component spread over time.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    Wait wait;
    TimeSpan due;
    long since;
    /// <summary>
    /// True while a step runs. A Stop from within the step then only sets IsDone and leaves the
    /// disposal to Advance, so that the enumerator is not disposed in the middle of MoveNext.
    /// </summary>
    bool running;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    public bool IsDone { get; private set; }
    internal Component Owner { get; }

    /// <summary>Ends the routine where it stands.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        if (!running)
            CleanUp();
    }

    internal bool IsReady(WaitKind moment, FrameClock clock)
    {
        if (IsDone || running || wait.Kind != moment)
            return false;
        // A step taken in frame 10 is followed by the next in frame 11 at the earliest, even after
        // a wait of 0 seconds.
        if (moment == WaitKind.Frame && clock.Frame <= since)
            return false;
        if (wait.Condition is { } condition)
            return Holds(condition);
        return (wait.IsReal ? clock.RealTime : clock.Time) >= due;
    }

    bool Holds(Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception exception)
        {
            Host.Current.Log.Error($"A routine's condition of {Owner.GetType().Name} on {Owner.Owner.Path} failed", exception);
            // A condition that throws ends its routine; otherwise it would be asked, and fail,
            // again and again.
            Stop();
            return false;
        }
    }

    internal void Advance(FrameClock clock)
    {
        running = true;
        try
        {
            if (!steps.MoveNext())
                IsDone = true;
            else
            {
                wait = steps.Current;
                since = clock.Frame;
                due = (wait.IsReal ? clock.RealTime : clock.Time) + wait.Time;
            }
        }
        catch (Exception exception)
        {
            IsDone = true;
            Host.Current.Log.Error($"A routine of {Owner.GetType().Name} on {Owner.Owner.Path} failed", exception);
        }
        finally
        {
            running = false;
            if (IsDone)
                CleanUp();
        }
    }

    void CleanUp() => Guarded.Run($"A routine of {Owner.GetType().Name} could not clean up", steps.Dispose);
}
