/*
 * Measures a countdown against an end time on the host's real-time clock instead of adding up
 * frames. SetCountdown fixes that end, and Frame compares it with the clock, updating the label
 * only when the rounded second changes. At the end OnCountdownFinished hides the visuals and runs
 * the callback, whereas StopCountdownTimer drops the callback unrun. Pause with Resume, and
 * FollowWindow if enabled, give time back by moving the end later.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Counts whole seconds down, shows them, and warns before the end.</summary>
public sealed class CountdownTimer : Component
{
    const int SecondsOfAlarm = 3;
    double endTime;
    double pauseTime;
    double currentTime;
    double timeEnteredBackground;
    int shownSecond;
    int extraSecond = -1;
    Action? extraCallback;
    Action? onComplete;
    bool isPaused;

    /// <summary>Shown while the countdown runs.</summary>
    public SceneObject? Visuals { get; set; }
    public Label? TextCountdown { get; set; }

    /// <summary>Whether the time while the window is minimised is given back.</summary>
    public bool PauseTimerInBackground { get; init; }
    public bool VisualizeLast3Seconds { get; init; } = true;
    public bool IsOn { get; private set; }

    /// <summary>
    /// Cuts off the fraction, as of the last update of currentTime: with 2.6 seconds left it
    /// returns 2, while Frame rounds to 3.
    /// </summary>
    public int GetRemainingSeconds() => (int)(endTime - currentTime);
    public static double GetCurrentTime() => Host.Current.Clock.RealTime.TotalSeconds;

    /// <summary>Begins a countdown in place of any other. The extra callback runs when that many seconds are left.</summary>
    public void SetCountdown(int seconds, Action? callback, int lastSecondForExtraCallback = -1, Action? lastSecondExtraCallback = null)
    {
        SetVisible(true);
        // A pause or an absence that began before the countdown does not lengthen it by the time before.
        currentTime = pauseTime = timeEnteredBackground = GetCurrentTime();
        endTime = currentTime + seconds;
        shownSecond = seconds;
        (extraSecond, extraCallback) = (lastSecondForExtraCallback, lastSecondExtraCallback);
        if (TextCountdown is { } text)
        {
            // An alarm blink from the previous countdown may still be running and would go on
            // tinting the label.
            Tween.Kill(text);
            text.Tint = Rgba.White;
            text.Text = QVHelper.GetTimerFormat(seconds);
        }
        onComplete = callback;
        IsOn = true;
    }

    /// <summary>Goes on in another place, where the last one has gone.</summary>
    public void MoveTo(SceneObject visuals, Label text)
    {
        (Visuals, TextCountdown) = (visuals, text);
        SetVisible(IsOn);
        // Frame writes only when the second changes, so the new label needs the current one at
        // once.
        text.Text = QVHelper.GetTimerFormat(shownSecond);
    }

    public void StopCountdownTimer()
    {
        SetVisible(false);
        (onComplete, IsOn) = (null, false);
    }

    public void Pause()
    {
        if (!IsOn || isPaused)
            return;
        (isPaused, pauseTime) = (true, GetCurrentTime());
    }

    public void Resume()
    {
        if (!IsOn || !isPaused)
            return;
        isPaused = false;
        // Paused at 100 with the end at 110 and resumed at 130, the end moves to 140 and 10
        // seconds are left again.
        endTime += GetCurrentTime() - pauseTime;
    }

    public void OnCountdownFinished()
    {
        SetVisible(false);
        // Cleared before the callback, which may call SetCountdown; clearing it afterwards would
        // switch the new countdown off.
        IsOn = false;
        onComplete?.Invoke();
    }

    protected override void Created()
    {
        SetVisible(false);
        Host.Current.MinimisedChanged += FollowWindow;
    }

    protected override void Destroyed() => Host.Current.MinimisedChanged -= FollowWindow;

    protected override void Frame()
    {
        if (!IsOn || isPaused)
            return;
        currentTime = GetCurrentTime();
        if (currentTime >= endTime)
        {
            OnCountdownFinished();
            return;
        }
        var left = endTime - currentTime;
        // Rounding moves each change half a second ahead: 10 gives way to 9 once less than 9.5
        // seconds are left.
        var second = (int)Math.Round(left, MidpointRounding.ToEven);
        if (second == shownSecond)
            return;
        shownSecond = second;
        // The second test keeps 0 from triggering the extra callback.
        if (second == extraSecond && extraSecond > 0)
            extraCallback?.Invoke();
        if (TextCountdown is not { } text)
            return;
        text.Text = QVHelper.GetTimerFormat((float)left);
        if (second > SecondsOfAlarm || !VisualizeLast3Seconds)
            return;
        text.TintTo(ColorPalette.Red, 0.5f).Loop(2, LoopKind.BackAndForth);
        SoundManager.PlayAttentionCounterSound();
    }

    void FollowWindow(bool isMinimised)
    {
        // During a pause Resume gives back the whole span, so adding the minimised time here would
        // count it twice.
        if (isPaused || !IsOn || !PauseTimerInBackground)
            return;
        if (isMinimised)
            timeEnteredBackground = GetCurrentTime();
        else
            endTime += GetCurrentTime() - timeEnteredBackground;
    }

    void SetVisible(bool visible)
    {
        if (Visuals is { } visuals)
            visuals.Active = visible;
    }
}
