using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The paints for one ship: first the player's own, then by family what he can buy, each with its price. On a high screen they fill rows, on a
/// wide one they are a strip.
/// </summary>
public sealed class PaintJobListController : Component
{
    /// <summary>The side of a swatch where five fill a row, and in a strip.</summary>
    const float SideInRows = 100;
    const float SideInStrip = 84;
    const float HeadingHeight = 26;
    readonly Dictionary<PaintJobCode, PaintJobIcon> icons = [];
    Blueprint? ship;
    PaintJobCode chosen;
    PaintJobCode worn;
    int chosenRow;
    bool isNew;
    RowList? rows;
    ScrollView? strip;

    /// <summary>Raised when the player taps a paint; no code is the ship's own.</summary>
    public event Action<PaintJobCode>? OnPaintJobChanged;

    /// <summary>Raised when a finger comes down on a paint, some time before the tap.</summary>
    public event Action<PaintJobCode>? OnPaintJobTouched;

    public static float StripHeight => HeadingHeight + SideInStrip + 4;

    /// <summary>How many of the paints that the filter allows the ship has, its own one among them.</summary>
    public int VisibleOwnedPaintJobsCount => 1 + OwnedOnes().Count;
    public static int GetMaxCountOfAllColor => 1 + PaintJobFilter.GetFilteredList(PaintJobCode.All).Count();

    /// <summary>Whether paints stand in a strip. The player's place in the list is lost.</summary>
    public void Turn(bool isWide)
    {
        foreach (var child in Owner.Children.ToList())
            child.Destroy();
        (strip, rows) = (isWide ? Kit.Strip(Owner) : null, isWide ? null : Kit.Rows(Owner, cellWidth: SideInRows - 5, spacing: Look.Gap));
        isNew = true;
        DrawContent();
    }

    /// <param name="keepsPlace">Whether the player has been here before, and finds the list as he left it.</param>
    public void Init(Blueprint painted, PaintJobCode tried, PaintJobCode wornNow, bool keepsPlace)
    {
        isNew |= !keepsPlace;
        (ship, chosen, worn) = (painted, tried, wornNow);
        DrawContent();
    }

    public void Choose(PaintJobCode tried, PaintJobCode wornNow)
    {
        (chosen, worn) = (tried, wornNow);
        foreach (var (code, icon) in icons)
            icon.Choose(code == chosen, code == worn);
    }

    /// <summary>The ship's paints count as seen when the player leaves them.</summary>
    public void PopOut() => PaintJobManager.RemoveAllNewPaintJobs(ship!.UnitType, ship.FleetType, ship.UniqueBattleUnitId);

    protected override void Enabled() => DrawContent();

    /// <summary>What is out of view waits until it is seen.</summary>
    void DrawContent()
    {
        if (!IsRunning || ship is null || rows is null && strip is null)
            return;
        icons.Clear();
        rows?.Clear();
        foreach (var group in strip?.Content!.Owner.Children.ToList() ?? [])
            group.Destroy();
        chosenRow = -1;
        AddGroups();
    }

    /// <summary>Brings the paint on the ship into view, when there is something new to see.</summary>
    protected override void LateFrame()
    {
        if (!isNew)
            return;
        isNew = false;
        Canvas.LayOutAll();
        var swatch = icons.GetValueOrDefault(chosen).Alive()?.Owner;
        if (rows is not null && chosenRow >= 0 && swatch is not { ActiveInTree: true })
            rows.ShowRow(chosenRow);
        if (strip is not null && swatch is not null && MathF.Abs(strip.Pose.ToLocal(swatch.Pose.WorldPosition).X) > strip.Owner.Element!.Width / 2)
            strip.JumpTo(swatch.Element!);
    }

    void AddGroups()
    {
        var owned = OwnedOnes();
        AddGroup(Texts.Of("Windows/Your own paints"), null, owned.Prepend(default));
        if (PaintJobFilter.ShowsOnlyOwned)
            return;
        foreach (var family in PaintJobFilter.GetFilteredList(PaintJobCode.All).Except(owned).GroupBy(static paint => paint.Type))
            AddGroup(NameOf(family.Key), new PaintJobData(ship!.UnitType, family.First()).CostInUniBlueprints, family);
    }

    /// <summary>Some hundred paints share their family's name, so each has its number behind it.</summary>
    public static string NameOf(PaintJobCode paint) =>
        paint == default ? Texts.Of("Custom/Default") : $"{NameOf(paint.Type)}\u00A0{paint.Variant + 1}";

    static string NameOf(PaintJobType family) => Texts.Of($"Custom/paintjobFamily_{family}");

    List<PaintJobCode> OwnedOnes() => [.. PaintJobFilter.GetFilteredList(PaintJobCode.All).Where(paint => PaintJobManager.HasPaintJobUnlocked(
        ship!.UnitType, ship.FleetType, ship.UniqueBattleUnitId, paint.ToString()))];

    void AddGroup(string name, int? price, IEnumerable<PaintJobCode> paints)
    {
        if (rows is not null)
        {
            rows.Add(row => BuildHeading(row, name, price), HeadingHeight, isWide: true);
            foreach (var paint in paints)
            {
                if (paint == chosen)
                    chosenRow = rows.Count;
                rows.Add(cell => BuildEntry(cell, paint), SideInRows);
            }
            return;
        }
        var group = Kit.Column(strip!.Content!.Owner, name, 2);
        BuildHeading(Kit.Box(group, "Heading", height: HeadingHeight), name, price);
        var swatches = Kit.Row(group, "Paints", SideInStrip);
        foreach (var paint in paints)
            BuildEntry(Kit.Box(swatches, paint.ToString(), SideInStrip, SideInStrip), paint);
    }

    static void BuildHeading(SceneObject heading, string name, int? price)
    {
        heading.Add(new Row { Spacing = 6, Stretches = false, Align = new Vector2(0, 0.5f) });
        var caption = Kit.Caption(heading, text: name);
        (caption.Wraps, caption.Tint) = (false, price is null ? Look.Quiet : Look.Foam);
        if (price is not { } cost)
            return;
        Kit.Sign(heading, Icon.Blueprint, Look.Text, 18);
        Kit.Caption(heading, text: QVHelper.GetScoreFormat(cost), name: "Price").Tint = Look.Text;
    }

    void BuildEntry(SceneObject cell, PaintJobCode paint)
    {
        cell.Name = paint == default ? "Own" : paint.ToString();
        var place = Kit.Box(cell, "Swatch");
        place.Element!.Fill(3, 3, 3, 3);
        var icon = icons[paint] = place.Add(new PaintJobIcon());
        if (paint == default)
            icon.Init(ship!);
        else
            icon.Init(paint);
        icon.Choose(paint == chosen, paint == worn);
        var badge = paint == default
            ? null : Kit.Badge(cell, new BadgeNewPaintJob(ship!.UnitType, ship.FleetType, ship.UniqueBattleUnitId, paint.ToString()));
        // A neighbour would cover what stands beyond the corner.
        badge?.Owner.Element!.Position = new Vector2(-30, -12);
        var button = place.Add(new Button());
        button.Pressed += () => OnPaintJobTouched?.Invoke(paint);
        button.Clicked += () =>
        {
            SoundManager.PlaySideButtonClick();
            badge?.SetWatched();
            OnPaintJobChanged?.Invoke(paint);
        };
    }
}
