using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Buys a paint for one ship with universal blueprints. The ship rises by the level that would have brought it.</summary>
public sealed class PurchasePaintJobWindow : Window<PurchasePaintJobWindow, PurchasePaintJobWindow.Offer>
{
    const float ShipHeight = 200;
    Picture imageShip = null!;
    Label textVariant = null!;
    Label textPurchaseDetails = null!;
    PurchasePaintJobButton buttonPurchase = null!;

    public static void ShowWindow(Blueprint ship, PaintJobCode paint, WindowPriority priority = WindowPriority.Alert) =>
        Open(new Offer(ship, paint), priority);

    protected override void Build()
    {
        var body = BuildBody(new WindowSize(new Vector2(0.08f, 0.39f), new Vector2(0.92f, 0.61f)));
        textVariant = Kit.Headline(body, text: "", align: TextAlign.Center, name: "Paint");
        imageShip = Kit.Picture(body, null, height: ShipHeight, name: "Ship");
        textPurchaseDetails = Kit.Text(body, text: "", align: TextAlign.Center, name: "Details");
        buttonPurchase = Kit.Column(body, "Purchase").Add(new PurchasePaintJobButton());
        buttonPurchase.Clicked += OnButtonPurchase;
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Offer request)
    {
        var (price, experience) = (QVHelper.GetScoreFormat(request.Price), request.Ship.Experience);
        textVariant.Text = PaintJobListController.NameOf(request.Paint);
        imageShip.Image = null;
        request.Ship.LoadPerspectiveSprite(this.WhileAlive<Image?>(image =>
        {
            if (Asked == request)
                imageShip.Image = image;
        }), request.Paint);
        textPurchaseDetails.Text = experience.IsMaxExperience
            ? Texts.Of("Windows/Spend {ubp} universal Blueprints on this paint?", ("ubp", price))
            : Texts.Of("Windows/Spend {ubp} universal Blueprints to upgrade the ship to level {lvl}?", ("ubp", price), ("lvl", experience.Level + 1));
        buttonPurchase.Price = request.Price;
        buttonPurchase.Owner.Active = FreeBlueprintCurrency.Amount >= request.Price;
    }

    void OnButtonPurchase()
    {
        var offer = Asked;
        InstantHide();
        if (FreeBlueprintCurrency.Amount < offer.Price)
        {
            SayTooFew();
            return;
        }
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        PaintJobPurchase.Buy(
            offer.Ship, offer.Paint,
            static isSold =>
            {
                ProgressIndicatorWindow.Close(instantly: true);
                if (isSold)
                    SoundManager.PlayPurchaseWithFreeBlueprints();
                else
                    SayTooFew();
            },
            static error =>
            {
                ProgressIndicatorWindow.Close(instantly: true);
                ErrorWindow.ShowWindow(error, null);
            });
    }

    static void SayTooFew() => ErrorWindow.ShowWindow(Texts.Of("System/You don't have enough free blueprints!"));

    public sealed record Offer(Blueprint Ship, PaintJobCode Paint)
    {
        public int Price => new PaintJobData(Ship.UnitType, Paint).CostInUniBlueprints;
    }
}
