namespace Quarvel.Corvane.Interface;

/// <summary>
/// Base of the windows that tell of something won, each alone on a <see cref="PresentStage"/>. The first touch brings the show to its end,
/// the next one closes the window. One that comes back after an interruption shows everything at once.
/// </summary>
public abstract class PresentWindow<T, TRequest> : Window<T, TRequest> where T : PresentWindow<T, TRequest>, new() where TRequest : notnull
{
    bool isKnown;

    protected PresentStage Stage { get; private set; } = null!;

    /// <summary>Adds what belongs to this present: a picture into the stage's thing, lines and gains into its words.</summary>
    protected abstract void BuildPresent();

    public override void Init() => TfContent.Fill();

    public override void Show()
    {
        isKnown = WasVisible;
        Stage.Prepare(isKnown);
        base.Show();
    }

    public override void OnButtonClose()
    {
        if (!InterfaceLock && !Stage.Hurry())
            base.OnButtonClose();
    }

    protected override void OnPopInCompleted() => Stage.Open(isKnown);

    protected sealed override void Build()
    {
        var background = Kit.Box(Owner, "Background");
        ImageBackground = background.Add(new Picture
        {
            Image = Plates.Backdrop, Mode = PictureMode.Covering, Tint = PresentStage.Night, TakesTouches = true,
        });
        background.Add(new Button()).Clicked += () => OnButtonBackground();
        var content = Kit.Box(Owner, "Content");
        TfContent = content.Element!;
        Stage = content.Add(new PresentStage());
        Stage.Build();
        BuildPresent();
        CloseButton = Kit.PrimaryButton(Stage.AddButtons(), "Windows/Continue", name: "Close");
    }
}
