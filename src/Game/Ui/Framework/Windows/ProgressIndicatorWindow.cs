namespace Quarvel.Corvane.Interface;

/// <summary>
/// Asks the player to wait. Who shows it closes it, when the answer has come; a time limit only tells that it has passed.
/// </summary>
public sealed class ProgressIndicatorWindow : Window<ProgressIndicatorWindow>
{
    const int StatusText = 0;
    const int CancelCallback = 1;
    const int Timer = 2;
    Label textStatus = null!;
    Label textTimer = null!;
    SceneObject goProgressIndicator = null!;

    /// <summary>The wait that callers mean: the one that shows, else the one that an alert covers.</summary>
    static WindowData? Wait => Showing?.WindowData ?? WindowManager.FindWaiting<ProgressIndicatorWindow>();

    /// <summary>The close callback runs when the player sends the window away, the cancel callback when he cancels what it waits for.</summary>
    public static void ShowWindow(string statusMessage, Action? closeCallback, Action? cancelCallback)
    {
        var request = Request(WindowPriority.Alert, closeCallback, statusMessage, cancelCallback, null);
        request.Over += () => SetTimer(request, null);
    }

    public static void ShowWindowPleaseWait(Action? closeCallback, Action? cancelCallback) =>
        ShowWindow(Kit.Translate("Windows/please wait ..."), closeCallback, cancelCallback);

    public static void ShowWindowConnect(Action? closeCallback, Action? cancelCallback) =>
        ShowWindow(Kit.Translate("Windows/... connecting"), closeCallback, cancelCallback);

    public static void ShowWindowReconnect(Action? closeCallback, Action? cancelCallback) =>
        ShowWindow(Kit.Translate("System/Trying to reconnect ..."), closeCallback, cancelCallback);

    public static void SetStatus(string statusText)
    {
        if (Wait is { } request)
            request.Parameters[StatusText] = statusText;
        if (Showing is not { } window)
            return;
        window.textStatus.Text = statusText;
        window.Init();
    }

    public static void ShowProgressIndicator(bool show)
    {
        if (Showing is { } window)
            window.goProgressIndicator.Active = show;
    }

    /// <summary>Calls back after seconds of waiting. The window stays until somebody closes it.</summary>
    public static void SetCountDownTimer(float delay, Action? completeCallback, bool silent)
    {
        if (Wait is { } request)
            SetTimer(request, WaitTimer.Down(delay, completeCallback, silent));
    }

    public static void SetStopWatchTimer()
    {
        if (Wait is { } request)
            SetTimer(request, WaitTimer.Up());
    }

    public static void StopCountDownTimer()
    {
        if (Wait is { } request)
            SetTimer(request, null);
    }

    public static void Close(bool instantly)
    {
        StopCountDownTimer();
        EndWait(instantly);
    }

    protected override bool ShowsInstantly(WindowData request) => true;

    protected override void Fill(WindowData request)
    {
        textStatus.Text = (string)request.Parameters[StatusText]!;
        goProgressIndicator.Active = true;
        var cancel = (Action?)request.Parameters[CancelCallback];
        SetBottomButtons(cancel is null ? null : [new TextButtonData(Kit.Translate("Windows/Abort"), cancel)], lastIsPrimary: false);
        HideCloseButton();
        ShowTimer();
    }

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new(0.12f, 0.4f), new(0.88f, 0.6f)));
        goProgressIndicator = Kit.Spinner(body);
        textStatus = Kit.Text(body, align: TextAlign.Center).Sized(share: 1);
        textTimer = Kit.Figure(body, align: TextAlign.Center, name: "Timer");
        BuildButtons(body, count: 1);
    }

    protected override void Frame()
    {
        base.Frame();
        ShowTimer();
    }

    static void SetTimer(WindowData request, WaitTimer? timer)
    {
        ((WaitTimer?)request.Parameters[Timer])?.Stop();
        request.Parameters[Timer] = timer;
    }

    void ShowTimer()
    {
        var timer = WindowData?.Parameters[Timer] is WaitTimer { IsRunning: true, IsSilent: false } running ? running : null;
        if (timer is not null)
            textTimer.Text = QVHelper.GetTimerFormat(timer.Seconds);
        if (textTimer.Owner.Active == timer is not null)
            return;
        textTimer.Owner.Active = timer is not null;
        Init();
    }
}

public sealed partial class WindowManager
{
    public static ProgressIndicatorWindow ProgressIndicatorWindow => Get<ProgressIndicatorWindow>();
}
