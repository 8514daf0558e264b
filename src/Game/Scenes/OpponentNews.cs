namespace Quarvel.Corvane;

/// <summary>Tells what the player at the other device has changed, until both begin.</summary>
sealed class OpponentNews : Component
{
    protected override void Created()
    {
        Observer.On_Network_PlayerChangedRuleType += OnRuleTypeChanged;
        Observer.On_Network_PlayerChangedRuleSetExtensionKeepDistance += OnKeepDistanceChanged;
        Observer.On_Network_PlayerChangedPreferredRoundLength += OnRoundLengthChanged;
        Observer.On_Network_OpponentIsReady += OnReady;
    }

    protected override void Destroyed()
    {
        Observer.On_Network_PlayerChangedRuleType -= OnRuleTypeChanged;
        Observer.On_Network_PlayerChangedRuleSetExtensionKeepDistance -= OnKeepDistanceChanged;
        Observer.On_Network_PlayerChangedPreferredRoundLength -= OnRoundLengthChanged;
        Observer.On_Network_OpponentIsReady -= OnReady;
    }

    static void OnRuleTypeChanged(Player? opponent, RuleType rules) =>
        Tell("System/{name} changed rule to {rule}", opponent, ("rule", LocalizeHelper.Localize(rules, LocalizeType.Name)));

    static void OnKeepDistanceChanged(Player? opponent, bool keepsDistance) =>
        Tell(keepsDistance ? "System/{name} wants ships to keep their distance" : "System/{name} lets ships touch", opponent);

    static void OnRoundLengthChanged(Player? opponent, int length)
    {
        if (opponent is { IsMe: false })
            Tell("System/{name} changed personal round length to {length}. New round length is now {avgLength}", opponent,
                ("length", length), ("avgLength", GameSetup.Instance.GetRoundLength()));
    }

    /// <summary>True until the match begins, so the chat does not keep it.</summary>
    static void OnReady(Player opponent) => Notices.Show(Write("System/{name} is ready!", opponent), isOfScene: true);

    static void Tell(string term, Player? opponent, params ReadOnlySpan<(string, object?)> values) =>
        Observer.RaiseEvent_SystemReceivedMessage(Write(term, opponent, values));

    static string Write(string term, Player? opponent, params ReadOnlySpan<(string, object?)> values) => Texts.Of(
        term, [("name", Markup.Escape(RadioSilenceManager.GetEncryptedNameIfRadioSilent(opponent?.PlayerData.Name ?? ""))), .. values]);
}
