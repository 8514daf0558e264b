using System.Globalization;
using Quarvel.Corvane;

public static partial class QVHelperExtensions
{
    extension(QVHelper)
    {
        /// <summary>The text of a term, or the key itself: keys double as fallback texts.</summary>
        public static string GetLocalizedString(string sourceString, string? category)
        {
            var text = Localization.Current.Translate(Term(sourceString, category));
            return string.IsNullOrEmpty(text) ? sourceString : text;
        }

        /// <summary>The text of a term with placeholders such as "{name}" filled in; none when there is no such term.</summary>
        public static string? GetLocalizedString(
            string sourceString, IReadOnlyDictionary<string, string?>? dictPlaceholder, string? category)
        {
            var text = Localization.Current.Translate(Term(sourceString, category));
            if (text is null || dictPlaceholder is null)
                return text;
            foreach (var (placeholder, value) in dictPlaceholder)
                text = text.Replace(placeholder, value ?? "", StringComparison.Ordinal);
            return text;
        }

        public static string GetCountryName(string countryCode) => GetLocalizedString("country_" + countryCode, "Country");
        public static string GetColorTagRepresentation(Rgba color) => $"<color={color.ToHex()}>";

        public static string GetScoreFormat(long score) => score.ToString("N0", CultureInfo.CurrentCulture);
        public static string GetScoreFormat(int score) => GetScoreFormat((long)score);
        public static string GetScoreFormat(float score) => score.ToString("N1", CultureInfo.CurrentCulture);

        public static string GetTimerFormat(float seconds)
        {
            var number = seconds.ToString("N0", CultureInfo.CurrentCulture);
            return Localization.Current.IsRightToLeft ? number + " s" : Fill("{secs} s", "{secs}", number);
        }

        public static string GetPercentFormat(float percent, string format)
        {
            var number = percent.ToString(format, CultureInfo.CurrentCulture);
            return Localization.Current.IsRightToLeft ? number + "%" : Fill("{percent}", "{percent}", number);
        }

        public static string GetTurnsDurationFormat(int turns) =>
            turns < 1 ? "-" : Fill(turns == 1 ? "{turns} turn" : "{turns} turns", "{turns}", turns.ToString(CultureInfo.CurrentCulture));
    }

    static string Fill(string term, string placeholder, string value) =>
        GetLocalizedString(term, new Dictionary<string, string?> { [placeholder] = value }, null) ?? "";

    static string Term(string sourceString, string? category) => category is null ? sourceString : $"{category}/{sourceString}";
}
