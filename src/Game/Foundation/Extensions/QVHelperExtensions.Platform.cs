using System.Globalization;

public static partial class QVHelperExtensions
{
    const string FlagPath = "Textures/Flags/flag_";
    const string RankPath = "Textures/Ranks/";

    extension(QVHelper)
    {
        /// <summary>Whether the game is played with a mouse. On a desktop it always is.</summary>
        public static bool IsGooglePlayForPC => true;

        /// <summary>Whether players may use portraits of their own. They may.</summary>
        public static bool AreCustomPortraitsDisabled => false;

        public static Image? GetCountryFlag(string? countryCode) =>
            LoadPicture(GetFlagKey(Host.Current.Assets.Has<Image>(GetFlagKey(countryCode)) ? countryCode : "BLANK"));

        public static Image? GetLanguageFlag(string code) => LoadPicture(GetFlagKey(code.ToUpperInvariant() switch
        {
            "EL" => "GR",
            "EN" => "US",
            "KO" => "KR",
            "ZH" => "CN",
            "NB" => "NO",
            "AR" => "SA",
            "JA" => "JP",
            "VI" => "VN",
            "CS" => "CZ",
            "SV" => "SE",
            "UK" => "UA",
            "EN-UK" => "GB",
            "HI" => "IN",
            var other => other,
        }));

        public static string GetFlagKey(string? countryCode) => FlagPath + countryCode;

        public static Image? GetRankIcon(int rank) => LoadPicture(GetRankKey(rank));
        public static Image? GetDiamondSmallIcon(int rank) => LoadPicture(GetDiamondSmallKey(rank));

        /// <summary>The ranks above the last title are counted in stars.</summary>
        public static string GetRankKey(int rank) => rank <= RuleSetSettings.MaxRank
            ? string.Create(CultureInfo.InvariantCulture, $"{RankPath}Rank_{rank - 1}")
            : string.Create(CultureInfo.InvariantCulture, $"{RankPath}Diamond_Stars_{rank - RuleSetSettings.MaxRank}");

        public static string GetDiamondSmallKey(int rank) =>
            string.Create(CultureInfo.InvariantCulture, $"{RankPath}Icon_Diamond_Star_{rank - RuleSetSettings.MaxRank}");

        /// <summary>The country whose flag stands for the system's language.</summary>
        public static string GetSystemCountryCode() => QVHelper.GetCountryOfLanguage(CultureInfo.InstalledUICulture);

        /// <summary>The country for which the system is set up; none when it names only a language.</summary>
        public static string? GetSystemRegion() =>
            CultureInfo.InstalledUICulture.Name.Split('-')[^1] is [>= 'A' and <= 'Z', >= 'A' and <= 'Z'] region ? region : null;

        /// <summary>The country where most people speak the language, wherever this player lives.</summary>
        public static string GetCountryOfLanguage(CultureInfo language)
        {
            var country = CultureInfo.CreateSpecificCulture(language.TwoLetterISOLanguageName).Name.Split('-')[^1];
            return country.Length == 2 && char.IsUpper(country[0]) ? country : "US";
        }

        public static int IntAppVersion => QVHelper.GetIntAppVersion(Constants.AppVersion);
    }

    static Image? LoadPicture(string path) => Host.Current.Assets.Load<Image>(path);
}
