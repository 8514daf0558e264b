namespace Quarvel.Corvane.Interface;

/// <summary>The player's last quick matches. They are kept on this device, so that no server is needed.</summary>
public sealed class MatchHistoryListWindow : Window<MatchHistoryListWindow>
{
    /// <summary>A wide window has room for two matches side by side.</summary>
    const float LeastWidth = 440;
    RowList list = null!;
    SceneObject emptiness = null!;

    public MatchHistoryListWindow() => ReferenceWidthLandscape = 1060;

    public static void ShowWindow(WindowPriority priority = WindowPriority.None) => Open(priority);

    protected override void Build()
    {
        var body = BuildBody(new(new(0.03f, 0.04f), new(0.97f, 0.96f)));
        Kit.Headline(body, "History/My matches");
        emptiness = Kit.Text(body, "History/Each quick match stands here, with both boards.", name: "Nothing").Owner;
        MainList = list = Kit.Rows(body, "Matches", cellWidth: LeastWidth);
        BuildButtons(body, count: 0);
    }

    protected override void Fill()
    {
        emptiness.Active = MatchHistoryData.QuickmatchHistory.Count == 0;
        list.Clear();
        list.Add(
            MatchHistoryData.QuickmatchHistory, static (row, match) => MatchHistoryListEntry.Make(row, new(match)), MatchHistoryListEntry.Height);
    }
}
