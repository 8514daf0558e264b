namespace Quarvel.Corvane.Interface;

/// <summary>A gift that lies with the server until the player opens it here.</summary>
public sealed class GiftWindow : PresentWindow<GiftWindow, Gift>
{
    Picture imageGift = null!;
    Label textDescription = null!;
    SceneObject elements = null!;
    PresentGain gold = null!;
    PresentGain blueprints = null!;
    Label textThanks = null!;
    ReachableShipText ship = null!;
    NormalButton buttonClaim = null!;
    NormalButton? buttonWear;

    public static WindowData ShowWindow(Gift gift) => Open(gift);

    /// <summary>None when it has been opened elsewhere. What was opened here, its player may not have read yet.</summary>
    public static WindowData? ShowWindow(Present present) => present.Content.Count > 0 ? ShowWindow(Forms.Read<Gift>(present.Content))
        : Gifts.Unclaimed.Find(gift => gift.Id == present.Id) is { } gift ? ShowWindow(gift) : null;

    protected override void Fill(Gift request)
    {
        var (headline, description) = request.In(Localization.Current.LanguageCode);
        Stage.Title.Text = Markup.Escape(headline ?? Texts.Of("Windows/Something for you"));
        textDescription.Text = Markup.Escape(description ?? "");
        foreach (var old in elements.Children.ToArray())
            old.Destroy();
        Add(GiftType.UniBlueprints, request.Blueprints);
        Add(GiftType.Gold, request.Gold ?? 0);
        Add(GiftType.Emblem, request.Emblem ?? 0);
        imageGift.Image = GiftImages.Box;
        Stage.SetLight(Shine.Warm, 1.3f);
        ShowOpened(Gifts.IsClaimed(request.Id));

        void Add(GiftType type, long value)
        {
            if (value > 0)
                GiftElement.Make(elements, type, value);
        }
    }

    protected override void BuildPresent()
    {
        imageGift = Kit.Picture(Stage.Thing, null, name: "Gift");
        Stage.Caption.Text = Texts.Of("Windows/A gift");
        textDescription = Kit.Text(Stage.Words, text: "", align: TextAlign.Center, name: "Description");
        elements = Kit.Row(Stage.Words, "Elements", spacing: 2 * Look.Margin);
        elements.Get<Row>()!.Align = new(0.5f);
        gold = Stage.AddGain(CurrencyType.Gold);
        blueprints = Stage.AddGain(CurrencyType.UniBlueprints);
        textThanks = Kit.Text(Stage.Words, "Windows/All of it is yours", align: TextAlign.Center, name: "Thanks");
        ship = ReachableShipText.Make(Stage.Words);
        buttonClaim = Kit.PrimaryButton(Stage.Words, "Windows/Claim", Claim);
    }

    void ShowOpened(bool isOpened)
    {
        elements.Active = buttonClaim.Owner.Active = !isOpened;
        textDescription.Owner.Active = !isOpened && textDescription.Text.Length > 0;
        buttonClaim.IsInteractable = true;
        gold.Set(isOpened ? (int)(Asked.Gold ?? 0) : 0);
        blueprints.Set(isOpened ? (int)Asked.Blueprints : 0);
        textThanks.Owner.Active = isOpened;
        textThanks.Text = Texts.Of("Windows/All of it is yours");
        buttonWear ??= Kit.SecondaryButton(CloseButton!.Owner.Parent!, "Career/Put it on", Wear, name: "Wear");
        buttonWear.Owner.Active = isOpened && Asked.Emblem is not null;
        if (isOpened && Asked.Emblem is { } emblem)
            new Emblem(emblem).LoadOnImageTarget(imageGift);
        if (isOpened && Asked.Blueprints > 0)
            ship.Refresh();
        else
            ship.Owner.Active = false;
        CloseButton!.SetTitle(Texts.Of(isOpened ? "Windows/Continue" : "Windows/Later"));
        CloseButton.SetKind(isOpened ? ButtonKind.Action : ButtonKind.Steel);
    }

    /// <summary>Who leaves before the answer has it all the same.</summary>
    void Claim()
    {
        var gift = Asked;
        buttonClaim.IsInteractable = false;
        Gifts.Open(gift, this.WhileAlive(() =>
        {
            if (Owner.Active && Asked.Id == gift.Id)
                ShowOpened(true);
        }), this.WhileAlive<ErrorDetails>(error =>
        {
            buttonClaim.IsInteractable = true;
            ErrorWindow.ShowWindow(error, null);
        }));
    }

    void Wear()
    {
        new Emblem(Asked.Emblem!.Value).Apply();
        buttonWear!.Owner.Active = false;
        textThanks.Text = Texts.Of("Windows/Worn");
    }
}
