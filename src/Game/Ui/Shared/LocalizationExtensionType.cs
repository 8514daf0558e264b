/*
 * Chooses the text that LocalizationExtension composes: each value has its arm in Compose, and a
 * new one without an arm would show as "NA".
 */
namespace Quarvel.Corvane;

/// <summary>A text that carries figures of the running game.</summary>
public enum LocalizationExtensionType
{
    BoosterDescription = 0,
    BoosterTotalDescription = 2,
    BlueprintsInstantBonus = 5,
    BlueprintsInstantBonusDescription = 6,
    BlueprintsInstantMultipleBonus = 7,
    BlueprintsInstantMultipleBonusDescription = 8,
    BoosterShopDescription = 9,
    BoosterCount = 16,
    /// <summary>
    /// The only one whose text is fetched without any figures.
    /// </summary>
    EmblemsShopDescription = 20,
    FreeEventTicketsDailyVideoWatchedDescription = 22,
    RequiredGamesForBattleRatedMatchReward = 23,
    RequiredQualificationGamesForBattleRatedGamesMatchCounter = 24,
    BattleRatedGameQualificationWarning = 25,
}
