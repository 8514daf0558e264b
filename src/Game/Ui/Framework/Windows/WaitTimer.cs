namespace Quarvel.Corvane.Interface;

/// <summary>
/// The time limit or the stopwatch of one wait. It belongs to the request, not to the window: while an alert covers the wait, its time
/// runs on.
/// </summary>
sealed class WaitTimer
{
    const float Endless = 1e10f;
    readonly Tween tween;

    WaitTimer(float from, float to, bool isSilent, Action? completed)
    {
        IsSilent = isSilent;
        Seconds = from;
        tween = Tween.Value(this, from, to, Math.Abs(to - from), seconds => Seconds = seconds).With(Ease.Linear);
        if (completed is not null)
            tween.WhenDone(completed);
    }

    public float Seconds { get; private set; }
    public bool IsSilent { get; }
    public bool IsRunning => tween.IsAlive;

    public static WaitTimer Down(float seconds, Action? completed, bool isSilent) => new(seconds, 0, isSilent, completed);
    public static WaitTimer Up() => new(0, Endless, isSilent: false, null);
    public void Stop() => tween.Kill();
}
