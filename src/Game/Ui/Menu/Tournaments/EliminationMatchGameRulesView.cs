namespace Quarvel.Corvane.Interface;

/// <summary>The rules of a private tournament, which are not the player's own ones.</summary>
// Waits for tournaments
public sealed class EliminationMatchGameRulesView : Component
{
    public void Init(GameRules rules) { }
    public void UpdateView() { }
    public void OnFleetSetupTypeWasSetByWindow(FleetSetupType type) { }
    public void OnRuleTypeWasSetByWindow(RuleType type) { }
    public void OnKeepDistanceWasSetByWindow(bool isOn) { }
}
