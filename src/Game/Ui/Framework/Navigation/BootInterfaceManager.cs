namespace Quarvel.Corvane.Interface;

/// <summary>The screen of the start: what is being done, and a hint for those who wait.</summary>
public sealed class BootInterfaceManager : InterfaceManager
{
    const float FadeSeconds = 0.2f;
    static BootInterfaceManager? instance;
    ElementGroup title = null!;
    Label textHelp = null!;
    Label textStatus = null!;

    public static BootInterfaceManager? Instance => instance.Alive() ?? (instance = Host.Current.Scenes.Find<BootInterfaceManager>());

    /// <summary>Turns while the start is under way.</summary>
    public SceneObject ProgressIndicator { get; private set; } = null!;

    /// <summary>What is being done.</summary>
    public string Status => textStatus.Text;

    /// <summary>Says what is being done, and how far it is. Any thread may call it; the text shows in the next frame.</summary>
    public static void SetProgressionStatusText(string status, string progress = "")
    {
        Constants.LogDebug($"[ProgressionStatus]: {status}{progress}");
        MainThreadDispatcher.RunOnMainThread(() =>
        {
            if (Instance is { } screen)
                screen.textStatus.Text = (Localization.Current.Find("System/" + status) ?? status) + progress;
        });
    }

    protected override void Build()
    {
        Kit.Backdrop(Screens);
        var middle = Kit.Column(Screens, "Middle", Look.Margin);
        middle.Element!.Place(new(0, 0.5f), new(1, 0.5f), new(0.5f), new(0, 40), new(-2 * Look.Margin, 220));
        title = middle.Add(new ElementGroup());
        Kit.Glow(middle, Look.Foam.WithAlpha(0.22f), 620, 300);
        Kit.Display(middle, text: "Brinewake");
        ProgressIndicator = Kit.Spinner(middle);
        ProgressIndicator.Active = false;
        var foot = Kit.Column(Screens, "Foot");
        foot.Element!.Place(new(0, 0), new(1, 0), new(0.5f, 0), new(0, 2 * Look.Margin), new(-4 * Look.Margin, 150));
        foot.Get<Column>()!.Align = new(0.5f, 0);
        textHelp = Kit.Text(foot, align: TextAlign.Center, name: "Help");
        textStatus = Kit.Note(foot, align: TextAlign.Center, name: "Status");
    }

    protected override void Started() => Run(ShowHint());

    /// <summary>The title gives way to a question, which stands in the same place.</summary>
    protected override void Frame()
    {
        base.Frame();
        var way = WindowManager.WindowIsVisible ? -1 : 1;
        title.Opacity = Math.Clamp(title.Opacity + (way * Host.Current.Clock.DeltaSeconds / FadeSeconds), 0, 1);
    }

    IEnumerator<Wait> ShowHint()
    {
        yield return Wait.EndOfFrame;
        textHelp.Text = Hints.GetRandomHelp();
    }
}
