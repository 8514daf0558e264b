namespace Brinewake.Engine;

/// <summary>
/// A change spread over time. It belongs to a target, is killed by it without completing, and dies with its object.
/// The start is read when the tween begins to move, after its delay.
/// </summary>
public sealed class Tween
{
    readonly Func<Action<float>> begin;
    readonly TimeSpan length;
    Action<float>? apply;
    TimeSpan delay;
    TimeSpan elapsed;
    Easing easing = Ease.OutQuad;
    int rounds = 1;
    LoopKind loopKind;
    Action? started;
    Action? done;
    bool realTime;
    bool isEnding;
    bool isTimer;
    long madeInFrame;

    internal Tween(object target, float seconds, Func<Action<float>> begin)
    {
        Target = target;
        length = FrameClock.LengthOf(Math.Max(0, seconds));
        this.begin = begin;
        madeInFrame = Host.Current.Clock.Frame;
        Enter();
    }

    public object Target { get; }

    /// <summary>Whether the tween still has something to do; a paused one has.</summary>
    public bool IsAlive { get; private set; }
    public bool IsPaused { get; private set; }
    internal bool IsListed { get; set; }

    /// <summary>Whether something is on its way to an end. What swings for ever is no reason to hurry.</summary>
    internal bool IsMoving => IsPlaying && apply is not null && rounds >= 0 && !isTimer;
    public bool IsPlaying => IsAlive && !IsPaused;

    /// <summary>Delay and all rounds together; endless tweens count one round.</summary>
    public TimeSpan TotalLength => delay + (length * Math.Max(1, rounds));

    /// <summary>Any number, with an update call.</summary>
    public static Tween Value(object target, float from, float to, float seconds, Action<float> update) =>
        new(target, seconds, () => t => update(from + ((to - from) * t)));

    /// <summary>A whole number, with a call each time it changes.</summary>
    public static Tween Whole(object target, long from, long to, float seconds, Action<long> update)
    {
        long? shown = null;
        return new(target, seconds, () => t =>
        {
            var now = from + (long)Math.Round((to - from) * (double)t);
            if (now == shown)
                return;
            shown = now;
            update(now);
        });
    }

    /// <summary>Nothing changes; at the end the action runs. Killed like any tween of the target.</summary>
    public static Tween Timer(object target, float seconds, Action done) =>
        new Tween(target, seconds, () => static _ => { }) { isTimer = true }.WhenDone(done);

    /// <summary>Kills the target's tweens without completing them.</summary>
    public static void Kill(object target) => Host.Current.Tweens.Kill(target);
    public static void KillAll() => Host.Current.Tweens.KillAll();

    public Tween After(float seconds, Action? whenStarted = null)
    {
        delay = FrameClock.LengthOf(Math.Max(0, seconds));
        started += whenStarted;
        return this;
    }

    public Tween With(Easing ease)
    {
        easing = ease;
        return this;
    }

    /// <summary>Repeats; a count below 0 never ends.</summary>
    public Tween Loop(int count = -1, LoopKind kind = LoopKind.Restart)
    {
        rounds = count == 0 ? 1 : count;
        loopKind = kind;
        return this;
    }

    public Tween InRealTime()
    {
        realTime = true;
        return this;
    }

    public Tween WhenDone(Action action)
    {
        done += action;
        return this;
    }

    /// <summary>Ends the tween where it stands; what waits for its end is not called.</summary>
    public void Kill() => IsAlive = false;

    /// <summary>Jumps to the end and calls what waits for it. An endless tween is only killed.</summary>
    public void Complete()
    {
        if (!IsAlive || isEnding)
            return;
        if (rounds < 0)
        {
            Kill();
            return;
        }
        elapsed = TotalLength;
        Show();
    }

    public void Pause() => IsPaused = true;
    public void Resume() => IsPaused = false;

    /// <summary>Begins anew with the values of its first start, also after it has ended.</summary>
    public void Restart()
    {
        elapsed = TimeSpan.Zero;
        IsPaused = false;
        isEnding = false;
        madeInFrame = Host.Current.Clock.Frame;
        if (!IsAlive)
            Enter();
    }

    /// <summary>What has been destroyed is moved no more.</summary>
    void Enter()
    {
        IsAlive = Target is not (SceneObject { IsDestroyed: true } or Component { IsDestroyed: true });
        if (IsAlive)
            Host.Current.Tweens.Add(this);
    }

    internal void Advance(FrameClock clock)
    {
        if (!IsPlaying)
            return;
        // The frame in which it was made shows its start, without any time having passed. What has no length has only an end.
        if (clock.Frame > madeInFrame)
            elapsed += realTime ? clock.RealDelta : clock.Delta;
        else if (length <= TimeSpan.Zero)
            return;
        if (elapsed >= delay)
            Show();
    }

    void Show()
    {
        if (apply is null)
        {
            apply = begin();
            started?.Invoke();
            if (!IsAlive)
                return;
        }
        var running = elapsed - delay;
        var played = length <= TimeSpan.Zero ? 1 : running / length;
        var isOver = isEnding = rounds >= 0 && played >= rounds;
        var round = isOver ? rounds - 1 : (int)played;
        var progress = isOver ? 1f : (float)(played - round);
        var shown = loopKind == LoopKind.BackAndForth && round % 2 == 1 ? easing(1 - progress) : easing(progress);
        apply(loopKind == LoopKind.Add ? round + shown : shown);
        if (!isEnding || !IsAlive)
            return;
        IsAlive = false;
        done?.Invoke();
    }
}
