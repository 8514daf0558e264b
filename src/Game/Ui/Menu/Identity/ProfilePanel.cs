using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Who the player is: his plate, large, and beside it what he can wear on it. A tap tries a thing on at once; what is his he wears from then
/// on, the rest is paid together.
/// </summary>
public sealed class ProfilePanel : Panel, IKeepsState
{
    /// <summary>Up to so many times its height, a wide window has room for larger tiles, and for the career beside the prices.</summary>
    const float NearlySquare = 1.25f;

    /// <summary>By how much they are larger there: three rows of two take the whole height.</summary>
    const float Growth = 1.375f;

    /// <summary>By how much they are smaller where a low window offers gold below them: two rows then show with their prices.</summary>
    const float Shrinkage = 0.95f;
    const float LowWindow = 620;
    PlayerPlate plate = null!;
    NormalButton buttonChangeName = null!;
    SceneObject state = null!;
    Vector2 room;

    /// <summary>Stands on a wide screen where the prices will be.</summary>
    PlayerDisplay? career;
    Label textNewOffer = null!;
    Label textOffer = null!;
    Label textBonus = null!;
    TabView tabs = null!;
    AdornmentShop adornments = null!;
    EventShop eventShop = null!;
    DailyRewardedVideoButton gold = null!;

    public override string? TrackingId => "Profile";

    /// <summary>What is tried on stays on when the window turns.</summary>
    object IKeepsState.State
    {
        get => new TriedOn(adornments.Wishes, eventShop.Tried);
        set
        {
            var before = (TriedOn)value;
            (adornments.Wishes, eventShop.Tried) = (before.Wishes, before.Reward);
            adornments.Show();
            eventShop.Show();
        }
    }

    /// <summary>News may lead to what the player can change about himself.</summary>
    public static void Link()
    {
        foreach (var name in (string[])["PortraitWindow", nameof(SelectPortraitWindow)])
            WindowManager.LinkedWindows[name] = static _ => SelectPortraitWindow.ShowWindow(WindowPriority.Alert);
        foreach (var name in (string[])["CountryWindow", nameof(SelectCountryWindow)])
            WindowManager.LinkedWindows[name] = static _ => SelectCountryWindow.ShowWindow(WindowPriority.Alert);
        WindowManager.LinkedWindows["EmblemListWindow"] = static _ => Open(AdornmentDesign.Emblem);
    }

    public static void OpenEventShop() => Open(AdornmentShop.Kinds.Count);

    static void Open(string kind) => Open(AdornmentShop.Kinds.Index().First(known => known.Item.Kind == kind).Index);

    static void Open(int tab)
    {
        if (StartInterfaceManager.GetPanel(typeof(ProfilePanel)) is not ProfilePanel profile)
            return;
        profile.tabs.Open(tab);
        if (CurrentPanel != profile)
            StartInterfaceManager.OpenPanel(profile);
    }

    public override void PopIn(Action? callback = null)
    {
        MainNavBar.Show();
        FleetRepresentator.ShowFleet(false);
        Refresh();
        base.PopIn(callback);
    }

    /// <summary>Others, and his other devices, then see what he has chosen.</summary>
    public override void PopOut(Action? callback = null)
    {
        BAASManager.SynchronizeDecorations();
        (adornments.Wishes, eventShop.Tried) = ([], null);
        base.PopOut(callback);
    }

    protected override void Enabled()
    {
        BAASManager.On_LocalDataUpdated += Refresh;
        DecorationOffer.Changed += Refresh;
        Profile.On_ProfileAvatarChanged += OnAvatarChanged;
    }

    protected override void Disabled()
    {
        BAASManager.On_LocalDataUpdated -= Refresh;
        DecorationOffer.Changed -= Refresh;
        Profile.On_ProfileAvatarChanged -= OnAvatarChanged;
    }

    /// <summary>Frames and wings are shown around the player's face.</summary>
    void OnAvatarChanged(Avatar avatar) => adornments.Show();

