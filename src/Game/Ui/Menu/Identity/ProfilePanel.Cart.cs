namespace Quarvel.Corvane.Interface;

/// <summary>What the player tries on and does not own yet, with one price and one button for all of it.</summary>
public sealed partial class ProfilePanel
{
    const float WishHeight = 56;
    const float WishWidth = 112;
    SceneObject cards = null!;
    PurchaseBar purchase = null!;
    NormalButton buttonGold = null!;

    int Total => wishes.Values.Sum(static wish => wish.Cost);

    void BuildCart(SceneObject parent)
    {
        cards = Kit.Row(parent, "Wishes", WishHeight);
        purchase = PurchaseBar.Make(
            parent, Icon.Blueprint, "Windows/{amount} blueprints are missing", "Balance of universal blueprints", () => Buy(CurrencyType.UniBlueprints), "Buy");
        buttonGold = Kit.SecondaryButton(purchase.Owner, clicked: () => Buy(CurrencyType.Gold), icon: Icon.Gold, name: "BuyWithGold");
        buttonGold.Owner.Get<LayoutItem>()!.FlexibleWidth = 0;
        buttonGold.Explained("Windows/Pay with gold");
    }

    void ShowCart()
    {
        foreach (var old in cards.Children.ToList())
            old.Destroy();
        cards.Active = wishes.Count > 0;
        MakeRoomForPrices();
        foreach (var wish in wishes.Values)
            BuildWish(wish);
        purchase.Show(wishes.Count > 0, Total, FreeBlueprintCurrency.Amount);
        buttonGold.Owner.Active = GoldCurrency.Amount >= Total;
        buttonGold.SetTitle(QVHelper.GetScoreFormat(Total));
    }

    /// <summary>A tap puts it back.</summary>
    void BuildWish(IDecoration wish)
    {
        var card = BuildCard(cards, "Wish" + wish.Type, WishWidth, () => Choose(wish));
        wish.LoadOnImageTarget(Kit.Picture(card, null, WishHeight - 16, WishHeight - 16, "Thing"));
        var price = Kit.Note(card, text: QVHelper.GetScoreFormat(wish.Cost), name: "Price").Sized(share: 1);
        price.Wraps = false;
        price.Tint = Look.Gold;
        Kit.Sign(card, Icon.Close, Look.Quiet, 16);
    }

    static SceneObject BuildCard(SceneObject parent, string name, float width, Action putBack)
    {
        var card = Kit.Hollow(parent, height: WishHeight, name: name).Sized(width);
        card.Get<Plate>()!.TakesTouches = true;
        card.Add(new Row { Padding = new(6, 4, 10, 4), Spacing = 6, Stretches = false, Align = new(0, 0.5f) });
        card.Add(new Button()).Clicked += putBack;
        card.Get<Button>()!.Explained("Windows/Put it back");
        return card;
    }

    void Buy(CurrencyType currency)
    {
        IDecoration[] bought = [.. wishes.Values];
        ProgressIndicatorWindow.ShowWindowPleaseWait(null, null);
        BAASManager.Instance.UnlockDecorationsWithCurrency(currency, bought, consumed =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            if (consumed < 1)
            {
                if (currency == CurrencyType.Gold)
                    ErrorWindow.ShowNotEnoughGoldWindow();
                else
                    ErrorWindow.ShowWindow(Texts.Of("System/You don't have enough free blueprints!"));
                return;
            }
            foreach (var item in bought)
            {
                item.Claim(currency == CurrencyType.Gold ? DurableOwnType.PurchasedWithGold : DurableOwnType.PurchasedWithUniBlueprints);
                if (item is Emblem && currency == CurrencyType.UniBlueprints)
                    Tracker.Instance.OnUnlockEmblemWithUniblueprints(item.Id);
                else
                    Tracker.Instance.OnUnlockDecorationWithCurrency(currency, item.Type, item.Id);
                item.Apply();
                wishes.Remove(item.Type);
            }
            PlayerPrefsWrapper.Save();
            BAASManager.SynchronizeDecorations();
            SoundManager.PlayPurchaseWithFreeBlueprints();
            if (this.Alive() is not null)
                ShowChoice();
        }, static error =>
        {
            ProgressIndicatorWindow.Close(instantly: true);
            ErrorWindow.ShowWindow(error, null);
        });
    }
}
