namespace Quarvel.Corvane.Interface;

/// <summary>What was done on the way to the next special ship: a mark for each battle of the day, and one for each day.</summary>
sealed class DailyBattlesMarks : Component
{
    const float Spacing = 6;
    const float Seconds = 0.6f;

    /// <summary>Up to so many stand in one row. More of them are smaller.</summary>
    const int Few = 6;
    const float SmallSize = 38;
    readonly List<DailySingleBattleEntry> battles = [];
    readonly List<DailyCompletedBattleEntry> days = [];
    readonly List<Row> rows = [];
    float side;

    /// <summary>On a wide screen they begin at the left.</summary>
    public void Turn(bool isWide)
    {
        side = isWide ? 0 : 0.5f;
        foreach (var row in rows)
            row.Align = new(side, 0.5f);
    }

    /// <summary>Shows how the player stands, without the last battle when that is still to be told.</summary>
    public void Init(bool withoutLast)
    {
        foreach (var part in Owner.Children.ToArray())
            part.Destroy();
        battles.Clear();
        days.Clear();
        rows.Clear();
        var (mostBattles, mostDays) = (DailyBattlesSettings.MaxDailyBattles, DailyBattlesSettings.MaxDailyCompletedBattles);
        var isFew = mostBattles + mostDays <= Few;
        var both = isFew ? Aligned(Kit.Row(Owner, "Both", spacing: 2 * Look.Margin)) : Owner;
        var marks = MakeGroup("Windows/Battles today");
        for (var battle = 1; battle <= mostBattles; battle++)
        {
            battles.Add(DailySingleBattleEntry.Make(marks, battle, isFew ? DailySingleBattleEntry.Size : SmallSize));
            battles[^1].Init(battle <= DailyBattlesSettings.CurrentDailyBattles - (withoutLast ? 1 : 0));
        }
        marks = MakeGroup("Windows/Days");
        var isDayToTell = withoutLast && DailyBattlesSettings.CurrentDailyBattles == mostBattles;
        for (var day = 1; day <= mostDays; day++)
        {
            days.Add(DailyCompletedBattleEntry.Make(marks, $"Day{day}", isFew ? DailyCompletedBattleEntry.Size : SmallSize));
            days[^1].Init(day <= DailyBattlesSettings.CurrentCompletedDailyBattles - (isDayToTell ? 1 : 0));
        }

        SceneObject MakeGroup(string term)
        {
            var group = Kit.Column(both, "Group", 4);
            var caption = Kit.Caption(group, term, align: isFew || side == 0 ? TextAlign.Left : TextAlign.Center);
            caption.Wraps = false;
            var row = Kit.Row(group, "Marks", isFew ? DailySingleBattleEntry.Size : SmallSize, Spacing);
            return isFew ? row : Aligned(row);
        }
    }

    /// <summary>Lights what the last battle has brought. Answers the seconds from each mark to the next.</summary>
    public IEnumerable<float> TellLast()
    {
        yield return Seconds;
        var fought = DailyBattlesSettings.CurrentDailyBattles;
        if (fought >= 1 && fought <= battles.Count)
            battles[fought - 1].AnimateProgress();
        yield return Seconds;
        if (fought != battles.Count)
            yield break;
        if (DailyBattlesSettings.CurrentCompletedDailyBattles is > 0 and var last && last <= days.Count)
            days[last - 1].AnimateProgress();
        yield return Seconds;
    }

    SceneObject Aligned(SceneObject row)
    {
        rows.Add(row.Get<Row>()!);
        rows[^1].Align = new(side, 0.5f);
        return row;
    }
}