    public void Choose(IDecoration item) => adornments.Choose(item);
    public void Choose(IEventReward reward) => eventShop.Choose(reward);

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
        adornments = things.Add(new AdornmentShop(plate, IsLandscape));
        adornments.BuildLists(tabs);
        eventShop = things.Add(new EventShop(plate, IsLandscape));
        eventShop.BuildLists(tabs);
        gold = DailyRewardedVideoButton.Make(things, "Profile");
        // On a high screen the price stands below the things, where the thumb is.
        var cart = Kit.Column(IsLandscape ? self : panes, "Cart");
        state = Kit.Row(cart, "State");
        textNewOffer = Kit.Note(state, "Windows/NEW!", name: "NewOffer");
        textNewOffer.Tint = Look.Gold;
        textOffer = Kit.Note(state, text: "", name: "Offer").Sized(0, share: 1);
        textOffer.Owner.Add(new RemainingTimeDisplay(TellOffer));
        if (DecorationOffer.DaysCycle is > 0 and var days)
            textOffer.Explained(bubble => Kit.Note(bubble, text: Texts.Of("Windows/New adornments every {days} days", ("days", days))));
        textBonus = Kit.Note(state, text: "", name: "Bonus");
        textBonus.Tint = Look.Gold;
        textBonus.Follow(UserEventChristmasBonus.Percent, TellBonus);
        tabs.Opened += () => TellBonus(UserEventChristmasBonus.Percent.Current);
        var balances = Kit.Row(IsLandscape ? header : state, "Balance");
        CurrencyDisplay.Add(balances, new FreeBlueprintsDisplay());
        CurrencyDisplay.Add(balances, new GoldDisplay());
        CurrencyDisplay.Add(balances, new EventCoinsDisplay());
        EventShopForward.Make(header);
        adornments.BuildCart(cart);
        eventShop.BuildUnlocking(cart);
        adornments.PricesChanged += MakeRoomForPrices;
        eventShop.PricesChanged += MakeRoomForPrices;
        if (IsLandscape)
            Kit.Box(Owner, "Size").Add(new FollowSize(default, size =>
            {
                room = size;
                Spread();
            }));
    }

    bool IsSquare => IsLandscape && room.X < room.Y * NearlySquare;

    void Spread()
    {
        var scale = IsSquare ? Growth : IsLandscape && room.Y < LowWindow && gold.Owner.Active ? Shrinkage : 1;
        adornments.Enlarge(scale);
        eventShop.Enlarge(scale);
        MakeRoomForPrices();
    }

    /// <summary>Effects and hits keep their prices.</summary>
    void TellBonus(int percent)
    {
        textBonus.Owner.Active = percent > 0 && tabs.Chosen < AdornmentShop.Kinds.Count;
        textBonus.Text = $"−{Texts.Of("{percent}", ("percent", percent))}";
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

    void Refresh()
    {
        plate.Init(Profile.GetPlayerData(forceTotalWinAndLosses: true), GameType.None);
        // Without a line an account would only get its old name back.
        buttonChangeName.Owner.Active = !BAASManager.OverrideProfileData && !(BAASManager.IsOfflineMode && BAASManager.HasAccount);
        career?.Init();
        textNewOffer.Owner.Active = DecorationOffer.IsNewOfferCycle;
        textOffer.Text = TellOffer();
        gold.Refresh();
        Spread();
        adornments.Show();
        eventShop.Show();
    }

    /// <summary>On a wide screen one price needs the room of the career, and two that of the offer, too.</summary>
    void MakeRoomForPrices()
    {
        state.Active = !IsLandscape || IsSquare || !adornments.HasPrice || !eventShop.HasPrice;
        career?.Owner.Parent!.Active = IsSquare || !adornments.HasPrice && !eventShop.HasPrice;
    }

    static string TellOffer() => DecorationOffer.NextCycle > Host.Current.Clock.Now.DateTime
        ? Texts.Of("Windows/Next offer in {time}", ("time", QVHelper.GetRemainingTime(DecorationOffer.NextCycle))) : "";

    sealed record TriedOn(IReadOnlyList<IDecoration> Wishes, IEventReward? Reward);
}
