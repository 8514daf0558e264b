namespace Quarvel.Corvane.Interface;

/// <summary>
/// Invites the player to another way to play, for a reward. Once he has played such a match, the results offer what he has earned.
/// </summary>
public sealed class TryOtherGameModeView : Component
{
    /// <summary>Beside other things; below them it takes all the width that there is.</summary>
    public const float Width = 300;
    const float ButtonWidth = 190;
    readonly Label textDescription;
    readonly Label textReward;
    readonly NormalButton button;
    readonly Action leave;
    GameType sourceGameType;
    CallToActionType activeType;
    bool isClaim;

    TryOtherGameModeView(SceneObject card, bool isWide, Action leave)
    {
        this.leave = leave;
        // Below the boards there is more room beside the words than under them.
        var parts = isWide ? card : Kit.Row(card, "Parts", spacing: Look.Margin);
        var words = Kit.Column(parts, "Words").Sized(isWide ? null : 0, share: 1);
        words.Get<Column>()!.Align = new(0.5f);
        textDescription = Kit.Subtitle(words, text: "", align: isWide ? TextAlign.Center : TextAlign.Left, name: "Description");
        textReward = Kit.Note(words, text: "", align: textDescription.Align, name: "Reward");
        textReward.Tint = Look.Gain;
        button = Kit.SecondaryButton(parts, "PLAY", OnButton, name: "Try");
        if (!isWide)
            button.Sized(ButtonWidth, share: 0);
    }

    public bool IsVisible => Owner.Active;

    /// <param name="leave">Leads from the results to the menu.</param>
    public static TryOtherGameModeView Make(SceneObject parent, bool isWide, Action leave)
    {
        var card = Kit.Card(parent, isWide ? Width : null, name: "Other mode");
        return card.Add(new TryOtherGameModeView(card, isWide, leave));
    }

    /// <summary>Shows what is due after a match of this type; mostly nothing. A reward comes before the next invitation.</summary>
    public void Init(GameType played)
    {
        sourceGameType = played;
        Owner.Active = false;
        if (CallToActionHelper.GetPendingRewardType() is not CallToActionType.None and var earned)
        {
            sourceGameType = CallToActionHelper.GetCTASourceGameType(played);
            ShowClaimView(earned);
        }
        else if (!RemoteConfigManager.DisableTryOtherGameModesView
            && CallToActionHelper.GetCallToAction(played) is not CallToActionType.None and var invitation
            && CallToActionNavigator.LeadsTo(invitation))
            ShowIncentiveView(invitation);
    }

    void ShowIncentiveView(CallToActionType type)
    {
        Show(type, GetCTADescriptionKey(type, sourceGameType), GetRewardDescriptionKey(type));
        CallToActionHelper.MarkCTAShown(type);
        Tracker.Instance.OnCTAEvent(sourceGameType, type, "show");
    }

    void ShowClaimView(CallToActionType type)
    {
        isClaim = true;
        Show(type, GetClaimHeadlineKey(type), GetClaimRewardDescriptionKey(type));
        button.SetTitle(Texts.Of("Take the reward"));
    }

    void Show(CallToActionType type, string description, string reward)
    {
        activeType = type;
        Owner.Active = true;
        textDescription.Text = Texts.Of(description);
        textReward.Text = Texts.Of(reward, ("currency", CallToActionHelper.GetRewardAmount(type)));
    }

    void OnButton()
    {
        if (isClaim)
            OnButtonClaimReward(activeType);
        else
            OnButtonStartCTA(activeType);
    }

    void OnButtonStartCTA(CallToActionType type)
    {
        button.IsInteractable = false;
        CallToActionHelper.MarkCTAStarted(type, sourceGameType);
        Tracker.Instance.OnCTAEvent(sourceGameType, type, "start");
        CallToActionNavigator.SetPendingNavigation(type);
        leave();
    }

    /// <summary>The player may have left the results when the answer comes; it counts all the same.</summary>
    void OnButtonClaimReward(CallToActionType type)
    {
        button.IsInteractable = false;
        BAASManager.Instance.AwardCallToActionCurrency(type.ToString(), () =>
        {
            CallToActionHelper.ClearCTAState(type);
            Tracker.Instance.OnCTAEvent(sourceGameType, type, "claim");
            if (IsDestroyed)
                return;
            button.Owner.Active = false;
            textDescription.Text = Texts.Of("Reward received");
        }, error =>
        {
            var isRefused = BackendErrors.IsFinal(error);
            if (isRefused)
            {
                CallToActionHelper.ClearCTAState(type);
                Host.Current.Log.Error($"[{nameof(TryOtherGameModeView)}] Failed to claim CTA reward: {type}");
            }
            if (IsDestroyed)
                return;
            Notices.Show(ErrorWindow.GetRawErrorMessage(error));
            button.IsInteractable = true;
            Owner.Active = !isRefused;
        });
    }

    static string GetCTADescriptionKey(CallToActionType type, GameType source) => type switch
    {
        CallToActionType.TryBattleRatedMatch => source switch
        {
            GameType.MultiPlayerQuickmatch => "QM_Salvo_CTA",
            { IsBetweenFriends: true } => "PwF_Salvo_CTA",
            _ => "SP_Salvo_CTA",
        },
        CallToActionType.TryQuickMatch => "SP_QM_CTA",
        _ => "QM_PwF_CTA",
    };

    static string GetRewardDescriptionKey(CallToActionType type) =>
        type == CallToActionType.TryBattleRatedMatch ? "SP_Salvo_Reward" : "SP_QM_Reward";

    static string GetClaimHeadlineKey(CallToActionType type) => type switch
    {
        CallToActionType.TryBattleRatedMatch => "HL_Salvo_tryout",
        CallToActionType.TryQuickMatch => "HL_QM_tryout",
        _ => "HL_PwF_tryout",
    };

    static string GetClaimRewardDescriptionKey(CallToActionType type) =>
        type == CallToActionType.TryBattleRatedMatch ? "DS_reward_eventcoins" : "DS_reward_gold";
}
