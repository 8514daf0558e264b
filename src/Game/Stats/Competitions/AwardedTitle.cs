using System.Globalization;

namespace Quarvel.Corvane;

/// <summary>A title won in a championship or a rated season. Its number tells the kind and the month or season.</summary>
public sealed class AwardedTitle
{
    const int StartYear = 2021;
    const int MonthSync = 3;
    const int FirstOfMonths = 10000;
    const int FirstOfSecondMonths = 20000;
    const int BaseBattleRated = 30000;

    public AwardedTitle(int id) => Id = id;
    public AwardedTitle(Record dict) => FromDictionary(dict);

    /// <summary>0 stands for no title.</summary>
    public int Id { get; private set; }
    public bool IsNew { get; set; }
    public int TypeIdentifier => Id < FirstOfSecondMonths ? FirstOfMonths : FirstOfSecondMonths;

    public static AwardedTitle CreateNullInstance() => new(0);
    public static int BattleRatedSeasonSync => RemoteConfigManager.BattleRatedMatchSeasonTitleOffset + 1;

    /// <summary>-1 when the championship has brought no title.</summary>
    public static int ExtractAwardedTitleIdFromRewardResponse(Record result) =>
        new RecordReader(result).Part("tournament").Part("rewards").Int("awardedTitleId", -1);

    /// <summary>Gives the player the title that came with the result of a championship.</summary>
    public static void ProcessAwardedTitleFromTournamentResponse(Record result)
    {
        var id = ExtractAwardedTitleIdFromRewardResponse(result);
        if (id < 0)
            return;
        Profile.Instance.AwardedTitles.Add(new AwardedTitle(id));
        BAASManager.SynchronizeDecorations();
    }

    public void FromDictionary(Record dict)
    {
        dict.Read("id", value => Id = QVHelper.SafeIntCast(value));
        IsNew = dict.ContainsKey("n");
    }

    public Record ToDictionary()
    {
        var record = new Record { ["id"] = (long)Id };
        if (IsNew)
            record["n"] = 1L;
        return record;
    }

    public string LocalizedTitle() => Id switch
    {
        < 1 => Texts.Of("Custom/None"),
        < FirstOfMonths => Texts.Of(string.Create(CultureInfo.InvariantCulture, $"Custom/awardedTitleId_{Id}")),
        _ => GetChampionshipTitle(),
    };

    public string GetChampionshipTitle() => string.Create(
        CultureInfo.InvariantCulture, $"{Texts.Of("Social/title_champion")} {MonthName} {Year}");

    public string GetDate() => Id < FirstOfMonths
        ? "NA"
        : Texts.Of("Custom/dateFormat_month_year", ("month", MonthName), ("year", Year.ToString(CultureInfo.InvariantCulture)));

    public string GetBattleRatedChampionShipTitle()
    {
        if (Id < BaseBattleRated)
            return "NA";
        if (Id == BaseBattleRated)
            return Texts.Of("Windows/year") + " 2025";
        return NameSeason(Id - BaseBattleRated + BattleRatedSeasonSync);
    }

    /// <summary>"Winter 2026". Each season takes two numbers, and winter 2026 has the first.</summary>
    public static string NameSeason(int number)
    {
        var season = (int)MathF.Floor(number / 2f);
        string[] names = ["season_winter", "season_spring", "season_summer", "season_fall"];
        var year = (int)MathF.Floor(season / 4f) + 2026;
        return string.Create(CultureInfo.InvariantCulture, $"{Texts.Of("Windows/" + names[Math.Abs(season) % 4])} {year}");
    }

    int Months => Id - TypeIdentifier + MonthSync;
    int Year => (Months / 12) + StartYear;
    string MonthName => Texts.Of(string.Create(CultureInfo.InvariantCulture, $"Custom/month{Months % 12}"));
}
