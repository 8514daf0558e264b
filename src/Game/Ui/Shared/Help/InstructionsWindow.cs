namespace Quarvel.Corvane.Interface;

/// <summary>The help book. Other screens open it at the page about themselves; from there the way back leads to its first page.</summary>
public sealed class InstructionsWindow : Window<InstructionsWindow, InstructionsWindow.Opening>
{
    const string Name = nameof(InstructionsWindow);
    readonly Dictionary<InstructionsPageType, InstructionsPage> pages = [];
    SceneObject holder = null!;
    NormalButton buttonNext = null!;

    public InstructionsWindow() => ReferenceWidthLandscape = 1040;

    /// <summary>The page that shows, or that is coming.</summary>
    public InstructionsPage? CurrentPage { get; private set; }
    internal bool HidesBackButton => Asked.HidesBackButton;

    public static void ShowWindow(InstructionsPageType pageType, WindowPriority priority = WindowPriority.None, bool hideBackButton = false) =>
        Open(new Opening { Page = pageType, HidesBackButton = hideBackButton }, priority);

    /// <summary>Opens a page by the name that links and news use; the first page for any other.</summary>
    public static void ShowWindow(string? anchor, WindowPriority priority = WindowPriority.None, bool hideBackButton = false) =>
        ShowWindow(InstructionsBook.PageNamed(anchor), priority, hideBackButton);

    /// <summary>Lets links open the book.</summary>
    public static void Link() => WindowManager.LinkedWindows[Name] = static anchor => ShowWindow(anchor, WindowPriority.Alert);

    /// <summary>Makes the page when it is first needed.</summary>
    internal InstructionsPage? FindPage(InstructionsPageType type)
    {
        if (pages.TryGetValue(type, out var known))
            return known;
        if (InstructionsBook.Make(type) is not { } page)
        {
            Host.Current.Log.Error($"PageType not found: {type}");
            return null;
        }
        return pages[type] = Kit.Box(holder, type.ToString()).Add(page);
    }

    internal void OnPageShows(InstructionsPage page)
    {
        CurrentPage = page;
        Asked.Page = page.PageType;
        NameNext();
    }

    public override void Init()
    {
        base.Init();
        NameNext();
    }

    /// <summary>A wide window has room to say what comes.</summary>
    void NameNext()
    {
        if (CurrentPage is not { PageType: var page })
            return;
        var next = InstructionsBook.After(page);
        buttonNext.Owner.Active = next is not null;
        // A title alone, such as "Tournament", would promise to begin one.
        var title = InstructionsBook.TitleOf(page == InstructionsPageType.Start ? InstructionsPageType.TutorialIndex : next ?? page);
        buttonNext.SetTitle(Host.Current.Screen.IsLandscape ? Texts.Of("Help/Next: {page}", ("page", Texts.Of(title))) : Texts.Of("Windows/Continue"));
    }

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new(0.03f, 0.04f), new(0.97f, 0.96f)));
        holder = Kit.Box(body, "Pages").Sized(share: 1);
        var foot = Kit.Row(body, "Foot");
        CloseButton = Kit.SecondaryButton(foot, "Windows/Close");
        buttonNext = Kit.PrimaryButton(foot, "Windows/Continue", TurnPage, name: "Next");
    }

    protected override void Fill(Opening request)
    {
        if (WasVisible && CurrentPage?.PageType == request.Page)
            return;
        foreach (var page in pages.Values)
            page.Owner.Active = false;
        CurrentPage = null;
        buttonNext.Owner.Active = false;
    }

    /// <summary>Pages come to life only in a window that shows.</summary>
    protected override void PopIn()
    {
        base.PopIn();
        if (CurrentPage is null)
            FindPage(Asked.Page)?.ShowInstant();
    }

    protected override bool HandleBackButton() => CurrentPage?.GoBack() == true;

    void TurnPage()
    {
        if (CurrentPage is { } page && InstructionsBook.After(page.PageType) is { } next)
            page.OpenNextPage(next);
    }

    /// <summary>Where the book opens. Who was interrupted finds it at the page that he was reading.</summary>
    public sealed record Opening
    {
        public InstructionsPageType Page { get; set; }
        public bool HidesBackButton { get; init; }
    }
}
