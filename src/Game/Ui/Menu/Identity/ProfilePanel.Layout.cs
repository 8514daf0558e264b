using System.Numerics;
using PortraitFrame = Quarvel.Corvane.Frame;

namespace Quarvel.Corvane.Interface;

public sealed partial class ProfilePanel
{
    const float TileHeight = 168;
    const float PictureSize = 104;
    const float PlateWidth = 112;

    /// <summary>Up to so many times its height, a wide window has room for larger tiles, and for the career beside the prices.</summary>
    const float NearlySquare = 1.25f;

    /// <summary>By how much they are larger there: three rows of two take the whole height.</summary>
    const float Growth = 1.375f;
    static readonly (string Kind, string Term)[] kinds =
    [
        (AdornmentDesign.Frame, "Windows/Frames"), (AdornmentDesign.OuterFrame, "Windows/Wings"), (AdornmentDesign.NamePlate, "Windows/Plates"),
        (AdornmentDesign.Emblem, "Windows/Emblems"),
    ];

    readonly Dictionary<string, RowList> lists = [];
    PlayerPlate plate = null!;
    NormalButton buttonChangeName = null!;
    SceneObject state = null!;
    bool isSquare;

    /// <summary>Stands on a wide screen where the prices will be.</summary>
    PlayerDisplay? career;
    Label textNewOffer = null!;
    Label textOffer = null!;
    Label textBonus = null!;
    TabView tabs = null!;
    DailyRewardedVideoButton gold = null!;

    /// <summary>Three stand beside each other.</summary>
    float TileWidth => IsLandscape ? 132 * Scale : 170;
    float Scale => isSquare ? Growth : 1;

    protected override void Build()
    {
        var screen = Kit.Screen(Owner, "PROFILE");
        var header = screen.Children.First();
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
        plate.Explained(static bubble => PlayerDisplay.Make(bubble).Init());
        var looks = Kit.Row(self, "Ways", Look.ButtonHeight);
        buttonChangeName = Kit.SecondaryButton(looks, "Windows/Name", NameChange.Ask);
        Kit.SecondaryButton(looks, "Windows/Portrait", SelectPortraitWindow.ShowWindow);
        Kit.SecondaryButton(looks, "Windows/Flag", SelectCountryWindow.ShowWindow);
        Kit.SquareButton(looks, Icon.Medal, name: "Medals").Explained("Medals").Owner.Add(new MedalsButton());
        if (!IsLandscape)
            Kit.SquareButton(looks, Icon.Career).Explained("Career/Career").Owner.Add(new ExperienceProgressButton());
        var more = IsLandscape ? Kit.Row(self, "More", Look.ButtonHeight) : header;
        BuildWays(more, header);
        if (IsLandscape)
        {
            MatchHistoryButton.Make(more); // on a high screen the statistics lead there
            // The longest word has the size of all others, in the columns of the plate.
            foreach (var button in self.GetAllInTree<NormalButton>())
                button.Title!.Style = Look.Control with { Size = 21, Spacing = 0.02f };
            var rest = Kit.Space(self);
            rest.Add(new Column());
            career = PlayerDisplay.Make(Kit.Card(rest, name: "Rank"));
            career.LeadOn();
        }
        var things = Kit.Column(panes, "Things");
        things.Add(new LayoutItem { PreferredWidth = 0, PreferredHeight = 0, FlexibleWidth = 1, FlexibleHeight = 1 });
        tabs = Kit.Tabs(things);
        foreach (var (kind, term) in kinds)
            Kit.Badge(tabs.Add(term, pane => BuildList(pane, kind)).Owner, CountNew(kind));
        tabs.Add("Windows/Effects", BuildEffects);
        tabs.Add("Windows/Hits", BuildHits);
        gold = DailyRewardedVideoButton.Make(things, "Profile");
        // On a high screen the price stands below the things, where the thumb is.
        var cart = Kit.Column(IsLandscape ? self : panes, "Cart");
        state = Kit.Row(cart, "State");
        textNewOffer = Kit.Note(state, "Windows/NEW!", name: "NewOffer");
        textNewOffer.Tint = Look.Gold;
        textOffer = Kit.Note(state, text: "", name: "Offer").Sized(0, share: 1);
        textOffer.Owner.Add(new RemainingTimeDisplay(TellOffer));
        textBonus = Kit.Note(state, text: "", name: "Bonus");
        textBonus.Tint = Look.Gold;
        textBonus.Follow(UserEvents.UserEventChristmasBonus.Percent, TellBonus);
        tabs.Opened += () => TellBonus(UserEvents.UserEventChristmasBonus.Percent.Current);
        var balances = Kit.Row(IsLandscape ? header : state, "Balance");
        CurrencyDisplay.Add(balances, new FreeBlueprintsDisplay());
        CurrencyDisplay.Add(balances, new GoldDisplay());
        CurrencyDisplay.Add(balances, new EventCoinsDisplay());
        EventShopForward.Make(header);
        BuildCart(cart);
        BuildUnlocking(cart);
        if (IsLandscape)
            Kit.Box(Owner, "Size").Add(new FollowSize(default, size => Spread(size.X < size.Y * NearlySquare)));
    }

