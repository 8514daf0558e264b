namespace Quarvel.Corvane.Interface;

/// <summary>What players ask most often, for those who have just stumbled over it.</summary>
public sealed class FAQWindow : Window<FAQWindow>
{
    TabView tabs = null!;

    public FAQWindow() => ReferenceWidthLandscape = 1000;

    public static void ShowWindow(WindowPriority priority = WindowPriority.None) => Open(priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "Help/FAQIndex", align: TextAlign.Center);
        tabs = Kit.Tabs(body);
        Add("Help/FAQProfile", FAQCategory.Profile);
        Add("Help/FAQTechnical", FAQCategory.General);
        BuildButtons(body, count: 0);

        void Add(string term, FAQCategory category) =>
            tabs.Add(term, pane => Kit.Box(pane, "Page").Sized(share: 1).Add(new FAQPage { Category = category }));
    }

    /// <summary>Some questions come and go with what the game can do.</summary>
    protected override void Fill()
    {
        foreach (var page in Owner.GetAllInTree<FAQPage>(includeInactive: true))
            page.Init();
    }
}
