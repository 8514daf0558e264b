/*
 * Passes match, network and system news from whoever raises it to whoever has subscribed, so that
 * neither side needs to know the other. Each RaiseEvent method invokes its event directly:
 * handlers run one after another on the caller's thread before the method returns, and with no
 * subscriber nothing happens. An exception in one handler reaches the caller and keeps the later
 * handlers from running. The events are static, so a subscriber is held until it unsubscribes,
 * even across matches.
 */
namespace Quarvel.Corvane;

/// <summary>What happens in a match, for all who want to follow it without knowing its mode.</summary>
public static class Observer
{
    public static event Action<GameSetup>? On_GameStarted;
    /// <summary>
    /// A hit hands over the unit, whereas a miss hands over the tile, as there is no unit to name.
    /// </summary>
    public static event Action<Player, BattleUnit>? On_TurnAction_HitEnemyUnit;
    public static event Action<Player, Tile>? On_TurnAction_Miss;
    public static event Action<FinalResultData>? On_GameOver_ResultsProceeded;
    /// <summary>
    /// The player may be null in this and the next three events, so handlers for changed rules have
    /// to cope with a change that names nobody.
    /// </summary>
    public static event Action<Player?, GameRules>? On_Network_PlayerChangedGameRules;
    public static event Action<Player?, RuleType>? On_Network_PlayerChangedRuleType;
    public static event Action<Player?, bool>? On_Network_PlayerChangedRuleSetExtensionKeepDistance;
    public static event Action<Player?, int>? On_Network_PlayerChangedPreferredRoundLength;
    public static event Action<Player>? On_Network_OpponentSentRematchRequest;
    public static event Action<Player>? On_Network_OpponentIsReady;
    public static event Action? On_Network_OpponentDisconnected;
    public static event Action? On_Network_OpponentReconnected;
    public static event Action? On_Network_Disconnected;
    public static event Action<string, string?>? On_System_ReceivedMessage;

    /// <summary>
    /// Code outside this class can subscribe to an event but not invoke it, which is why each one
    /// has a method like this.
    /// </summary>
    public static void RaiseEvent_GameStarted(GameSetup setup) => On_GameStarted?.Invoke(setup);
    public static void RaiseEvent_TurnActionHitEnemyUnit(Player player, BattleUnit unit) => On_TurnAction_HitEnemyUnit?.Invoke(player, unit);
    public static void RaiseEvent_TurnActionMiss(Player player, Tile tile) => On_TurnAction_Miss?.Invoke(player, tile);
    public static void RaiseEvent_GameOverResultsProceeded(FinalResultData results) => On_GameOver_ResultsProceeded?.Invoke(results);
    public static void RaiseEvent_NetworkPlayerChangedGameRules(Player? player, GameRules gameRules) =>
        On_Network_PlayerChangedGameRules?.Invoke(player, gameRules);
    public static void RaiseEvent_NetworkPlayerChangedRuleType(Player? player, RuleType ruleType) =>
        On_Network_PlayerChangedRuleType?.Invoke(player, ruleType);

    public static void RaiseEvent_NetworkPlayerChangedRuleSetKeepDistance(Player? player, bool isKeepDistance) =>
        On_Network_PlayerChangedRuleSetExtensionKeepDistance?.Invoke(player, isKeepDistance);

    public static void RaiseEvent_NetworkPlayerChangedPreferredRoundLength(Player? player, int lengthRound) =>
        On_Network_PlayerChangedPreferredRoundLength?.Invoke(player, lengthRound);

    public static void RaiseEvent_NetworkOpponentSentRematchRequest(Player player) => On_Network_OpponentSentRematchRequest?.Invoke(player);
    public static void RaiseEvent_NetworkOpponentIsReady(Player player) => On_Network_OpponentIsReady?.Invoke(player);
    public static void RaiseEvent_NetworkOpponentDisconnected() => On_Network_OpponentDisconnected?.Invoke();
    public static void RaiseEvent_NetworkOpponentReconnected() => On_Network_OpponentReconnected?.Invoke();
    public static void RaiseEvent_NetworkDisconnected() => On_Network_Disconnected?.Invoke();
    /// <summary>
    /// Without a second argument the handlers receive null as the sub-message, not an empty text.
    /// </summary>
    public static void RaiseEvent_SystemReceivedMessage(string message, string? subMessage = null) =>
        On_System_ReceivedMessage?.Invoke(message, subMessage);
}