    void Spread(bool square)
    {
        if (square == isSquare)
            return;
        isSquare = square;
        foreach (var list in lists.Values.Append(effects).Append(hits))
            list?.CellWidth = TileWidth;
        foreach (var kind in lists.Keys)
            Fill(kind);
        FillRewards();
        MakeRoomForPrices();
    }

    /// <summary>Fills the cell, with all that stands on it as much larger as the tile is.</summary>
    SceneObject MakeTile(SceneObject cell)
    {
        var tile = Kit.Tray(cell);
        var reach = new Vector2(0.5f / Scale);
        tile.Element!.Place(new Vector2(0.5f) - reach, new Vector2(0.5f) + reach, new(0.5f), default, default);
        tile.Pose.Scale = new Vector3(Scale);
        return tile;
    }

    /// <summary>Effects and hits keep their prices.</summary>
    void TellBonus(int percent)
    {
        textBonus.Owner.Active = percent > 0 && tabs.Chosen < kinds.Length;
        textBonus.Text = $"- {Texts.Of("{percent}", ("percent", percent))}";
    }

    /// <summary>What else is about the player.</summary>
    void BuildWays(SceneObject ways, SceneObject header)
    {
        Way(Icon.Chart, "Statistics/Statistics", () =>
        {
            Tracker.Instance.OnProfilePanelStatisticsButton();
            OpenPanel<StatisticsPanel>();
        });
        Way(Icon.Trophy, "Achievements/Achievements", AchievementsWindow.ShowWindow);
        if (IsLandscape) // a high header is full, and the tab is near
            Sign(Icon.Ranking, "Ranking/Ranking", OpenPanel<LeaderboardPanel>);
        Sign(Icon.Lock, "Settings/Account", () =>
        {
            Tracker.Instance.OnProfilePanelAccountButton();
            OpenSettings<AccountsPage>();
        });
        Sign(Icon.Help, "Settings/Help", static () => InstructionsWindow.ShowWindow(InstructionsPageType.ProfileIndex));

        void Way(Icon icon, string term, Action open)
        {
            if (IsLandscape)
                Kit.SecondaryButton(ways, term, open);
            else
                Sign(icon, term, open);
        }

        void Sign(Icon icon, string term, Action open) =>
            Kit.SquareButton(header, icon, open, term[(term.LastIndexOf('/') + 1)..]).Explained(term);
    }

    void OpenSettings<T>() where T : SettingsPage
    {
        if (Manager?.FindPanel(typeof(MenuPanel)) is not MenuPanel settings)
            return;
        settings.Choose<T>();
        OpenPanel(settings);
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
        // Without a line an account would only get its old name back.
        buttonChangeName.Owner.Active = !BAASManager.OverrideProfileData && !(BAASManager.IsOfflineMode && BAASManager.HasAccount);
        career?.Init();
        textNewOffer.Owner.Active = DecorationOffer.IsNewOfferCycle;
        textOffer.Text = TellOffer();
        gold.Refresh();
        ShowChoice();
        ShowRewards();
    }

    /// <summary>On a wide screen one price needs the room of the career, and two that of the offer, too.</summary>
    void MakeRoomForPrices()
    {
        state.Active = !IsLandscape || isSquare || wishes.Count == 0 || tried is null;
        career?.Owner.Parent!.Active = isSquare || wishes.Count == 0 && tried is null;
    }

    static string TellOffer() => DecorationOffer.NextCycle > Host.Current.Clock.Now.DateTime
        ? Texts.Of("Windows/Next offer in {time}", ("time", QVHelper.GetRemainingTime(DecorationOffer.NextCycle))) : "";

    /// <summary>Puts on the plate what is worn, and over it what is only tried on.</summary>
    void ShowChoice()
    {
        // Another device may have bought it, or a payment without an answer has counted: nobody pays for it again.
        foreach (var owned in wishes.Values.Where(static wish => wish.IsOwned).ToList())
            wishes.Remove(owned.Type);
        plate.SetFrame(Shown(AdornmentDesign.Frame) as PortraitFrame);
        plate.SetOuterFrame(Shown(AdornmentDesign.OuterFrame) as OuterFrame);
        plate.SetNamePlate(Shown(AdornmentDesign.NamePlate) as NamePlate);
        plate.SetEmblem(Shown(AdornmentDesign.Emblem) as Emblem);
        ShowCart();
        foreach (var kind in lists.Keys)
            Fill(kind);
    }

    IDecoration Shown(string kind) => wishes.GetValueOrDefault(kind) ?? WornOf(kind);

