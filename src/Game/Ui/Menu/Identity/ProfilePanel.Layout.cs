using System.Numerics;
using PortraitFrame = Quarvel.Corvane.Frame;

namespace Quarvel.Corvane.Interface;

public sealed partial class ProfilePanel
{
    const float TileWidth = 128;
    const float TileHeight = 156;
    const float PictureSize = 96;
    static readonly (string Kind, string Term)[] kinds =
    [
        (AdornmentDesign.Frame, "Windows/Frames"), (AdornmentDesign.OuterFrame, "Windows/Wings"), (AdornmentDesign.NamePlate, "Windows/Plates"),
        (AdornmentDesign.Emblem, "Windows/Emblems"),
    ];

    readonly Dictionary<string, RowList> lists = [];
    PlayerPlate plate = null!;
    Label textOffer = null!;
    Label textMissing = null!;
    NormalButton buttonBuy = null!;

    protected override void Build()
    {
        var screen = Kit.Screen(Owner, "PROFILE");
        var balances = Kit.Row(screen.Children.First(), "Balance");
        CurrencyDisplay.Add(balances, new FreeBlueprintsDisplay());
        CurrencyDisplay.Add(balances, new EventCoinsDisplay());
        var panes = Kit.Box(screen, "Panes").Sized(share: 1);
        if (IsLandscape)
            panes.Add(new Row { Spacing = 2 * Look.Margin });
        else
            panes.Add(new Column { Spacing = Look.Gap });
        var self = Kit.Column(panes, "Self");
        if (IsLandscape)
            self.Add(new LayoutItem { PreferredWidth = 0, FlexibleWidth = 1 });
        plate = PlayerPlate.Make(self, scale: IsLandscape ? 1.6f : 1.7f);
        plate.Owner.Sized(height: PlayerPlate.Height * (IsLandscape ? 1.6f : 1.7f));
        var ways = Kit.Row(self, "Ways", Look.ButtonHeight);
        Kit.SecondaryButton(ways, "Windows/Name", NameChange.Ask);
        Kit.SecondaryButton(ways, "Windows/Portrait", SelectPortraitWindow.ShowWindow);
        Kit.SecondaryButton(ways, "Windows/Flag", SelectCountryWindow.ShowWindow);
        if (IsLandscape)
            Kit.Space(self);
        textOffer = Kit.Note(self, text: "", name: "Offer");
        textMissing = Kit.Note(self, text: "", name: "Missing");
        textMissing.Tint = Look.Warning;
        buttonBuy = Kit.PrimaryButton(self, "Windows/Buy and wear", Buy, name: "Buy");
        BuildUnlocking(self);
        var things = Kit.Column(panes, "Things");
        things.Add(new LayoutItem { PreferredWidth = 0, PreferredHeight = 0, FlexibleWidth = 1, FlexibleHeight = 1 });
        var tabs = Kit.Tabs(things);
        foreach (var (kind, term) in kinds)
            Kit.Badge(tabs.Add(term, pane => BuildList(pane, kind)).Owner, CountNew(kind));
        tabs.Add("Windows/Effects", BuildEffects);
        tabs.Add("Windows/Hits", BuildHits);
    }

    static BadgeSum CountNew(string kind) => new()
    {
        Frames = kind == AdornmentDesign.Frame, OuterFrames = kind == AdornmentDesign.OuterFrame, NamePlates = kind == AdornmentDesign.NamePlate,
        Emblems = kind == AdornmentDesign.Emblem,
    };

    void BuildList(SceneObject pane, string kind)
    {
        lists[kind] = Kit.Rows(pane, cellWidth: TileWidth, spacing: Look.Gap);
        Fill(kind);
    }

    void Refresh()
    {
        plate.Init(Profile.GetPlayerData(forceTotalWinAndLosses: true), GameType.None);
        var days = (int)Math.Ceiling((DecorationOffer.NextCycle - Host.Current.Clock.Now.LocalDateTime).TotalDays);
        textOffer.Text = days > 0 ? Texts.Of("Windows/New ones in days: {days}", ("days", days)) : "";
        textOffer.Owner.Active = textOffer.Text.Length > 0;
        ShowChoice();
        ShowRewards();
    }

