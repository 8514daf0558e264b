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
        routine.Advance(Host.Current.Clock);
        if (!routine.IsDone)
            waiting.Add(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        foreach (var routine in waiting)
        {
            if (ReferenceEquals(routine.Owner, owner))
            {
                routine.Stop();
                hasDone = true;
            }
        }
    }

    public void Resume(WaitKind moment)
    {
        var clock = Host.Current.Clock;
        var count = waiting.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = waiting[i];
            if (routine.IsReady(moment, clock))
                routine.Advance(clock);
            hasDone |= routine.IsDone;
        }
        if (!hasDone)
            return;
        waiting.RemoveAll(static routine => routine.IsDone);
        hasDone = false;
    }
}
