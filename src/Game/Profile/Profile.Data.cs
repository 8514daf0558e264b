/*
 * Gives typed access to single stored values. Nothing is cached here: a getter asks
 * PlayerPrefsWrapper each time, replaces a missing value with a default and, for enumerations and
 * the round length, corrects one that does not fit. Marks and slots use the absence of the key as
 * their "no" or "empty", so they must be written through WriteMark and WriteSlot.
 */
namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>The stored values, one key each. A missing or unreadable one reads as its default.</summary>
    public static class Data
    {
        public static string CountryCode
        {
            // The country of the system is returned but not stored, so it can still change until
            // one is set.
            get => HasCountryCode ? PlayerPrefsWrapper.GetString("countryCode") : QVHelper.GetSystemCountryCode();
            set => PlayerPrefsWrapper.SetString("countryCode", value);
        }

        /// <summary>Marks the people who make the game. Older versions counted any stored value as a yes.</summary>
        public static bool IsQuarveler
        {
            get => PlayerPrefsWrapper.HasKey("isQuarveler");
            // The getter asks only whether the key exists, so a stored false would read as true.
            // WriteMark therefore deletes the key.
            set => WriteMark("isQuarveler", value);
        }

        /// <summary>
        /// Tells a stored country from the one that CountryCode takes from the system.
        /// </summary>
        public static bool HasCountryCode => PlayerPrefsWrapper.HasKey("countryCode");
        public static string DisplayName { get => PlayerPrefsWrapper.GetString("displayName"); set => PlayerPrefsWrapper.SetString("displayName", value); }

        public static long ExperiencePoints
        {
            get => PlayerPrefsWrapper.GetLong("experiencePoints");
            set => PlayerPrefsWrapper.SetLong("experiencePoints", value);
        }

        public static int PreferredRoundLength
        {
            // Clamped on reading too, because the limits may have changed since the value was
            // stored.
            get => RuleSetSettings.Instance.ClampPreferredRoundLength(PlayerPrefsWrapper.GetInt("prefRoundLength", RuleSetSettings.Instance.DefaultTurnTimer));
            set => PlayerPrefsWrapper.SetInt("prefRoundLength", RuleSetSettings.Instance.ClampPreferredRoundLength(value));
        }

        public static RuleType CurrentRuleType { get => Choice("curRuleType", RuleType.Streak); set => SetChoice("curRuleType", value); }

        public static FleetSetupType CurrentFleetSetupType
        {
            get => Choice("curFleetSetupType", FleetSetupType.Standard);
            set => SetChoice("curFleetSetupType", value);
        }

        public static GameType CurrentGameType { get => Choice("curGameType", GameType.SinglePlayer); set => SetChoice("curGameType", value); }
        public static Difficulty CurrentDifficulty { get => Choice("curDifficulty", Difficulty.Easy); set => SetChoice("curDifficulty", value); }

        public static bool CurrentRuleSetExtensionKeepDistanceEnabled
        {
            get => PlayerPrefsWrapper.GetBool("curRSExtensionKeepDistance");
            set => PlayerPrefsWrapper.SetBool("curRSExtensionKeepDistance", value);
        }

        /// <summary>A mark that is not set is a missing key.</summary>
        internal static void WriteMark(string key, bool isSet)
        {
            if (isSet)
                PlayerPrefsWrapper.SetBool(key, true);
            else
                PlayerPrefsWrapper.DeleteKey(key);
            // Saved at once, unlike the plain setters above, which leave that to others.
            PlayerPrefsWrapper.Save();
        }

        /// <summary>An empty slot is a missing key.</summary>
        internal static void WriteSlot(string key, int id, Record document)
        {
            // The id alone decides; with 0 the document is ignored.
            if (id == 0)
                PlayerPrefsWrapper.DeleteKey(key);
            else
                StoredDocument.Write(key, document);
        }

        static T Choice<T>(string key, T fallback) where T : struct, Enum
        {
            // ToObject accepts any number, also one without a member. If the members are 0 to 3
            // and 7 is stored, the check below returns the fallback. A combination of flags
            // without a name of its own would be rejected as well.
            var stored = (T)Enum.ToObject(typeof(T), PlayerPrefsWrapper.GetInt(key, Convert.ToInt32(fallback, null)));
            return Enum.IsDefined(stored) ? stored : fallback;
        }

        /// <summary>
        /// The number is stored and not the name, so renumbering the members would change the
        /// meaning of stored choices.
        /// </summary>
        static void SetChoice<T>(string key, T value) where T : struct, Enum => PlayerPrefsWrapper.SetInt(key, Convert.ToInt32(value, null));
    }
}
