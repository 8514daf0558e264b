/*
 * Answers which laurels, championship titles and country flags the player has to choose from, out
 * of his statistics, his titles and his role.
 */
namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>
    /// The kind is the id divided by this, without the remainder: 20,015 gives 2, a single player
    /// title, and ids below 10,000 give 0.
    /// </summary>
    const int TitlesOfEachKind = 10_000;

    /// <summary>Whether the player has won what this laurel stands for.</summary>
    public static bool HasLaurel(LaurelType laurelType) =>
        ChampionshipKeys.Earn(laurelType, Instance.Statistics.Championship.ToDictionary());

    public static int[] GetQuickMatchChampionshipTitleIds() => TitleIds(1);
    public static int[] GetSinglePlayerChampionshipTitleIds() => TitleIds(2);
    public static int[] GetBattleRatedChampionshipTitleIds() => TitleIds(3);

    /// <summary>The flags among which the player chooses.</summary>
    public static List<string> GetAvailableCountries() =>
        [.. Enum.GetNames<CountryCode>().Where(static code => code != "BLANK" && (code != "QRV" || IsDeveloper))];

    static int[] TitleIds(int kind) => [.. Instance.AwardedTitles.Select(static title => title.Id).Where(id => id / TitlesOfEachKind == kind)];
}
