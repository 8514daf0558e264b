namespace Brinewake.Gallery;

/// <summary>
/// Leads from one screen to the next. Each visit begins with the same made-up player, whatever the last one has left behind.
/// </summary>
public sealed class Guide : Singleton<Guide>
{
    /// <summary>What lies before a screen, such as the beginning of a match, passes in haste.</summary>
    const double Haste = 8;
    Exhibit? shown;

    /// <summary>Whether the screen that was asked for stands.</summary>
    public bool HasArrived { get; private set; }

    public void Show(Exhibit exhibit)
    {
        StopRoutines();
        (shown, HasArrived) = (exhibit, false);
        Run(Lead(exhibit));
    }

    protected override void Awakened()
    {
        BuiltInContent.Register(Host.Current.Assets);
        GameScenes.Register(Host.Current.Scenes);
    }

    protected override void Frame()
    {
        var keys = Host.Current.Keys;
        if (shown is null || keys.Focus.Alive() is not null)
            return;
        if (keys.Take(Key.Home))
            Show(Exhibit.Find(nameof(Halls.KitParts.Catalogue))!);
        else if (keys.Take(Key.End))
            Show(shown);
        else if (keys.Take(Key.Tab))
            Host.Current.Platform.TurnWindow(isHigh: Host.Current.Screen.IsLandscape);
    }

    IEnumerator<Wait> Lead(Exhibit exhibit)
    {
        WindowManager.KillAllWindows();
        MadeUp.Begin();
        Notices.Forget();
        Host.Current.Chance.Seed(1);
        var clock = Host.Current.Clock;
        clock.Scale = Haste;
        yield return Wait.For(Run(exhibit.Hall.Enter()));
        TestTimer.Instance.StartTimer();
        var steps = exhibit.Show();
        TestTimer.Instance.StopTimer();
        if (steps is not null)
            yield return Wait.For(Run(steps));
        clock.Scale = 1;
        yield return Wait.While(static () => Panel.TransitionPlaying || WindowManager.CurrentWindow is { InterfaceLock: true });
        HasArrived = true;
    }
}
