using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>One ship, as large as the screen. Arrows and swipes lead through the fleets, the buttons at the foot through the kinds.</summary>
public sealed class BlueprintCountryOverview : Component, IDragReceiver
{
    const float ArrowHeight = 96;
    const float LeastSwipe = 40;
    static readonly UnitType[] kinds =
        [UnitType.Battleship, UnitType.Carrier, UnitType.Cruiser, UnitType.Submarine, UnitType.Destroyer, UnitType.PatrolBoat];
    static readonly FleetType[] fleets = Enum.GetValues<FleetType>();

    /// <summary>What the player looked at last, also when the window has turned meanwhile.</summary>
    static (UnitType Unit, FleetType Fleet, int Id)? lastShown;
    readonly Dictionary<UnitType, ShipKindButton> kindButtons = [];
    ModelView modelView = null!;
    BlueprintListEntry blueprintEntry = null!;
    Picture imageFlag = null!;
    Label textName = null!;
    Label textState = null!;
    SceneObject variants = null!;
    (Picture Flag, BadgeSum Badge) previous;
    (Picture Flag, BadgeSum Badge) next;

    public required bool IsWide { get; init; }

    /// <summary>Which ship shows next.</summary>
    public static void Choose(Blueprint ship) => lastShown = ship.Key;

    /// <summary>Chooses what the mark on the tab is about: the newest ship, one within reach, or one with a new paint.</summary>
    public static void ChooseNews()
    {
        var owned = Profile.Instance.Blueprints;
        if ((owned.LastOrDefault(static ship => ship.IsNewShip) ?? ShipPurchase.NewWithinReach ?? owned.LastOrDefault(HasNewPaint)) is { } ship)
            Choose(ship);

        static bool HasNewPaint(Blueprint ship) => PaintJobManager.New.Of(ship.UnitType, ship.FleetType, ship.UniqueBattleUnitId).Count > 0;
    }

    /// <summary>Brings all up to date. The player keeps his place.</summary>
    public void Init() => Refresh(0);

    public void SetUniqueBattleUnitId(int id) => Show(Shown with { Id = id }, 0);

    public void OnButtonNextFleet() => ShowFleet(1);
    public void OnButtonPreviousFleet() => ShowFleet(-1);

    /// <summary>Shows a kind of ship, of the nation whose ship of that kind sails in the player's fleet.</summary>
    public void ShowKind(UnitType kind)
    {
        if (kind != Shown.Unit)
            Show(SailingShip(kind), Array.IndexOf(kinds, kind) > Array.IndexOf(kinds, Shown.Unit) ? -1 : 1);
    }

    protected override void Created()
    {
        modelView = Kit.Box(Owner, "Model").Add(new ModelView
        {
            Covered = IsWide ? new Vector4(84, 96, 84, 70) : new Vector4(0, 250, 0, 90),
        });
        // Whoever wants to see more of a ship touches her.
        var ship = Kit.Box(Owner, "Ship");
        ship.Element!.Fill(90, 260, 90, 130);
        ship.Add(new Picture { Tint = Rgba.Clear, TakesTouches = true });
        ship.Add(new Button()).Clicked += static () => ModelViewWindow.ShowWindow(Find(Shown), PaintOf(Find(Shown)));
        Kit.Box(Owner, "Shade").Add(new NightShade());
        BuildHead();
        previous = BuildArrow(Icon.Back, OnButtonPreviousFleet, left: true);
        next = BuildArrow(Icon.Next, OnButtonNextFleet, left: false);
        BuildFoot();
        Profile.On_UnitFleetTypesInFleetSetupChanged += OnLooksChanged;
        ShipPurchase.Completed += Init;
    }

    protected override void Destroyed()
    {
        Profile.On_UnitFleetTypesInFleetSetupChanged -= OnLooksChanged;
        ShipPurchase.Completed -= Init;
    }

    bool IDragReceiver.AcceptsDrag(Vector2 way) => MathF.Abs(way.X) > MathF.Abs(way.Y);
    void IDragReceiver.Dragged(Touch touch) { }

    void IDragReceiver.DragEnded(Touch touch)
    {
        var way = (touch.Position - touch.Start).X / (Owner.Element!.Canvas?.Scale ?? 1);
        if (MathF.Abs(way) < LeastSwipe || WindowManager.WindowIsVisible)
            return;
        if (way < 0)
            OnButtonNextFleet();
        else
            OnButtonPreviousFleet();
    }

    static (UnitType Unit, FleetType Fleet, int Id) Shown => lastShown ??= SailingShip(UnitType.Battleship);

    static Blueprint Find((UnitType Unit, FleetType Fleet, int Id) ship) =>
        Profile.GetBlueprint(ship.Unit, ship.Fleet, ship.Id) ?? new Blueprint(ship.Unit, ship.Fleet, ship.Id);

