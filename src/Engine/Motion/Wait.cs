namespace Brinewake.Engine;

/// <summary>What a routine waits for before its next step.</summary>
public readonly struct Wait
{
    Wait(WaitKind kind, TimeSpan time = default, bool real = false, Func<bool>? condition = null)
    {
        Kind = kind;
        Time = time;
        IsReal = real;
        Condition = condition;
    }

    public static Wait Frame => new(WaitKind.Frame);

    /// <summary>After this frame has been drawn.</summary>
    public static Wait EndOfFrame => new(WaitKind.EndOfFrame);
    public static Wait Tick => new(WaitKind.Tick);

    /// <summary>Seconds of game time; 0 still waits a frame.</summary>
    public static Wait Seconds(double seconds) => new(WaitKind.Frame, FrameClock.LengthOf(seconds));

    /// <summary>Seconds that pass also while the game stands still.</summary>
    public static Wait RealSeconds(double seconds) => new(WaitKind.Frame, FrameClock.LengthOf(seconds), real: true);

    /// <summary>Until the condition holds; it is asked once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new(WaitKind.Frame, condition: condition);
    public static Wait While(Func<bool> condition) => Until(() => !condition());
    public static Wait For(Routine routine) => Until(() => routine.IsDone);
    public static Wait For(Tween tween) => Until(() => !tween.IsAlive);

    internal WaitKind Kind { get; }
    internal TimeSpan Time { get; }
    internal bool IsReal { get; }
    internal Func<bool>? Condition { get; }
}
