/*
 * Tells listeners about changed match settings through static events, each with a method that
 * raises it, since C# lets only the declaring class invoke an event. GameRules.Apply raises fleet,
 * distance and rule type in that order. The events belong to no single match, so a listener stays
 * referenced until it unsubscribes.
 */
namespace Quarvel.Corvane;

public abstract partial class RuleSet
{
    /// <summary>Raised when a screen has applied another rule type.</summary>
    public static event Action<RuleType>? On_RuleTypeChangedCompleted;
    public static event Action<FleetSetupType>? On_FleetSetupTypeChangedCompleted;
    public static event Action<bool>? On_RuleSetExtensionKeepDistanceChangedCompleted;
    public static event Action<int>? On_PreferredRoundLengthChanged;

    public static void RaiseEvent_RuleTypeChangedCompleted(RuleType rType) => On_RuleTypeChangedCompleted?.Invoke(rType);
    public static void RaiseEvent_FleetSetupTypeChangedCompleted(FleetSetupType fsType) => On_FleetSetupTypeChangedCompleted?.Invoke(fsType);

    public static void RaiseEvent_RuleSetExtensionKeepDistanceChangedCompleted(bool isKeepDistance) =>
        On_RuleSetExtensionKeepDistanceChangedCompleted?.Invoke(isKeepDistance);

    public static void RaiseEvent_PreferredRoundLengthChanged(int roundLength) => On_PreferredRoundLengthChanged?.Invoke(roundLength);
}
