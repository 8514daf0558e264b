namespace Quarvel.Corvane.Interface;

/// <summary>The player's rated matches, and what each has made of his rating. The server keeps them.</summary>
public sealed class BattleRatedMatchHistoryListWindow : Window<BattleRatedMatchHistoryListWindow>
{
    AwaitedContent content = null!;
    RowList list = null!;
    List<Record>? matchHistoryList;
    string? owner;
    bool isLoading;

    public BattleRatedMatchHistoryListWindow() => ReferenceWidthLandscape = 800;

    public static void ShowWindow(WindowPriority priority = WindowPriority.None) => Open(priority);

    protected override void Build()
    {
        var body = BuildBody(new(new(0.03f, 0.04f), new(0.97f, 0.96f)));
        Kit.Headline(body, "History/My rated matches");
        content = AwaitedContent.Make(body);
        list = Kit.Rows(content.Content, "Matches");
        BuildButtons(body, count: 0);
    }

    /// <summary>What has come once stays until the next scene: no match ends before that.</summary>
    protected override void Fill()
    {
        if (matchHistoryList is null || owner != Profile.UniqueId)
            Load();
    }

    void Load()
    {
        if (isLoading)
            return;
        isLoading = true;
        content.ShowLoading();
        BAASManager.Instance.GetBattleRatedMatchHistory(this.WhileAlive<List<Record>>(matches =>
        {
            (isLoading, matchHistoryList, owner) = (false, matches, Profile.UniqueId);
            DrawContent(matches);
        }), this.WhileAlive<ErrorDetails>(_ =>
        {
            isLoading = false;
            content.Explain("History/The matches have not arrived", "Ranking/Perhaps the line to the server is down.", Load);
        }));
    }

    /// <summary>They come from the oldest on, and the latest stands at the top.</summary>
    void DrawContent(List<Record> matches)
    {
        if (matches.Count == 0)
        {
            content.Explain("History/No rated matches yet", "Ranking/Each rated match counts.");
            return;
        }
        list.Clear();
        list.Add(matches.AsEnumerable().Reverse(), BattleRatedMatchHistoryListEntry.Make, BattleRatedMatchHistoryListEntry.Height);
        content.ShowContent();
    }
}