    static string? PaintOf(Blueprint ship) => Blueprint.GetPreferredPaintJobShortCode(ship.UnitType, ship.FleetType, ship.UniqueBattleUnitId);

    static (UnitType, FleetType, int) SailingShip(UnitType kind)
    {
        var ship = Profile.GetFleetCustomization(Profile.Instance.CurrentFleetSetupType)?.Units.FirstOrDefault(unit => unit.UnitType == kind);
        return (kind, ship?.FleetType ?? FleetType.Neutral, ship?.UniqueBattleUnitId ?? 0);
    }

    static FleetType Neighbour(int way) => fleets[(Array.IndexOf(fleets, Shown.Fleet) + way + fleets.Length) % fleets.Length];

    void OnLooksChanged(FleetSetup fleet) => Init();

    void ShowFleet(int way)
    {
        SoundManager.PlayNextPageClick();
        Show((Shown.Unit, Neighbour(way), 0), -way);
    }

    void Show((UnitType, FleetType, int) ship, int way)
    {
        lastShown = ship;
        Refresh(way);
    }

    void Refresh(int way)
    {
        var ship = Find(Shown);
        imageFlag.Owner.Active = ship.FleetType != FleetType.Neutral;
        imageFlag.Image = FlagOf(ship.FleetType);
        textName.Text = Texts.Of(ship.GetUnitTypeLocalizationKey());
        ShowState(ship.IsNewShip);
        ShowNeighbour(previous, -1);
        ShowNeighbour(next, 1);
        foreach (var (kind, button) in kindButtons)
            button.Show(Find((kind, ship.FleetType, 0)), isChosen: kind == ship.UnitType);
        ShowVariants(ship);
        blueprintEntry.Init(ship);
        modelView.Init(ship, PaintOf(ship), way);
        ShipPurchase.MarkSeen(ship);
        if (!ship.IsNewShip)
            return;
        ship.State = BlueprintState.UnlockedAndWatched;
        Profile.Instance.Blueprints.Save();
    }

    static Image? FlagOf(FleetType fleet) => fleet == FleetType.Neutral ? null : QVHelper.GetCountryFlag(Blueprint.GetCountryCodeForFleet(fleet)!);

    /// <summary>Those that were won whole belong to no nation's six; the player looks for them here all the same.</summary>
    static void ShowAll() => BlueprintsExtendedWindow.ShowWindow(
        [.. Profile.Instance.Blueprints.Where(static ship => ship is { IsUnique: true, IsCompleted: true }), .. Blueprint.GetAllBlueprints()]);

    static void ShowNeighbour((Picture Flag, BadgeSum Badge) side, int way)
    {
        var fleet = Neighbour(way);
        (side.Flag.Image, side.Flag.On) = (FlagOf(fleet), fleet != FleetType.Neutral);
        (side.Badge.UnitType, side.Badge.FleetType) = (Shown.Unit, fleet);
    }

    /// <summary>The nation's own ship, and the special ones beside it.</summary>
    void ShowVariants(Blueprint ship)
    {
        foreach (var button in variants.Children.ToArray())
            button.Destroy();
        var special = BattleUnitIndex.Instance.GetAllDataForFleetAndUnitType(ship.FleetType, ship.UnitType);
        if (special.Count == 0)
            return;
        Add(0, Blueprint.GetLocalizedFleetTypeName(ship.FleetType));
        foreach (var data in special)
            Add(data.Id, data.LocalizedName);

        void Add(int id, string name)
        {
            var button = Kit.OptionButton(
                variants, clicked: () => SetUniqueBattleUnitId(id), text: name, isChosen: id == ship.UniqueBattleUnitId, name: $"Variant{id}");
            Kit.Badge(button.Owner, new BadgeSum
            {
                CompletedBlueprints = true, NewPaintJobs = true, FleetType = ship.FleetType, UnitType = ship.UnitType, UniqueBattleUnitId = id,
            });
        }
    }

    /// <summary>Tells of a ship that has just been won, and then leaves her alone.</summary>
    void ShowState(bool isNew)
    {
        const float seconds = 3;
        Tween.Kill(textState);
        textState.Text = isNew ? Texts.Of("Windows/COMPLETED!") : "";
        if (!isNew)
            return;
        textState.Tint = Look.Gain;
        textState.Owner.PunchScale(new Vector3(0.15f), 0.5f, 6);
        textState.FadeTo(0, 1).After(seconds);
    }

