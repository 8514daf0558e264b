/*
 * Keeps the unfinished routines in one list and moves them on when Resume is called for their
 * moment. Stopping only marks a routine; Resume removes the marked ones after its loop, so indices
 * hold while routines start or stop others.
 */
namespace Brinewake.Engine;

/// <summary>All routines that wait. They resume in the order in which they were started.</summary>
sealed class Routines
{
    readonly List<Routine> waiting = [];
    bool hasDone;

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (!owner.HasOwner || owner.IsDestroyed || !owner.Owner.ActiveInTree)
        {
            Host.Current.Log.Warning($"{owner.GetType().Name} is switched off: its routine was not started.");
            routine.Stop();
            return routine;
        }
        owner.HasRoutines = true;
        // The first step runs before Start returns. What ends in it is never listed, and a routine
        // started by it is listed ahead of this one.
        routine.Advance(Host.Current.Clock);
        if (!routine.IsDone)
            waiting.Add(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        if (!owner.HasRoutines)
            return;
        var count = waiting.Count; // a routine may start others while it cleans up
        for (var i = 0; i < count; i++)
        {
            if (!ReferenceEquals(waiting[i].Owner, owner))
                continue;
            waiting[i].Stop();
            hasDone = true;
        }
    }

    public void Resume(WaitKind moment)
    {
        var clock = Host.Current.Clock;
        // Routines started during this pass lie beyond the count and wait for a later one.
        var count = waiting.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = waiting[i];
            if (routine.IsReady(moment, clock))
                routine.Advance(clock);
            // Also notices routines that were ended by their own Stop.
            hasDone |= routine.IsDone;
        }
        if (!hasDone)
            return;
        waiting.RemoveAll(static routine => routine.IsDone);
        hasDone = false;
    }
}
