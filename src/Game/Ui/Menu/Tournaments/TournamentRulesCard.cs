namespace Quarvel.Corvane.Interface;

/// <summary>The rules of a tournament in a few words, such as "Salvo" and "Standard, ships keep their distance".</summary>
public sealed class TournamentRulesCard : Component
{
    readonly Label textRuleType;
    readonly Label textFleet;

    TournamentRulesCard(SceneObject card)
    {
        card.Add(new Row { Padding = new(Look.Gap + 4, 6, Look.Gap, 6), Spacing = Look.Gap, Align = new(0, 0.5f) });
        var texts = Kit.Column(card, "Texts", 0).Sized(0, share: 1);
        textRuleType = Kit.Subtitle(texts, text: "", name: "RuleType");
        textFleet = Kit.Note(texts, text: "", name: "Fleet");
    }

    /// <param name="change">What a touch does; without it the card only tells.</param>
    public static TournamentRulesCard Make(SceneObject parent, Action? change = null, string name = "Rules")
    {
        var card = Kit.Tray(parent, name: name).Sized(height: 68);
        var rules = card.Add(new TournamentRulesCard(card));
        if (change is null)
            return rules;
        Kit.Sign(card, Icon.Edit, Look.Foam, 24);
        card.Add(new Button()).Clicked += change;
        return rules;
    }

    public static (string RuleType, string Fleet) Tell(RuleType ruleType, FleetSetupType fleet, bool keepDistance) => (
        LocalizeHelper.Localize(ruleType, LocalizeType.Name),
        LocalizeHelper.Localize(fleet) + (keepDistance ? $", {Texts.Of("Tournaments/ships keep their distance")}" : ""));

    public void Init(RuleType ruleType, FleetSetupType fleet, bool keepDistance) =>
        (textRuleType.Text, textFleet.Text) = Tell(ruleType, fleet, keepDistance);

    public void Init(GameRules rules) => Init(rules.RuleType, rules.FleetSetupType, rules.KeepDistance);
}
