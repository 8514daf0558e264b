using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>One kind of ship on the display: what it looks like from above, and how many are afloat.</summary>
public sealed class UnitDamageModel : Component
{
    const float CountSize = 26;
    ShipPlan plan = null!;
    Label textCount = null!;

    public required UnitType UnitType { get; init; }

    /// <summary>Whether ship and count stand beside each other.</summary>
    public bool IsWide { get; init; }

    /// <summary>For how many cells there is room.</summary>
    public required Vector2 Room { get; init; }
    public int Count { get; private set; }

    public void Reset() => Show(0);
    public void AddUnit() => Show(Count + 1);
    public void DestroyUnit() => Show(Count - 1);

    protected override void Created()
    {
        var ship = Kit.Box(Owner, "Ship");
        plan = ship.Add(new ShipPlan { UnitType = UnitType, Room = Room });
        textCount = Kit.Figure(Owner, align: TextAlign.Center, name: "Count");
        // Rows differ in height, their figures do not.
        (textCount.Wraps, textCount.Overflow, textCount.Style) = (false, TextOverflow.Visible, Look.Figure with { Size = 18 });
        if (IsWide)
        {
            ship.Element!.Fill(right: CountSize + 4);
            textCount.Owner.Element!.Place(new(1, 0), new(1, 1), new(1, 0.5f), default, new(CountSize, 0));
        }
        else
        {
            ship.Element!.Fill(bottom: CountSize + 2);
            textCount.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), default, new(0, CountSize));
        }
        Reset();
    }

    void Show(int afloat)
    {
        Count = Math.Max(0, afloat);
        plan.IsSunk = Count == 0;
        textCount.Text = Figures.Write(Count);
        textCount.Tint = Count > 0 ? Look.Text : Look.Quiet.WithAlpha(0.6f);
    }
}
