using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Engine;

/// <summary>
/// Behaviour of a scene object. Created runs inside the call that adds it (for an object that is switched off: when it
/// is first switched on), Started before its first frame. An exception is logged with the object's path; the loop goes on.
/// </summary>
public abstract class Component
{
    SceneObject? owner;
    bool on = true;
    bool created;
    bool isLeaving;
    Action? letGo;
    internal bool HasStarted;
    internal bool HasRoutines;
    internal readonly int[] Slots = [-1, -1, -1];

    public SceneObject Owner => owner ?? throw new InvalidOperationException($"{GetType().Name} has not been added to an object yet.");
    public Pose Pose => Owner.Pose;
    public bool HasOwner => owner is not null;
    public bool IsDestroyed { get; private set; }

    /// <summary>Whether the component runs: it is switched on, and so is its object.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>The component's own switch.</summary>
    public bool On
    {
        get => on;
        set
        {
            on = value;
            if (owner is not null && !IsDestroyed)
                FollowOwner();
        }
    }

    protected virtual void Created() { }
    protected virtual void Enabled() { }
    protected virtual void Started() { }
    protected virtual void Frame() { }
    protected virtual void LateFrame() { }
    protected virtual void Tick() { }
    protected virtual void Disabled() { }
    protected virtual void Destroyed() { }

    /// <summary>Starts a routine; its first step runs inside this call. It stops with this component and when its object is switched off.</summary>
    public Routine Run(IEnumerator<Wait> steps) => Host.Current.Routines.Start(this, steps);

    /// <summary>Runs an action after seconds of game time; 0 still waits a frame.</summary>
    public Routine After(double seconds, Action action)
    {
        return Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(seconds);
            action();
        }
    }

    /// <summary>Shows a value now and after each change, until this component is destroyed.</summary>
    public void Follow<T>(LiveValue<T> value, Action<T> show)
    {
        if (IsDestroyed)
            return;
        letGo += value.Subscribe(show);
        show(value.Current);
    }

    public void StopRoutines() => Host.Current.Routines.StopAll(this);

    /// <summary>Takes the component off its object now.</summary>
    public void Remove()
    {
        if (IsDestroyed || isLeaving)
            return;
        isLeaving = true;
        on = false;
        if (created)
            FollowOwner();
        MarkDestroyed();
        RunDestroyed();
        Owner.Forget(this);
    }

    internal void Attach(SceneObject to)
    {
        owner = to;
        FollowOwner();
    }

    internal void FollowOwner()
    {
        if (IsDestroyed)
            return;
        if (Owner.ActiveInTree && !created)
        {
            created = true;
            Guarded(Step.Created);
            if (IsDestroyed)
                return;
        }
        if (!Owner.ActiveInTree)
            Host.Current.Routines.StopAll(this);
        var run = created && on && Owner.ActiveInTree;
        if (run == IsRunning)
            return;
        if (!run)
        {
            StopRunning();
            return;
        }
        IsRunning = true;
        Host.Current.Roster.Enter(this);
        Guarded(Step.Enabled);
    }

    void StopRunning()
    {
        IsRunning = false;
        Host.Current.Roster.Leave(this);
        Guarded(Step.Disabled);
    }

    internal void MarkDestroyed() => IsDestroyed = true;

    internal void RunDestroyed()
    {
        Host.Current.Routines.StopAll(this);
        Host.Current.Tweens.Kill(this);
        letGo?.Invoke();
        letGo = null;
        if (IsRunning)
            StopRunning(); // an object may be destroyed while its components are still being told that it was switched off
        if (!created)
            return;
        created = false; // and a component that destroys its object while it is being removed comes here twice
        Guarded(Step.Destroyed);
    }

    internal void RunStarted() { HasStarted = true; Guarded(Step.Started); }
    internal void RunFrame() => Guarded(Step.Frame);
    internal void RunLateFrame() => Guarded(Step.LateFrame);
    internal void RunTick() => Guarded(Step.Tick);

    /// <summary>Runs for every component in every frame, so that it must not make a delegate each time.</summary>
    void Guarded(Step step)
    {
        try
        {
            switch (step)
            {
                case Step.Created:
                    Created();
                    break;
                case Step.Enabled:
                    Enabled();
                    break;
                case Step.Started:
                    Started();
                    break;
                case Step.Frame:
                    Frame();
                    break;
                case Step.LateFrame:
                    LateFrame();
                    break;
                case Step.Tick:
                    Tick();
                    break;
                case Step.Disabled:
                    Disabled();
                    break;
                case Step.Destroyed:
                    Destroyed();
                    break;
            }
        }
        catch (Exception exception)
        {
            Host.Current.Log.Error($"{GetType().Name} on {owner?.Path} failed", exception);
        }
    }

    enum Step
    {
        Created,
        Enabled,
        Started,
        Frame,
        LateFrame,
        Tick,
        Disabled,
        Destroyed,
    }

    public static bool operator ==(Component? a, Component? b) =>
        ReferenceEquals(a, b) || ((a is null || a.IsDestroyed) && (b is null || b.IsDestroyed));

    public static bool operator !=(Component? a, Component? b) => !(a == b);
    public override bool Equals([NotNullWhen(true)] object? obj) => ReferenceEquals(this, obj);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
