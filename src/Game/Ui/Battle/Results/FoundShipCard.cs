using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>One ship for which plans were found: how many, and how far it has come with them.</summary>
sealed class FoundShipCard : Component
{
    const float BarHeight = 10;
    Label textAmount = null!;
    Label textState = null!;
    TwoStepProgressBar bar = null!;
    int shown;

    public required ShipFind Find { get; init; }

    /// <summary>Counts up what came, from where the ship stood.</summary>
    public void Present(float seconds)
    {
        Count(Find.Amount + Find.Boost, seconds);
        bar.DoAnimateBottomFill(Find.ShareBefore, Find.ShareNow, seconds);
        ShowState();
    }

    /// <summary>More has come for this ship since.</summary>
    public void Grow(float seconds)
    {
        Count(Find.Amount + Find.Boost, seconds);
        bar.DoAnimateBottomFill(-1, Find.ShareNow, seconds);
        ShowState();
    }

    protected override void Created()
    {
        Owner.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        var ship = Kit.Picture(Owner, null, name: "Ship");
        ship.Owner.Element!.Fill(8, 34, 8, 4);
        ship.Image = Find.Before.Draw(Find.Total, 400);
        textAmount = Kit.Figure(Owner, "+0", name: "Amount");
        (textAmount.Tint, textAmount.Style) = (Look.Gold, Look.Figure with { Size = 28 });
        textAmount.Owner.Element!.Place(default, new(1, 0), default, new(14, 20), new(-28, 34));
        textState = Kit.Caption(Owner, text: "", name: "State");
        textState.Tint = Look.Gold;
        textState.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -8), new(-24, 22));
        var flag = Kit.Picture(Owner, QVHelper.GetCountryFlag(Find.Before.CountryCode!), name: "Flag");
        flag.Owner.Element!.Place(new(1, 0), new(1, 0), new(1, 0), new(-14, 28), new(27, 18));
        bar = Kit.Bar(Owner, BarHeight);
        bar.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 10), new(-28, BarHeight));
        bar.SetBars(Find.ShareBefore, Find.ShareBefore);
        this.Explained($"unitTypeName_{Find.Before.UnitType}");
    }

    void Count(int amount, float seconds)
    {
        Tween.Whole(this, shown, amount, seconds, value => textAmount.Text = "+" + QVHelper.GetScoreFormat(value));
        shown = amount;
    }

    void ShowState() => textState.Text = Find.IsCompleted ? Texts.Of("Windows/COMPLETED!") : Find.IsNew ? Texts.Of("Windows/NEW!") : "";
}