    void Fill(string kind)
    {
        var list = lists[kind];
        list.Clear();
        // A laurel lies around the portrait, as wings do.
        if (kind == AdornmentDesign.OuterFrame)
            list.Add(Enum.GetValues<LaurelType>().Where(Profile.HasLaurel), BuildLaurel, TileHeight * Scale);
        var items = DecorationCustomization.GetList().FindAll(item => item.Type == kind);
        // Emblems are no matter of fashion: those that are not offered just now are for sale all the same.
        if (kind == AdornmentDesign.Emblem)
            items.AddRange(Emblem.AllForSale.Where(emblem => !items.Exists(item => item.Id == emblem.Id)));
        list.Add(items, BuildTile, TileHeight * Scale);
    }

    void BuildLaurel(SceneObject cell, LaurelType laurel)
    {
        cell.Name = $"Laurel{laurel}";
        var tile = MakeTile(cell);
        var isWorn = Profile.Instance.ActiveLaurel == laurel;
        Kit.Choose(tile, isWorn);
        var picture = Kit.Box(tile, "Picture");
        picture.Element!.Place(new(0.5f, 1), new(0.5f, 1), new(0.5f, 1), new(0, -6), new(PictureSize));
        ShowFace(picture, isRound: false);
        LaurelDisplay.Make(picture, PictureSize * 0.7f).SetLaurel(laurel);
        Describe(tile, Texts.Of($"Windows/Laurel {laurel}"), isOwned: true, isWorn, cost: 0, Icon.Blueprint);
        tile.Add(new Button()).Clicked += () => Choose(laurel);
    }

    static void ShowFace(SceneObject picture, bool isRound, float size = PictureSize)
    {
        var face = Kit.Picture(picture, null, name: "Face");
        face.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, new((size / 2) + 6));
        face.Mode = isRound ? PictureMode.Disc : PictureMode.Stretched;
        (Profile.Instance.ActiveAvatar ?? new Avatar()).SetAvatar(image => face.Image = image);
    }

    void BuildTile(SceneObject cell, IDecoration item)
    {
        cell.Name = item.Type + item.Id;
        var tile = MakeTile(cell);
        Kit.Choose(tile, Shown(item.Type).Id == item.Id);
        var picture = Kit.Box(tile, "Picture");
        picture.Element!.Place(new(0.5f, 1), new(0.5f, 1), new(0.5f, 1), new(0, -6), new(item is NamePlate ? PlateWidth : PictureSize, PictureSize));
        // What is worn around a portrait is drawn on a field of twice its size.
        if (item is PortraitFrame or OuterFrame)
            ShowFace(picture, item is PortraitFrame { Data.IsRound: true });
        var thing = Kit.Picture(picture, null, name: "Thing");
        var size = item is PortraitFrame or OuterFrame ? PictureSize + 12 : PictureSize;
        thing.Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), default, item is NamePlate ? new Vector2(PlateWidth, 38) : new(size));
        item.LoadOnImageTarget(thing);
        Describe(tile, item.LocalizedTitle, item.IsOwned, IsWorn(item), item.Cost, Icon.Blueprint);
        tile.Add(new Button()).Clicked += () => Choose(item);
        if (item is { IsRotating: true, IsOwned: false })
            MarkRare(tile, item.IsSeasonItem && DecorationOffer.IsChristmasSeason);
        if (item is { IsNew: true, IsOwned: true })
            Kit.Badge(tile, new BadgeDecoration(item) { IsWatchedOnView = true }).Owner.Element!.Position = new(-24, -14);
    }

    /// <summary>It is for sale only for a while.</summary>
    static void MarkRare(SceneObject tile, bool isChristmas)
    {
        var sign = Kit.Sign(tile, isChristmas ? Icon.Snow : Icon.Clock, isChristmas ? Look.Foam : Look.Quiet, 20);
        sign.Owner.Element!.Place(Vector2.One, Vector2.One, Vector2.One, new(-8), new(20));
    }

    /// <summary>The foot of a tile: the name of the thing, and below it how the player stands to it.</summary>
    static void Describe(SceneObject tile, string title, bool isOwned, bool isWorn, int cost, Icon currency)
    {
        var name = Kit.Subtitle(tile, text: title, align: TextAlign.Center, name: "Name");
        (name.Style, name.Overflow, name.Wraps) = (Look.Subtitle with { Size = 20 }, TextOverflow.Shrink, false);
        name.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 30), new(-12, 26));
        var standing = Kit.Row(tile, "Standing", spacing: 6);
        standing.Get<Row>()!.Align = new(0.5f);
        standing.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 7), new(-12, 22));
        if (!isOwned)
            Kit.Sign(standing, currency, Look.Foam, 18);
        var price = Kit.Note(standing, text: isOwned ? Texts.Of(isWorn ? "Windows/Worn" : "Windows/Yours") : QVHelper.GetScoreFormat(cost), name: "Price");
        price.Wraps = false;
        price.Tint = isOwned ? Look.Foam : Look.Gold;
    }
}
