namespace Quarvel.Corvane.Interface;

/// <summary>
/// Base of the windows that ask the player to wait. Who shows one closes it. An alert may cover it meanwhile, so whatever is told goes
/// to the request, and the window shows it when it can be seen.
/// </summary>
public abstract class WaitWindow<T, TWait> : Window<T, TWait> where T : WaitWindow<T, TWait>, new() where TWait : WaitData
{
    Label textStatus = null!;
    SceneObject goProgressIndicator = null!;

    /// <summary>The wait that callers mean: the one that shows, else the next one that is covered.</summary>
    protected static TWait? Current => (TWait?)(Seen?.WindowData ?? WindowManager.FindWaiting<T>())?.Arguments;

    /// <summary>A window that is leaving has had its end: the next word is for the wait behind it.</summary>
    static T? Seen => Showing is { IsClosing: false } window ? window : null;

    public static void SetStatus(string statusText) => Tell(wait => wait.Status = statusText);
    public static void ShowProgressIndicator(bool show) => Tell(wait => wait.ShowsIndicator = show);

    /// <summary>Ends the wait. One that is covered does not come back.</summary>
    public static void Close(bool instantly)
    {
        if (Seen is not { } window)
            WindowManager.WithdrawNext<T>();
        else if (instantly)
            window.InstantHide();
        else
            window.Hide();
    }

    protected static WindowData Wait(TWait wait, Action? closed) =>
        Take(new WindowData<T>(wait) { Priority = WindowPriority.Alert, IsWait = true, Switches = { Close = closed } });

    /// <summary>Changes what the wait says.</summary>
    protected static void Tell(Action<TWait> change)
    {
        if (Current is not { } wait)
            return;
        change(wait);
        Seen?.Fill(wait);
        Seen?.Init();
    }

    protected override bool ShowsInstantly => true;

    protected override void Fill(TWait request)
    {
        textStatus.Text = request.Status;
        goProgressIndicator.Active = request.ShowsIndicator;
        HideCloseButton();
    }

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new(0.08f, 0.4f), new(0.92f, 0.6f)));
        goProgressIndicator = Kit.Spinner(body);
        textStatus = Kit.Text(body, align: TextAlign.Center).Sized(share: 1);
        Build(body);
    }

    /// <summary>Makes what stands below the status.</summary>
    protected abstract void Build(SceneObject body);
}
