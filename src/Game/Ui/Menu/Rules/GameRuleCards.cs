using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>The cards by which somebody chooses shots, fleet and distance. Whoever shows them decides what a choice changes.</summary>
public sealed class GameRuleCards
{
    static readonly RuleType[] mainRules = [RuleType.Streak, RuleType.OneShot, RuleType.Chain, RuleType.Salvo];
    static readonly RuleType[] countedRules = [RuleType.TwoShot, RuleType.ThreeShot, RuleType.FourShot, RuleType.FiveShot, RuleType.SixShot];
    const float FleetHeight = 124;
    readonly Dictionary<RuleType, SceneObject> ruleCards = [];
    readonly Dictionary<RuleType, NormalButton> countButtons = [];
    readonly Dictionary<FleetSetupType, SceneObject> fleetCards = [];
    SceneObject countedCard = null!;
    SceneObject fleets = null!;
    CheckSliderButton sliderKeepDistance = null!;

    /// <summary>Whether they grow to fill the height of a wide screen.</summary>
    public required bool IsWide { get; init; }
    public required Action<RuleType> RuleChosen { get; init; }
    public required Action<FleetSetupType> FleetChosen { get; init; }
    public required Action<bool> DistanceSwitched { get; init; }

    public void Show(GameRules rules)
    {
        foreach (var (rule, card) in ruleCards)
            Kit.Choose(card, rule == rules.RuleType);
        Kit.Choose(countedCard, countedRules.Contains(rules.RuleType));
        foreach (var (rule, button) in countButtons)
            button.SetToggleButton(rule == rules.RuleType);
        foreach (var (type, card) in fleetCards)
            Kit.Choose(card, type == rules.FleetSetupType);
        sliderKeepDistance.IsOn = rules.KeepDistance;
    }

    /// <summary>Hides the rules that cannot be played now.</summary>
    public void Offer(Func<RuleType, bool> isOffered)
    {
        foreach (var (rule, card) in ruleCards)
            card.Active = isOffered(rule);
        countedCard.Active = isOffered(RuleType.TwoShot);
    }

    public SceneObject CardOf(RuleType rule) => ruleCards.GetValueOrDefault(rule) ?? countedCard;
    public SceneObject CardOf(FleetSetupType type) => fleetCards[type];

    public void BuildShots(SceneObject parent)
    {
        Kit.Caption(parent, "SHOTS");
        foreach (var rule in mainRules)
        {
            var card = ruleCards[rule] = Entry(
                parent, rule.ToString(), LocalizeHelper.Localize(rule, LocalizeType.Name),
                LocalizeHelper.Localize(rule, LocalizeType.Descripton));
            card.Add(new Button()).Clicked += () => RuleChosen(rule);
        }
        countedCard = Entry(parent, "Counted", Texts.Of("Several shots"), Texts.Of("So many in each turn"), width: 276);
        var row = Kit.Box(countedCard, "Counts");
        row.Element!.Place(new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(-12, 0), new(270, Look.TouchHeight));
        row.Add(new Row { Spacing = 6 });
        foreach (var rule in countedRules)
        {
            var count = Figures.Write(rule - RuleType.TwoShot + 2);
            countButtons[rule] = Kit.OptionButton(row, text: count, name: rule.ToString(), clicked: () => RuleChosen(rule));
            countButtons[rule].Sized(48);
        }
    }

    public void BuildFleet(SceneObject parent)
    {
        Kit.Caption(parent, "FLEET");
        fleets = Kit.Box(parent, "Fleets");
        fleets.Add(new Row { Spacing = Look.Gap });
        fleets.Add(new Column { Spacing = Look.Gap, On = false });
        fleets.Add(new LayoutItem { FlexibleHeight = IsWide ? 0.5f : 0 });
        foreach (var (type, ship) in new[]
        {
            (FleetSetupType.Standard, UnitType.Carrier), (FleetSetupType.Classic, UnitType.Battleship),
            (FleetSetupType.Russian, UnitType.SeaFortress),
        })
        {
            var card = fleetCards[type] = Kit.Tray(fleets, name: type.ToString());
            card.Sized(height: FleetHeight);
            card.Get<LayoutItem>()!.FlexibleWidth = 1;
            Kit.Picture(card, BattleUnit.SideView(ship), name: "Ship");
            var words = Kit.Column(card, "Words", 0);
            words.Get<Column>()!.Align = new(0.5f);
            Kit.Subtitle(words, text: LocalizeHelper.Localize(type), align: TextAlign.Center, name: "Name").Style = Look.Subtitle with { Size = 20 };
            var count = FleetSetup.DefaultFleetSetup(type).ListUnits.Count;
            Kit.Note(words, text: Texts.Of("{count} ships", ("count", count)), align: TextAlign.Center, name: "Count");
            card.Add(new Button()).Clicked += () => FleetChosen(type);
        }
        StackFleets(false);
    }

    /// <summary>Where there is height to spare, fleets lie one below the other, each as large as the room allows.</summary>
    public void StackFleets(bool isHigh)
    {
        (fleets.Get<Row>()!.On, fleets.Get<Column>()!.On) = (!isHigh, isHigh);
        foreach (var card in fleetCards.Values)
        {
            card.Get<LayoutItem>()!.FlexibleHeight = isHigh ? 1 : 0;
            var (ship, words) = (card.Find("Ship")!.Element!, card.Find("Words")!.Element!);
            if (isHigh)
            {
                ship.Place(default, new(0.5f, 1), new(0.5f), default, new(-2 * Look.Gap));
                words.Place(new(0.5f, 0), Vector2.One, new(0.5f), default, default);
            }
            else
            {
                ship.Fill(10, 52, 10, 6);
                words.Place(default, new(1, 0), new(0.5f, 0), new(0, 4), new(0, 50));
            }
        }
    }

    public void BuildDistance(SceneObject parent)
    {
        var card = Entry(parent, "Keep distance", Texts.Of("Keep distance"), Texts.Of("Ships may not touch each other"), width: 140);
        sliderKeepDistance = Kit.Switch(card, switched: DistanceSwitched);
        sliderKeepDistance.Owner.Element!.Place(new(1, 0.5f), new(1, 0.5f), new(1, 0.5f), new(-14, 0), new(124, Look.TouchHeight));
    }

    /// <summary>A card with a name and a line about it; the width at its right is left free.</summary>
    SceneObject Entry(SceneObject parent, string name, string title, string note, float width = 16)
    {
        var card = Kit.Tray(parent, name: name).Sized(height: 68);
        card.Get<LayoutItem>()!.FlexibleHeight = IsWide ? 0.25f : 0;
        var texts = Kit.Box(card, "Texts");
        texts.Element!.Fill(16, 6, width, 6);
        texts.Add(new Column { Spacing = 0, Align = new(0, 0.5f) });
        var label = Kit.Subtitle(texts, text: title, name: "Name");
        label.Style = Look.Subtitle with { Size = 22 };
        var line = Kit.Note(texts, text: note, name: "Note");
        (line.Wraps, line.Overflow) = (false, TextOverflow.Shrink);
        return card;
    }
}
