using System.Globalization;
using System.Numerics;

public static partial class QVHelperExtensions
{
    const string FlagPath = "Textures/Flags/flag_";
    const string RankPath = "Textures/Ranks/";

    static readonly string[] languageCodes =
    [
        "AF", "AR", "BA", "BE", "BG", "CA", "ZH", "CS", "DK", "NL", "EN", "ET", "FA", "FI", "FR", "DE", "EL", "HE", "HU", "IS", "ID", "IT",
        "JP", "KO", "LA", "LT", "NO", "PL", "PT", "RO", "RU", "SH", "SK", "SL", "ES", "SW", "TH", "TR", "UK", "VI", "US", "US", "US", "Unassigned",
    ];

    static readonly string[] languageCountries =
    [
        "AF", "SA", "BA", "BE", "BG", "CA", "CN", "CZ", "DK", "NL", "US", "ET", "FA", "FI", "FR", "DE", "GR", "HE", "HU", "IS", "ID", "IT",
        "JP", "KR", "LA", "LT", "NO", "PL", "PT", "RO", "RU", "US", "SK", "SL", "ES", "SW", "TH", "TR", "UA", "VN", "US", "US", "US", "Unassigned",
    ];

    extension(QVHelper)
    {
        /// <summary>Whether the game is played with a mouse. On a desktop it always is.</summary>
        public static bool IsGooglePlayForPC => true;

        /// <summary>Whether players may use portraits of their own. They may.</summary>
        public static bool AreCustomPortraitsDisabled => false;

        public static string Platform => "Google";
        public static bool IsTablet() => false;
        public static bool IsLandscape() => Host.Current.Screen.IsLandscape;

        /// <summary>The upper right corner of the main camera's view, at the camera's own depth.</summary>
        public static Vector3 ScreenSizeInUnits
        {
            get
            {
                if (Camera.Main is not { } camera)
                    return Vector3.Zero;
                return camera.ViewportToWorld(new Vector3(1, 1, camera.Pose.Position.Z));
            }
        }

        /// <summary>The vertical angle at which an object of this height fills the view.</summary>
        public static float GetFieldOfView(Vector3 objectPosition, float objectHeight, Camera? cam = null)
        {
            var camera = cam ?? Camera.Main ?? throw new InvalidOperationException("No camera looks at the world.");
            var distance = Vector3.Dot(objectPosition - camera.Pose.WorldPosition, camera.Pose.Forward);
            return 2 * MathF.Atan(objectHeight * 0.5f / distance) * 180 / MathF.PI;
        }

        public static string GetLanguageCodeString(int language) =>
            language >= 0 && language < languageCodes.Length ? languageCodes[language] : "US";

        public static string GetLanguageToCountryCodeString(int language) =>
            language >= 0 && language < languageCountries.Length ? languageCountries[language] : "US";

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
