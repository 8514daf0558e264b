/*
 * Shows one find as a small card with picture, state word, amount, flag and a two-step bar.
 * Created builds these parts and ends with Refresh, which takes every changing figure from Find.
 * The card does not watch Find, so whoever adds to it has to call Refresh afterwards.
 */
using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>One ship for which plans were found: how many, and how far it has come with them.</summary>
sealed class FoundShipCard : Component
{
    const float BarHeight = 10;
    const int PictureWidth = 400;
    Picture ship = null!;
    Label textAmount = null!;
    Label textState = null!;
    TwoStepProgressBar bar = null!;

    public required ShipFind Find { get; init; }

    /// <summary>Shows what there is by now.</summary>
    public void Refresh()
    {
        ship.Image = Find.Before.Draw(Find.Total, PictureWidth);
        // Found and bonus plans are shown as one sum: 3 found and 2 from a video read "+5".
        textAmount.Text = "+" + QVHelper.GetScoreFormat(Find.Amount + Find.Boost);
        // Completed is tested first, so a new ship that is already complete reads as completed. An
        // empty text also matters below, where it gives the picture the room of the missing word.
        textState.Text = Find.IsCompleted ? Texts.Of("Windows/COMPLETED!") : Find.IsNew ? Texts.Of("Windows/New ship!") : "";
        ship.Owner.Element!.Fill(8, 34, 8, textState.Text.Length > 0 ? 26 : 4); // the word stands above her
        bar.SetBars(Find.ShareBefore, Find.ShareNow);
    }

    protected override void Created()
    {
        Owner.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        ship = Kit.Picture(Owner, null, name: "Ship");
        textAmount = Kit.Figure(Owner, "+0", name: "Amount");
        (textAmount.Tint, textAmount.Style) = (Look.Gain, Look.Figure with { Size = 28 });
        textAmount.Owner.Element!.Place(default, new(1, 0), default, new(14, 20), new(-28, 34));
        textState = Kit.Caption(Owner, text: "", name: "State");
        textState.Tint = Look.Gain;
        textState.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -8), new(-24, 22));
        var flag = Kit.Picture(Owner, QVHelper.GetCountryFlag(Find.Before.CountryCode!), name: "Flag");
        flag.Owner.Element!.Place(new(1, 0), new(1, 0), new(1, 0), new(-14, 28), new(27, 18));
        bar = Kit.Bar(Owner, BarHeight);
        bar.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 10), new(-28, BarHeight));
        this.Explained(Find.Before.GetUnitTypeLocalizationKey());
        // Comes last because it writes to the picture, both labels and the bar.
        Refresh();
    }
}
