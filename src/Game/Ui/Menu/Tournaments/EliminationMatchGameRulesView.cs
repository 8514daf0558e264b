namespace Quarvel.Corvane.Interface;

/// <summary>
/// Here the host of a private tournament chooses its rules. They are not his own ones, which a change leaves as they are. Each choice is stored
/// with the tournament at once.
/// </summary>
public sealed class EliminationMatchGameRulesView : Component
{
    readonly GameRuleCards cards;

    EliminationMatchGameRulesView(SceneObject place)
    {
        cards = new()
        {
            IsWide = false, DistanceSwitched = OnKeepDistanceWasSetByWindow,
            RuleChosen = OnRuleTypeWasSetByWindow, FleetChosen = OnFleetSetupTypeWasSetByWindow,
        };
        cards.BuildShots(place);
        cards.BuildFleet(place);
        cards.BuildDistance(place);
    }

    /// <summary>Whoever shows the rules elsewhere shows them anew.</summary>
    public static event Action? Changed;

    public static EliminationMatchGameRulesView Make(SceneObject parent, string name = "Rules")
    {
        var place = Kit.List(parent, name).Content!.Owner;
        return place.Add(new EliminationMatchGameRulesView(place));
    }

    public void UpdateView()
    {
        if (EliminationMatchData.Current is { } match)
            cards.Show(match.GameRules);
    }

    /// <summary>Brings the chosen shots into view.</summary>
    public void ShowChoice()
    {
        UpdateView();
        if (EliminationMatchData.Current is { } match)
            Owner.GetInParents<ScrollView>()!.JumpTo(cards.CardOf(match.GameRules.RuleType).Element!);
    }

    public void OnFleetSetupTypeWasSetByWindow(FleetSetupType type) => Change(rules => rules.Choose(type));
    public void OnRuleTypeWasSetByWindow(RuleType type) => Change(rules => rules.RuleType = type);

    public void OnKeepDistanceWasSetByWindow(bool isOn)
    {
        if (EliminationMatchData.Current?.GameRules.MustKeepDistance == true)
            ErrorWindow.ShowKeepDistanceRuleLockedWindow(WindowPriority.Alert);
        Change(rules => rules.KeepDistance = isOn || rules.MustKeepDistance);
    }

    /// <summary>The tournament may have been replaced since they were shown.</summary>
    void Change(Action<GameRules> choose)
    {
        if (EliminationMatchData.Current is not { IsHost: true } match)
            return;
        var before = Json.Write(match.Rules);
        choose(match.GameRules);
        if (Json.Write(match.Rules) != before)
            match.ForgetAnswers();
        EliminationMatchData.SaveCurrent();
        UpdateView();
        Changed?.Invoke();
    }
}
