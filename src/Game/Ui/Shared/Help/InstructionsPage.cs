namespace Quarvel.Corvane.Interface;

/// <summary>A page of the help book: one matter in some words, with a picture that the game draws itself.</summary>
public class InstructionsPage : Page
{
    const float PictureHeight = 290;

    /// <summary>The name under which the menu offers the player's record.</summary>
    const string Statistics = "Statistics";
    SceneObject? buttonBack;

    public InstructionsPage() => DurationTransition = 0.12f;

    public required InstructionsPageType PageType { get; init; }

    protected InstructionsWindow Book => Owner.GetInParents<InstructionsWindow>()!;

    /// <summary>Opens another page, from which the way back leads here.</summary>
    public void OpenNextPage(InstructionsPageType page)
    {
        if (Book.FindPage(page) is { } next)
            OpenPage(next);
    }

    /// <summary>Shows the page as the first one, with the window itself.</summary>
    public void ShowInstant()
    {
        PreviousPage = null;
        PopIn();
    }

    /// <summary>A page that was opened from elsewhere leads back to the first one.</summary>
    public override bool GoBack()
    {
        if (PageType == InstructionsPageType.Start)
            return false;
        PreviousPage = PreviousPage.Alive() ?? Book.FindPage(InstructionsPageType.Start);
        return base.GoBack();
    }

    protected sealed override void Build()
    {
        var page = Kit.Column(Owner, "Page", Look.Margin);
        var header = Kit.Row(page, "Header", Look.ButtonHeight, Look.Margin);
        if (PageType != InstructionsPageType.Start)
            buttonBack = Kit.SquareButton(header, Icon.Back, () => GoBack()).Owner;
        Kit.Headline(header, InstructionsBook.TitleOf(PageType)).Sized(share: 1);
        BuildContent(Kit.Column(page, "Content").Sized(share: 1));
    }

    protected virtual void BuildContent(SceneObject content)
    {
        var panes = Kit.Panes(content).Sized(share: 1);
        var picture = Kit.Hollow(Kit.Pane(panes, "Left"), name: "Picture").Sized(height: PictureHeight);
        HelpPictures.Draw(PageType, picture);
        var words = Kit.Pane(panes, "Right").Sized(share: 1);
        WriteText(words);
        // Slow machines have no ships to drag in the lesson, and a match that runs has no room for another.
        if (PageType == InstructionsPageType.TutorialTutorial && !Options.IsLowDisplaySettings && !GameStateManager.IsAvailable)
            Kit.SecondaryButton(words, "Help/Play the lesson", PlayLesson);
        // The player reads about himself in the menu alone.
        if (PageType is InstructionsPageType.Profile or InstructionsPageType.StatisticsStatistics or InstructionsPageType.HonorSystem
            && !GameStateManager.IsAvailable && WindowManager.HasWindow(Statistics))
            Kit.SecondaryButton(words, "Statistics/Statistics", ReadStatistics);
    }

    void PlayLesson()
    {
        Book.SetOnCloseCallback(TutorialManager.BeginLesson);
        Book.CloseWindow();
    }

    void ReadStatistics()
    {
        Book.SetOnCloseCallback(static () => WindowManager.OpenWindow(Statistics));
        Book.CloseWindow();
    }

    protected virtual void WriteText(SceneObject pane) => Write(pane, Texts.Of(InstructionsBook.TitleOf(PageType) + " text"));

    /// <summary>Paragraphs, which scroll when a language needs more room for them.</summary>
    protected static void Write(SceneObject pane, params IEnumerable<string> texts)
    {
        var list = Kit.List(pane, "Words").Content!.Owner;
        foreach (var paragraph in texts.SelectMany(static text => text.Split("\n\n")))
            Kit.Text(list, text: paragraph).Tint = Look.Text;
    }

    protected override void Init()
    {
        buttonBack?.Active = !Book.HidesBackButton;
        Book.OnPageShows(this);
    }
}