    /// <summary>Puts on the plate what is worn, and over it what is only tried on.</summary>
    void ShowChoice()
    {
        plate.SetFrame(Shown(AdornmentDesign.Frame) as PortraitFrame);
        plate.SetOuterFrame(Shown(AdornmentDesign.OuterFrame) as OuterFrame);
        plate.SetNamePlate(Shown(AdornmentDesign.NamePlate) as NamePlate);
        plate.SetEmblem(Shown(AdornmentDesign.Emblem) as Emblem);
        var missing = Total - FreeBlueprintCurrency.Amount;
        buttonBuy.Owner.Active = wishes.Count > 0 && missing <= 0;
        buttonBuy.SetTitle(Texts.Of("Windows/Buy and wear for {amount}", ("amount", QVHelper.GetScoreFormat(Total))));
        textMissing.Text = Texts.Of("Windows/You need {amount} more universal blueprints.", ("amount", QVHelper.GetScoreFormat(missing)));
        textMissing.Owner.Active = wishes.Count > 0 && missing > 0;
        foreach (var kind in lists.Keys)
            Fill(kind);
    }

    IDecoration Shown(string kind) => wishes.GetValueOrDefault(kind) ?? WornOf(kind);

    void Fill(string kind)
    {
        var list = lists[kind];
        list.Clear();
        list.Add(DecorationCustomization.GetList().Where(item => item.Type == kind), BuildTile, TileHeight);
    }

    void BuildTile(SceneObject cell, IDecoration item)
    {
        cell.Name = item.Type + item.Id;
        var tile = Kit.Tray(cell);
        tile.Element!.Fill();
        Kit.Choose(tile, Shown(item.Type).Id == item.Id);
        var picture = Kit.Box(tile, "Picture");
        picture.Element!.Place(new(0.5f, 1), new(0.5f, 1), new(0.5f, 1), new(0, -6), new(item is NamePlate ? TileWidth - 20 : PictureSize, PictureSize));
        if (item is PortraitFrame or OuterFrame)
        {
            // What is worn around a portrait is drawn on a field of twice its size.
            var face = Kit.Picture(picture, null, name: "Face");
            face.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new(PictureSize / 2 + 6));
            face.Mode = item is PortraitFrame { Data.IsRound: true } ? PictureMode.Disc : PictureMode.Stretched;
            (Profile.Instance.ActiveAvatar ?? new Avatar()).SetAvatar(image => face.Image = image);
        }
        var thing = Kit.Picture(picture, null, name: "Thing");
        var size = item is PortraitFrame or OuterFrame ? PictureSize + 12 : PictureSize;
        thing.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, item is NamePlate ? new Vector2(TileWidth - 24, 38) : new(size));
        item.LoadOnImageTarget(thing);
        Describe(tile, item.LocalizedTitle, item.IsOwned, IsWorn(item), item.Cost);
        tile.Add(new Button()).Clicked += () => Choose(item);
        if (item is { IsNew: true, IsOwned: true })
            Kit.Badge(tile, new BadgeDecoration(item) { IsWatchedOnView = true }).Owner.Element!.Position = new(-24, -14);
    }

    /// <summary>The foot of a tile: the name of the thing, and below it how the player stands to it.</summary>
    static void Describe(SceneObject tile, string title, bool isOwned, bool isWorn, int cost)
    {
        var name = Kit.Subtitle(tile, text: title, align: TextAlign.Center, name: "Name");
        (name.Style, name.Overflow, name.Wraps) = (Look.Subtitle with { Size = 18 }, TextOverflow.Shrink, false);
        name.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 28), new(-12, 24));
        var standing = isOwned ? Texts.Of(isWorn ? "Windows/Worn" : "Windows/Yours") : QVHelper.GetScoreFormat(cost);
        var price = Kit.Note(tile, text: standing, align: TextAlign.Center, name: "Price");
        price.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 6), new(-12, 22));
        price.Tint = isOwned ? Look.Foam : Look.Gold;
    }
}
