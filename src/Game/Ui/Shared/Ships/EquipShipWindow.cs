namespace Quarvel.Corvane.Interface;

/// <summary>Every place in the player's fleets that a ship can take, and who sails there now. What he changes, he can take back.</summary>
public sealed class EquipShipWindow : Window<EquipShipWindow, EquipShipWindow.Wish>
{
    const float RowHeight = 84;
    RowList list = null!;

    /// <param name="trackingLocation">Which screen it is, for analytics.</param>
    public static void ShowWindow(
        Blueprint ship, WindowPriority priority = WindowPriority.None, string trackingLocation = "BlueprintView") =>
        Open(new Wish(ship, trackingLocation), priority);

    protected override void Build()
    {
        var body = BuildBody(WindowSize.MediumLarge);
        Kit.Headline(body, "Windows/Where shall she sail?", align: TextAlign.Center);
        MainList = list = Kit.Rows(body);
        BuildButtons(body, count: 0);
    }

    protected override void Fill(Wish request) => DrawContent();

    void DrawContent()
    {
        list.Clear();
        foreach (var (composition, places) in PlacesFor(Asked.Ship))
        {
            foreach (var place in places)
                list.Add(row => BuildRow(row, composition, place), RowHeight);
        }
    }

    /// <summary>Whether the ship sails in the first fleet that has a place for one of her kind.</summary>
    public static bool IsSailing(Blueprint ship) => PlacesFor(ship).FirstOrDefault().Places?.Any(place => place.Ship == ship.Key) == true;

    static IEnumerable<(FleetSetupType Composition, UnitCustomization[] Places)> PlacesFor(Blueprint ship) => Compositions()
        .Select(composition => (composition,
            Profile.GetFleetCustomization(composition)!.Units.Where(unit => unit.UnitType == ship.UnitType).ToArray()))
        .Where(static fleet => fleet.Item2.Length > 0);

    /// <summary>The fleet with which the player sails now comes first.</summary>
    static IEnumerable<FleetSetupType> Compositions()
    {
        var current = Profile.Instance.CurrentFleetSetupType;
        return ((FleetSetupType[])[FleetSetupType.Standard, FleetSetupType.Classic, FleetSetupType.Russian]).OrderBy(type => type != current);
    }

    void BuildRow(SceneObject row, FleetSetupType composition, UnitCustomization place)
    {
        Kit.DressEntry(row);
        row.Name = $"{composition}{place.UnitId}";
        var (unit, id, sailing) = (place.UnitType, place.UnitId, new Blueprint(place.UnitType, place.FleetType, place.UniqueBattleUnitId));
        var picture = Kit.Picture(row, null, 120, 60, "Ship");
        sailing.LoadPerspectiveSprite(image => picture.Alive()?.Image = image, PaintJobCode.Read(place.ShortCodePaintJob));
        var texts = Kit.Column(row, "Texts", 2).Sized(0, share: 1);
        // Where several of a kind sail, their places count from 1.
        var fleet = Texts.Of("{name} fleet", ("name", LocalizeHelper.Localize(composition))) + (id > 0 ? $" · {id}" : "");
        Kit.Subtitle(texts, text: fleet, name: "Fleet").Wraps = false;
        // A ship of no nation goes by its kind, as a special one by its name.
        var isNational = !sailing.IsUnique && sailing.FleetType != FleetType.Neutral;
        Kit.Note(texts, text: isNational ? sailing.GetLocalizedFleetTypeName() : sailing.GetLocalizedUnitTypeName(), name: "Nation").Wraps = false;
        if (Asked.Before.ContainsKey((composition, id)))
        {
            Button("Windows/UNDO", ButtonKind.Steel, () =>
            {
                Asked.Before.Remove((composition, id), out var before);
                Equip(before.FleetType, before.Id);
            });
        }
        else if (sailing.IsSameShip(Asked.Ship))
            Kit.Sign(row, Icon.Check, Look.Foam).Explained("Windows/Sails here");
        else
        {
            Button("Windows/EQUIP", composition == Profile.Instance.CurrentFleetSetupType && id < 2 ? ButtonKind.Action : ButtonKind.Steel, () =>
            {
                Asked.Before[(composition, id)] = (sailing.FleetType, sailing.UniqueBattleUnitId);
                Equip(Asked.Ship.FleetType, Asked.Ship.UniqueBattleUnitId);
            });
        }

        void Button(string term, ButtonKind kind, Action clicked)
        {
            var button = Kit.SecondaryButton(row, term, clicked).Sized(130);
            button.Owner.Get<LayoutItem>()!.FlexibleWidth = 0;
            button.SetKind(kind);
        }

        void Equip(FleetType fleet, int uniqueBattleUnitId)
        {
            ShipLooks.Equip(composition, unit, id, fleet, uniqueBattleUnitId);
            Tracker.Instance.OnUnitChanged(Asked.TrackingLocation);
            DrawContent();
        }
    }

    /// <param name="Ship">That wants a place.</param>
    public sealed record Wish(Blueprint Ship, string TrackingLocation)
    {
        /// <summary>Who sailed in each place that was changed in this window.</summary>
        internal Dictionary<(FleetSetupType, int), (FleetType FleetType, int Id)> Before { get; } = [];
    }
}
