using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The player's last weeks as a line on which a ship sails. Only his own are known, and not of every way to play.</summary>
public sealed class StatisticsLineGraphEntry : Component
{
    const int Weeks = 5;
    const float FirstWeek = 0.085f;
    const float WeekWidth = 0.135f;
    const float Lowest = 0.36f;
    const float Highest = 0.72f;
    const int ShipPixels = 480;
    static readonly Vector2 labelSize = new(84, 26);
    static readonly Vector2 shipSize = new(166, 53);
    readonly Image flagship = ShipPictures.Drawing(
        ShipArchive.Current, new ShipDesign(UnitType.Battleship, FleetType.Neutral), 1, ShipStand.AtSea(UnitType.Battleship, ShipPixels));
    readonly Dictionary<StatisticsGraphType, NormalToggleButton> buttons = [];
    SceneObject plot = null!;

    public required StatisticFilter Filter { get; init; }

    /// <summary>What can be shown of this way to play; nothing when its weeks are not counted.</summary>
    public static StatisticsGraphType[] TypesOf(StatisticsCategory category) => category switch
    {
        StatisticsCategory.SinglePlayer or StatisticsCategory.Quickmatch =>
            [StatisticsGraphType.WinRate, StatisticsGraphType.WinLosses, StatisticsGraphType.AverageScore],
        StatisticsCategory.BattleRatedMatch => [StatisticsGraphType.BattleRating, StatisticsGraphType.WinRate, StatisticsGraphType.WinLosses],
        _ => [],
    };

    Graph Graph => Filter.Category switch
    {
        StatisticsCategory.SinglePlayer => Profile.Instance.Statistics.Graphs.SinglePlayerGraph,
        StatisticsCategory.Quickmatch => Profile.Instance.Statistics.Graphs.MultiPlayerQuickMatchGraph,
        _ => Profile.Instance.Statistics.Graphs.BattleRatedMatchGraph,
    };

    protected override void Created()
    {
        var frame = Kit.Hollow(Owner, name: "Graph");
        plot = Kit.Box(frame, "Weeks");
        plot.Element!.Fill(2, 2, 2, Look.TouchHeight);
        var headings = Kit.Row(frame, "Kinds", Look.TouchHeight, 0);
        headings.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), default, new(0, Look.TouchHeight));
        foreach (var type in TypesOf(Filter.Category))
        {
            buttons[type] = Kit.Tab(headings, $"Statistics/Graph {type}", () =>
            {
                Filter.GraphType = type;
                Init();
            });
        }
        Init();
    }

    void Init()
    {
        foreach (var (type, button) in buttons)
            button.IsOn = type == Filter.GraphType;
        foreach (var old in plot.Children.ToArray())
            old.Destroy();
        var weeks = Graph.GetLatestWeeklyStats(Weeks);
        var values = ReadLines(weeks);
        var lines = Place(values);
        var level = weeks.Count == 0 ? WeekCurve.CalmSea : lines[0][^1].Y;
        var ship = Kit.Picture(plot, flagship, name: "Ship");
        ship.Owner.Element!.Place(new(0.81f, level), new(0.81f, level), new(0.5f, 0.42f), default, shipSize);
        Kit.Box(plot, "Sea").Add(new WeekCurve { Lines = lines });
        if (weeks.Count == 0)
        {
            var hint = Kit.Note(plot, "Statistics/No weeks", align: TextAlign.Center, name: "Hint");
            hint.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 12), new(-2 * Look.Margin, 44));
        }
        for (var i = 0; i < weeks.Count; i++)
        {
            for (var line = 0; line < lines.Length; line++)
                WriteValue(lines[line][i], values[line][i], line, isAbove: lines.Length > 1 && IsHigher(line, i), isLast: i == weeks.Count - 1);
            WriteDate(weeks[i], lines[0][i].X);
        }

        bool IsHigher(int line, int week) => lines[line][week].Y > lines[1 - line][week].Y || (line == 0 && lines[0][week].Y == lines[1][week].Y);
    }

    float[][] ReadLines(List<WeeklyStats> weeks)
    {
        return Filter.GraphType switch
        {
            StatisticsGraphType.WinLosses => [Read(static week => week.Wins), Read(static week => week.Losses)],
            StatisticsGraphType.AverageScore => [Read(static week => week.AverageScore)],
            StatisticsGraphType.BattleRating => [Read(static week => week.BattleRating)],
            _ => [Read(static week => week.WinRate)],
        };

        float[] Read(Func<WeeklyStats, float> value) => [.. weeks.Select(value)];
    }

    /// <summary>The last week always stands at the ship, so a few weeks begin further right.</summary>
    Vector2[][] Place(float[][] lines)
    {
        var all = lines.SelectMany(static line => line).DefaultIfEmpty(0).ToList();
        var (low, high) = (all.Min(), all.Max());
        // Each point bears its figure, so the waves may be as high as there is room. Where all weeks are alike the sea is nearly calm.
        var span = Math.Max(Math.Max(1, high * 0.2f), high - low);
        low -= (span - (high - low)) / 2;
        return [.. lines.Select(line => line.Select((value, week) => new Vector2(
            FirstWeek + (WeekWidth * (Weeks - line.Length + week)), float.Lerp(Lowest, Highest, (value - low) / span))).ToArray())];
    }

    void WriteValue(Vector2 at, float value, int line, bool isAbove, bool isLast)
    {
        var text = Filter.GraphType == StatisticsGraphType.WinRate ? Figures.Write(value / 100, "P0") : Figures.Write((int)value);
        var label = Kit.Figure(plot, text, TextAlign.Center, "Value");
        (label.Style, label.Wraps) = (Look.Figure with { Size = isLast && line == 0 ? 23 : 18 }, false);
        label.Tint = line > 0 ? Look.Warning : isLast ? Look.Gain : Look.Text;
        label.Owner.Element!.Place(at, at, new(0.5f, isAbove ? 0 : 1), new(0, isAbove ? 7 : -7), labelSize);
    }

    void WriteDate(WeeklyStats week, float x)
    {
        // Somebody who has been away for a month has no running week.
        var isRunning = Host.Current.Clock.Now.LocalDateTime - week.Date < TimeSpan.FromDays(7);
        var text = isRunning ? Texts.Of("Statistics/This week") : Figures.WriteDay(week.Date);
        var label = Kit.Note(plot, text: text, align: isRunning ? TextAlign.Left : TextAlign.Center, name: "Week");
        label.Wraps = false;
        label.Tint = isRunning ? Look.Text : Look.Quiet;
        label.Owner.Element!.Place(new(x, 0), new(x, 0), new(isRunning ? 0 : 0.5f, 0), new(isRunning ? -28 : 0, 8), new(isRunning ? 170 : 84, 22));
    }
}
