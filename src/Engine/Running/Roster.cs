namespace Brinewake.Engine;

/// <summary>Who takes part in a frame. Only components that override a step are listed for it.</summary>
sealed class Roster
{
    const int FrameStep = 0, LateFrameStep = 1, TickStep = 2;
    readonly List<Component?>[] steps = [[], [], []];
    readonly bool[] hasGaps = new bool[3];
    readonly Dictionary<Type, bool[]> overridden = [];
    List<Component> starting = [];
    List<Component> startingNow = [];

    public void Enter(Component component)
    {
        if (!component.HasStarted)
            starting.Add(component);
        var takesPart = StepsOf(component.GetType());
        for (var step = 0; step < steps.Length; step++)
        {
            if (!takesPart[step])
                continue;
            component.Slots[step] = steps[step].Count;
            steps[step].Add(component);
        }
    }

    public void Leave(Component component)
    {
        for (var step = 0; step < steps.Length; step++)
        {
            if (component.Slots[step] < 0)
                continue;
            steps[step][component.Slots[step]] = null;
            component.Slots[step] = -1;
            hasGaps[step] = true;
        }
    }

    public void RunStarts()
    {
        while (starting.Count > 0)
        {
            (starting, startingNow) = (startingNow, starting);
            foreach (var component in startingNow)
            {
                if (component is { HasStarted: false, IsRunning: true, IsDestroyed: false })
                    component.RunStarted();
            }
            startingNow.Clear();
        }
    }

    public void RunTicks() => Run(TickStep, static component => component.RunTick());
    public void RunFrames() => Run(FrameStep, static component => component.RunFrame());
    public void RunLateFrames() => Run(LateFrameStep, static component => component.RunLateFrame());

    void Run(int step, Action<Component> call)
    {
        RunStarts();
        var list = steps[step];
        var count = list.Count; // those that join now begin with the next round
        for (var i = 0; i < count; i++)
        {
            if (list[i] is { HasStarted: true } component)
                call(component);
        }
        if (hasGaps[step])
            Close(step);
    }

    void Close(int step)
    {
        var list = steps[step];
        var kept = 0;
        for (var i = 0; i < list.Count; i++)
        {
            if (list[i] is not { } component)
                continue;
            component.Slots[step] = kept;
            list[kept++] = component;
        }
        list.RemoveRange(kept, list.Count - kept);
        hasGaps[step] = false;
    }

    bool[] StepsOf(Type type)
    {
        if (overridden.TryGetValue(type, out var known))
            return known;
        const System.Reflection.BindingFlags any = System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic;
        bool Overrides(string name) => type.GetMethod(name, any, [])!.DeclaringType != typeof(Component);
        return overridden[type] = [Overrides("Frame"), Overrides("LateFrame"), Overrides("Tick")];
    }
}
