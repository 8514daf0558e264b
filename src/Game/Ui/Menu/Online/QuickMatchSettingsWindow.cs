namespace Quarvel.Corvane.Interface;

/// <summary>
/// How many quick matches an opponent must have played. Nobody can ask for more than he has played himself, and the choice holds for both.
/// </summary>
public sealed class QuickMatchSettingsWindow : Window<QuickMatchSettingsWindow>
{
    const int Columns = 2;
    const int LeastGames = 100;
    static readonly QuickMatchSettings.QMSettingsMinTotalGames[] choices =
        [.. Enum.GetValues<QuickMatchSettings.QMSettingsMinTotalGames>().OrderBy(QuickMatchSettings.GetCount)];
    readonly Dictionary<QuickMatchSettings.QMSettingsMinTotalGames, NormalButton> buttonsMinTotalGames = [];

    /// <summary>Who has fought few of them could choose nothing here.</summary>
    public static bool IsOffered => Own >= LeastGames;

    static int Own => Profile.Instance.CombinedStatistics.Statistics.QuickMatch.TotalGames;

    public static void ShowWindow(WindowPriority priority = WindowPriority.None) => Open(priority, static () => QuickMatchSettings.Instance.Save());

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new(0.08f, 0.3f), new(0.92f, 0.7f)));
        Kit.Headline(body, "Windows/Experience of your opponents", align: TextAlign.Center);
        Kit.Text(body, "Windows/desc_minTotalGames", align: TextAlign.Center);
        var grid = Kit.Grid(body, Columns, Look.ButtonHeight);
        foreach (var choice in choices)
        {
            var count = QuickMatchSettings.GetCount(choice);
            buttonsMinTotalGames[choice] = Kit.OptionButton(
                grid, text: count == 0 ? Texts.Of("Windows/Anybody") : Texts.Of("Windows/From {count} matches", ("count", count)), name: choice.ToString(),
                clicked: () => OnButton(choice));
        }
        BuildButtons(body, count: 0);
    }

    protected override void Fill() => VisualizeButtons();

    void OnButton(QuickMatchSettings.QMSettingsMinTotalGames choice)
    {
        if (choice == QuickMatchSettings.Instance.MinTotalGames)
        {
            OnButtonClose();
            return;
        }
        QuickMatchSettings.Instance.MinTotalGames = choice;
        VisualizeButtons();
    }

    void VisualizeButtons()
    {
        foreach (var (choice, button) in buttonsMinTotalGames)
        {
            button.SetToggleButton(choice == QuickMatchSettings.Instance.MinTotalGames);
            button.SetEnabled(QuickMatchSettings.GetCount(choice) <= Own);
        }
    }
}
