/*
 * Composes one of a fixed set of texts, chosen by LocalizationType, and writes it into the label,
 * the tooltip or both. Enabled writes it once; only the ticket text is written again while the
 * component is on, when tickets are awarded. Other figures that change meanwhile show at the next
 * switching on. Compose picks term and figures, Fill hands them to Texts, and Tagged gives them
 * their colour.
 */
namespace Quarvel.Corvane;

/// <summary>
/// Writes a text with current figures into a label or a tooltip, each time it is switched on. Nothing in the game calls it;
/// <see cref="Texts.Of"/> does this where the label is made.
/// </summary>
public sealed class LocalizationExtension : Component
{
    public required LocalizationExtensionType LocalizationType { get; init; }
    public Label? TargetText { get; init; }
    public Tooltip? TargetTooltip { get; init; }

    /// <summary>The colour of the figures; none leaves them as the rest.</summary>
    public Rgba? TagColor { get; init; }

    /// <summary>
    /// The type cannot change after creation, so Enabled and Disabled get the same answer, and each
    /// subscription is matched by its removal.
    /// </summary>
    bool ShowsTickets => LocalizationType == LocalizationExtensionType.FreeEventTicketsDailyVideoWatchedDescription;

    protected override void Enabled()
    {
        // Subscribed before the first writing and removed in Disabled. The event belongs to the
        // class, not to an object, so a handler left behind would keep this component in memory
        // and go on calling it.
        if (ShowsTickets)
            RewardedVideoReward.OnCurrencyAwarded += OnCurrencyAwarded;
        Write();
    }

    protected override void Disabled()
    {
        if (ShowsTickets)
            RewardedVideoReward.OnCurrencyAwarded -= OnCurrencyAwarded;
    }

    void OnCurrencyAwarded(CurrencyType currency)
    {
        // Other currencies do not appear in the ticket text, so they cause no new writing.
        if (currency == CurrencyType.BattleRatedGameTickets)
            Write();
    }

    /// <summary>
    /// Composes anew at each call, so the figures are those of this moment. Both targets get the
    /// same text.
    /// </summary>
    void Write()
    {
        var text = Compose();
        if (TargetText.Alive() is { } label)
            label.Text = text;
        if (TargetTooltip.Alive() is { } tooltip)
            tooltip.Text = text;
        // One target is enough; the error is for a component that has neither, and its path tells
        // where it sits in the scene.
        if (TargetText == null && TargetTooltip == null)
            Host.Current.Log.Error($"No target text defined: {Owner.Path}");
    }

    /// <summary>
    /// Each arm reads its figures when called. With a boost of 10 for 5 fields, the first text
    /// tells both numbers and the second their product, 50. The two instant bonuses are a bare "+"
    /// and number that bypass Fill, so TagColor does not colour them. A type without an arm gives
    /// "NA".
    /// </summary>
    string Compose() => LocalizationType switch
    {
        LocalizationExtensionType.BoosterDescription => Fill(
            "FAQ/Collect +{valbp} blueprints per field for a total of {valfields} fields uncovered.",
            ("valbp", BlueprintBoost.BlueprintsAdsBoost), ("valfields", BlueprintBoost.BlueprintsAdsBoostCount)),
        LocalizationExtensionType.BoosterTotalDescription => Fill(
            "({valbp} blueprints total)", ("valbp", BlueprintBoost.BlueprintsAdsBoost * BlueprintBoost.BlueprintsAdsBoostCount)),
        LocalizationExtensionType.BlueprintsInstantBonus => "+" + Number(BlueprintInstantBonus.BonusInstantSingle),
        LocalizationExtensionType.BlueprintsInstantMultipleBonus => "+" + Number(BlueprintInstantBonus.BonusInstantMultiple),
        LocalizationExtensionType.BlueprintsInstantBonusDescription => Fill(
            "Social/rewVidBlueprints_desc_inactive", ("bps", BlueprintInstantBonus.BonusInstantSingle)),
        LocalizationExtensionType.BlueprintsInstantMultipleBonusDescription => Fill(
            "Social/rewVidBlueprints_desc_inactive", ("bps", BlueprintInstantBonus.BonusInstantMultiple)),
        LocalizationExtensionType.BoosterShopDescription => Fill(
            "Windows/shopDescription_booster", ("fields", BlueprintBoost.BlueprintsAdsBoostCount)),
        LocalizationExtensionType.BoosterCount => Fill("Windows/x {count}", ("count", BlueprintBoost.BlueprintsAdsBoostCount)),
        LocalizationExtensionType.EmblemsShopDescription => Texts.Of("Windows/shopDescription_emblems"),
        LocalizationExtensionType.FreeEventTicketsDailyVideoWatchedDescription => Fill(
            "Windows/counter_DailyVideosWatched",
            ("cnt", RewardedVideoReward.DailyAwardedBattleRatedGameTicketsCounter),
            ("max", RewardedVideoReward.AwardedBattleRatedGameTicketsMax)),
        LocalizationExtensionType.RequiredGamesForBattleRatedMatchReward => Fill(
            "Windows/counter_RequirementReward",
            ("cnt", BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames),
            ("max", BattleRatingMatchSettings.RequiredQualificationGames)),
        LocalizationExtensionType.RequiredQualificationGamesForBattleRatedGamesMatchCounter => Fill(
            "{cur} of {max}",
            ("cur", BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames),
            ("max", BattleRatingMatchSettings.RequiredQualificationGames)),
        LocalizationExtensionType.BattleRatedGameQualificationWarning => Fill(
            "Windows/warning_qualification_games", ("games", BattleRatingMatchSettings.RequiredQualificationGames),
            ("rating", LeaderboardSettings.GetDownRankedScore(BattleRatingMatchSettings.BattleRating, isSeason: false))),
        _ => "NA",
    };

    /// <summary>
    /// The names must match the placeholders in the term. The figures go in as rich text because
    /// Tagged may have put colour tags round them.
    /// </summary>
    string Fill(string term, params IEnumerable<(string Name, int Value)> figures) =>
        Texts.Of(term, [.. figures.Select(figure => (figure.Name, (object?)new RichText(Tagged(figure.Value))))]);

    /// <summary>
    /// With a colour set, the number stands between an opening tag and the closing one, so the
    /// words after it keep their own colour.
    /// </summary>
    string Tagged(int value) =>
        TagColor is { } color ? QVHelper.GetColorTagRepresentation(color) + Number(value) + ColorPalette.UITagOffColor : Number(value);

    static string Number(int value) => Figures.Write(value);
}
