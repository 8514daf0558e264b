namespace Quarvel.Corvane.Interface;

/// <summary>
/// What callers set on a window besides the arguments of the request. It belongs to the request: it waits with it, and returns
/// with it after an interruption.
/// </summary>
sealed class WindowSwitches
{
    public Action? Close { get; set; }
    public Action? PopInCompleted { get; set; }
    public bool LocksBackground { get; set; }
    public bool HidesCloseButton { get; set; }
    public bool ClosesAtOnce { get; set; }

    /// <summary>Adds what was set on the window before its request.</summary>
    public void TakeOver(WindowSwitches armed)
    {
        Close ??= armed.Close;
        PopInCompleted ??= armed.PopInCompleted;
        LocksBackground |= armed.LocksBackground;
        HidesCloseButton |= armed.HidesCloseButton;
        ClosesAtOnce |= armed.ClosesAtOnce;
    }
}
