using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>One kind of ship on the display: its outline and how many are afloat.</summary>
public sealed class UnitDamageModel : Component
{
    static readonly Rgba gone = Rgba.Parse("#E2362E").WithAlpha(0.75f);
    Picture imageUnit = null!;
    SceneObject imageUnitDestroyed = null!;
    Label textCount = null!;

    public required UnitType UnitType { get; init; }

    /// <summary>Whether picture and count stand beside each other.</summary>
    public bool IsWide { get; init; }
    public int Count { get; private set; }

    public void Reset() => Show(0);
    public void AddUnit() => Show(Count + 1);
    public void DestroyUnit() => Show(Count - 1);

    protected override void Created()
    {
        var picture = Kit.Box(Owner, "Ship");
        imageUnit = Kit.Picture(picture, Host.Current.Assets.Load<Image>($"silSideNeutral{UnitType}"));
        imageUnitDestroyed = Kit.Sign(picture, Icon.Close, gone, 26).Owner;
        textCount = Kit.Figure(Owner, align: TextAlign.Center, name: "Count");
        textCount.Wraps = false;
        if (IsWide)
        {
            picture.Element!.Fill(right: 30);
            textCount.Owner.Element!.Place(new(1, 0), new(1, 1), new(1, 0.5f), default, new(26, 0));
        }
        else
        {
            picture.Element!.Fill(4, 26, 4, 2);
            textCount.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), default, new(0, 26));
        }
        Reset();
    }

    void Show(int afloat)
    {
        Count = Math.Max(0, afloat);
        imageUnit.Tint = Count > 0 ? Rgba.White : Rgba.White.WithAlpha(0.3f);
        imageUnitDestroyed.Active = Count == 0;
        textCount.Text = Count.ToString(CultureInfo.CurrentCulture);
        textCount.Tint = Count > 0 ? Look.Text : Look.Quiet.WithAlpha(0.6f);
    }
}