    void BuildHead()
    {
        var head = Kit.Box(Owner, "Head");
        head.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, -16), new(-2 * Look.Margin, 48));
        head.Add(new Row { Spacing = Look.Gap, Stretches = false, Align = new(0, 0.5f) });
        imageFlag = Kit.Picture(head, null, 42, 28, "Flag");
        textName = Kit.Headline(head, text: "", name: "Name").Sized(0, share: 1);
        (textName.Wraps, textName.Overflow) = (false, TextOverflow.Shrink);
        var balances = IsWide ? head : BuildBalancesBelow();
        var boosters = BoosterOverview.Make(balances, "BlueprintView");
        CurrencyDisplay.Add(balances, new FreeBlueprintsDisplay
        {
            Opens = static () =>
            {
                Tracker.Instance.OnBlueprintsBoosterOverviewButtonPressed("UniversalBlueprints");
                BlueprintsInfoWindow.ShowWindow();
            },
        });
        if (!IsWide)
            boosters.SiblingIndex = 1;
        Kit.SquareButton(head, Icon.Flag, static () => SynergyUnitBonusOverview.ShowWindow(Shown.Fleet), "Nation").Explained("Ships of one flag");
        Kit.SquareButton(head, Icon.Grid, ShowAll, "List").Explained("ALL SHIPS");
        InstructionsButton.Make(head, InstructionsPageType.BlueprintsIndex);
        variants = Kit.Box(Owner, "Variants");
        variants.Element!.Place(new(0, 1), new(0, 1), new(0, 1), new(Look.Margin, -72), new(340, 44));
        variants.Add(new Row { Spacing = Look.Gap });
        textState = Kit.Display(Owner, text: "", align: TextAlign.Center, name: "State");
        (textState.Style, textState.Tint, textState.Wraps) = (Look.Display with { Size = 52 }, Look.Gain, false);
        textState.Owner.Element!.Place(new(0, 1), Vector2.One, new(0.5f, 1), new(0, IsWide ? -118 : -126), new(0, 64));
    }

    /// <summary>
    /// In a high window the name of the ship needs all that the buttons leave of the head. Not all balances
    /// have room beside the variants, so the boosters stand below the blueprints.
    /// </summary>
    SceneObject BuildBalancesBelow()
    {
        var balances = Kit.Box(Owner, "Balances");
        balances.Add(new Column { Spacing = 8, Stretches = false, Align = Vector2.One });
        balances.Element!.Place(Vector2.One, Vector2.One, Vector2.One, new(-Look.Margin, -74), new(210, 90));
        return balances;
    }

    (Picture, BadgeSum) BuildArrow(Icon icon, Action clicked, bool left)
    {
        var side = new Vector2(left ? 0 : 1, IsWide ? 0.55f : 0.58f);
        var holder = Kit.Box(Owner, left ? "Previous" : "Next");
        holder.Element!.Place(side, side, side with { Y = 0.5f }, new(left ? Look.Margin : -Look.Margin, 0), new(Look.ButtonHeight, ArrowHeight));
        var button = Kit.SquareButton(holder, icon, clicked, "Arrow");
        button.Owner.Element!.Place(new(0, 1), new(0, 1), new(0, 1), default, new(Look.ButtonHeight, Look.TouchHeight));
        var flag = Kit.Picture(holder, null, name: "Flag");
        flag.Owner.Element!.Place(new(0.5f, 0), new(0.5f, 0), new(0.5f, 0), new(0, 12), new(33, 22));
        return (flag, Kit.Badge(button.Owner, new BadgeSum { CompletedBlueprints = true, NewPaintJobs = true, ShipWithinReach = true }));
    }

    void BuildFoot()
    {
        const float entryWidth = 372;
        var row = Kit.Row(Owner, "Kinds", spacing: 8);
        blueprintEntry = Kit.Box(Owner, "Entry").Add(new BlueprintListEntry { Completed = _ => Refresh(0) });
        var entry = blueprintEntry.Owner.Element!;
        if (IsWide)
        {
            row.Element!.Place(default, new(1, 0), default, new(Look.Margin), new(-entryWidth - Look.Margin - (2 * Look.Margin), 66));
            entry.Place(new(1, 0), new(1, 0), new(1, 0), new(-Look.Margin, Look.Margin), new(entryWidth, BlueprintListEntry.Height));
        }
        else
        {
            row.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, Look.Margin), new(-2 * Look.Margin, 62));
            entry.Place(default, new(1, 0), new(0.5f, 0), new(0, 62 + (2 * Look.Margin)), new(-2 * Look.Margin, BlueprintListEntry.Height));
        }
        foreach (var kind in kinds)
        {
            var button = kindButtons[kind] = Kit.Box(row, kind.ToString()).Sized(0, share: 1).Add(new ShipKindButton());
            button.Owner.Add(new Button()).Clicked += () => ShowKind(kind);
        }
    }
}
