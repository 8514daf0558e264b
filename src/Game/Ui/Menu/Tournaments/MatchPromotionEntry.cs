namespace Quarvel.Corvane.Interface;

/// <summary>Somebody waits in a public tournament, and whoever reads it can join him.</summary>
public sealed class MatchPromotionEntry : Component
{
    readonly Label description;
    readonly QVButtonBase buttonAccept;
    PublicEliminationMatchSetupData? setup;

    MatchPromotionEntry(SceneObject row)
    {
        Kit.DressEntry(row);
        Kit.Sign(row, Icon.Trophy, Look.Gold, 26);
        description = Kit.Text(row, text: "", name: "Promotion").Sized(0, share: 1);
        buttonAccept = Kit.SecondaryButton(row, "Tournaments/Join", OnButtonAccept).Sized(130, share: 0);
    }

    /// <summary>What says nothing readable, or of no known size, shows nothing.</summary>
    public static void Make(SceneObject row, ChatMessage promotion)
    {
        if (Json.TryReadRecord(promotion.Message, out var told)
            && new PublicEliminationMatchSetupData(told) is { Id.Length: > 0 } setup && BracketRecord.Sizes.Contains(setup.MaxPlayers))
            row.Add(new MatchPromotionEntry(row)).Init(promotion, setup);
        else
            Host.Current.Log.Warning("Somebody calls to a tournament that there is not.");
    }

    public void OnButtonAccept()
    {
        if (EliminationMatchmakingView.IsActive())
            ErrorWindow.ShowWindow(Texts.Of("Tournaments/You wait for a tournament already."));
        else if (!string.IsNullOrEmpty(EliminationMatchData.Current?.MatchId))
            ErrorWindow.ShowWindow(Texts.Of("Tournaments/You are in a tournament already."));
        else
        {
            buttonAccept.Owner.Active = false;
            EliminationMatchmakingView.Show(setup!);
        }
    }

    void Init(ChatMessage promotion, PublicEliminationMatchSetupData promoted)
    {
        setup = promoted;
        description.Text = Texts.Of(
            "Tournaments/promotion", ("player", RichText.Marked(promotion.PlayerData?.Name)),
            ("playerCount", RichText.Marked($"{promoted.MaxPlayers}")),
            ("ruleType", RichText.Marked(LocalizeHelper.Localize(promoted.RuleType, LocalizeType.Name))),
            ("fleetType", RichText.Marked(LocalizeHelper.Localize(promoted.FleetSetupType))),
            ("keepDistance", promoted.KeepOneFieldDistance ? $", {Texts.Of("Tournaments/ships keep their distance")}" : ""));
        buttonAccept.Owner.Active = promotion.PlayerData is not { IsThisAccountsPlayer: true };
    }
}
