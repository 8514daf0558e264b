namespace Quarvel.Corvane.Interface;

/// <summary>
/// All achievements. On top stands what the player has earned since he last looked, then what he is nearest to; what he has had for longer
/// comes last.
/// </summary>
public sealed class AchievementsWindow : Window<AchievementsWindow>
{
    const float RowHeight = 78;
    const float LeastWidth = 420;
    Label textCount = null!;
    RowList list = null!;

    public AchievementsWindow() => ReferenceWidthLandscape = 1000;

    public static void ShowWindow() => Open(closed: AchievementsManager.MarkSeen);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        var header = Kit.Row(body, "Header");
        Kit.Headline(header, "Achievements/Achievements").Sized(share: 1);
        textCount = Kit.Figure(header, align: TextAlign.Right, name: "Count").Sized(90);
        textCount.Tint = Look.Gold;
        MainList = list = Kit.Rows(body, cellWidth: LeastWidth);
        BuildButtons(body, count: 0);
    }

    protected override void Fill()
    {
        var earned = AchievementsManager.Earned;
        textCount.Text = $"{earned.Count} / {AchievementRegistry.Definitions.Count}";
        list.Clear();
        list.Add(InOrder(earned), (row, definition) => BuildRow(row, definition, earned.Contains(definition.Type)), RowHeight);
    }

    static IEnumerable<AchievementDefinition> InOrder(HashSet<AchievementType> earned)
    {
        var all = AchievementRegistry.Definitions;
        var missing = all.Where(definition => !earned.Contains(definition.Type)).ToList();
        // Of several that count the same, only the next one is near.
        var next = missing.OrderBy(static definition => definition.TotalSteps).DistinctBy(static definition => definition.Count ?? (object)definition)
            .ToHashSet();
        return
        [
            .. AchievementsManager.Unseen.Select(AchievementRegistry.GetDefinition),
            .. missing.OrderByDescending(next.Contains).ThenByDescending(Share).ThenBy(static definition => definition.TotalSteps),
            .. all.Where(definition => earned.Contains(definition.Type) && !AchievementsManager.Unseen.Contains(definition.Type)),
        ];
    }

    static float Share(AchievementDefinition definition) => definition.StepsDone / (float)definition.TotalSteps;

    static void BuildRow(SceneObject row, AchievementDefinition definition, bool isEarned)
    {
        row.Name = definition.Type.ToString();
        row.Add(new Row { Padding = new(0, 0, Look.Gap, 0), Spacing = Look.Gap, Stretches = false, Align = new(0, 0.5f) });
        Kit.Sign(row, Icon.Trophy, isEarned ? Look.Gold : Look.Line, 34);
        var texts = Kit.Column(row, "Texts", 2).Sized(0, share: 1);
        var title = Kit.Subtitle(texts, text: definition.Title, name: "Title");
        (title.Tint, title.Wraps) = (isEarned ? Look.Gold : Look.Text, false);
        var task = Kit.Note(texts, text: definition.Task, name: "Task");
        (task.Wraps, task.Overflow) = (false, TextOverflow.Shrink);
        if (isEarned || definition.TotalSteps == 1)
            return;
        var way = Kit.Row(texts, "Way", 16);
        Kit.Bar(way, 10).Sized(0, share: 1).SetBars(Share(definition), 0);
        var steps = $"{QVHelper.GetScoreFormat(definition.StepsDone)} / {QVHelper.GetScoreFormat(definition.TotalSteps)}";
        Kit.Note(way, text: steps, align: TextAlign.Right, name: "Steps").Sized(96).Wraps = false;
    }
}
