public static partial class QVHelperExtensions
{
    extension(QVHelper)
    {
        /// <summary>What <see cref="Texts.Of"/> gives, with the table beside the key.</summary>
        public static string GetLocalizedString(string sourceString, string? category) => Texts.Of(Term(sourceString, category));

        /// <summary>None when there is no such term. The placeholders come with their braces, and all values may hold tags.</summary>
        public static string? GetLocalizedString(
            string sourceString, IReadOnlyDictionary<string, string?>? dictPlaceholder, string? category)
        {
            // An unknown term returns null before any placeholder is touched, so callers can
            // choose their own fallback.
            var text = Localization.Current.Translate(Term(sourceString, category));
            if (text is null || dictPlaceholder is null)
                return text;
            // Replacements run one after another on the growing text, so a value that contains a
            // later placeholder gets filled in too. A null value removes its placeholder.
            foreach (var (placeholder, value) in dictPlaceholder)
                text = text.Replace(placeholder, value ?? "", StringComparison.Ordinal);
            return text;
        }

        public static string GetCountryName(string countryCode) => Texts.Of("Country/country_" + countryCode);
        public static string GetColorTagRepresentation(Rgba color) => $"<color={color.ToHex()}>";

        public static string GetScoreFormat(long score) => Figures.Write(score);
        // The cast picks the long overload; without it the method would call itself forever.
        public static string GetScoreFormat(int score) => GetScoreFormat((long)score);
        public static string GetScoreFormat(float score) => Figures.Write(score, "N1");

        public static string GetTimerFormat(float seconds)
        {
            var number = Figures.Write(seconds, "N0");
            // Right-to-left languages skip the translation and get the number first, then the
            // unit.
            return Localization.Current.IsRightToLeft ? number + " s" : Texts.Of("{secs} s", ("secs", number));
        }

        public static string GetPercentFormat(float percent, string format)
        {
            var number = Figures.Write(percent, format);
            // Outside right-to-left languages the translated term has to supply the percent sign,
            // since the key has none.
            return Localization.Current.IsRightToLeft ? number + "%" : Texts.Of("{percent}", ("percent", number));
        }

        // Zero and negative counts give a dash; one turn and several turns are separate
        // translation keys.
        public static string GetTurnsDurationFormat(int turns) =>
            turns < 1 ? "-" : Texts.Of(turns == 1 ? "{turns} turn" : "{turns} turns", ("turns", turns));
    }

    /// <summary>
    /// Category Social and key desc give Social/desc; only null, not an empty category, omits the
    /// slash.
    /// </summary>
    static string Term(string sourceString, string? category) => category is null ? sourceString : $"{category}/{sourceString}";
}
