/*
 * Lines up tweens by giving each a start offset; no step waits for the one before. Offsets count
 * from the moment of the call, so a sequence is to be built in one go.
 */
namespace Brinewake.Engine;

/// <summary>Tweens and calls one after another, with pauses.</summary>
public sealed class TweenSequence(object target)
{
    readonly List<Tween> parts = [];
    TimeSpan lastStart;
    TimeSpan end;

    public bool IsAlive => parts.Exists(static part => part.IsAlive);

    public TweenSequence Then(Tween tween)
    {
        lastStart = end;
        end += tween.TotalLength;
        return Place(tween);
    }

    /// <summary>Runs beside the tween added last.</summary>
    public TweenSequence Beside(Tween tween)
    {
        // The longer one sets the end: beside a tween of 1 second, one of 3 moves the next start
        // to 3.
        end = lastStart + tween.TotalLength > end ? lastStart + tween.TotalLength : end;
        return Place(tween);
    }

    public TweenSequence Pause(float seconds)
    {
        end += FrameClock.LengthOf(seconds);
        return this;
    }

    public TweenSequence Then(Action action)
    {
        // A timer as long as everything before it; it does not move the end.
        parts.Add(Tween.Timer(target, (float)end.TotalSeconds, action));
        return this;
    }

    public void Kill() => parts.ForEach(static part => part.Kill());

    TweenSequence Place(Tween tween)
    {
        tween.Postpone(lastStart);
        parts.Add(tween);
        return this;
    }
}
