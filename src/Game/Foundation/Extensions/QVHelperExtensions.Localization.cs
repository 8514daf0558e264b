public static partial class QVHelperExtensions
{
    extension(QVHelper)
    {
        public static string GetCountryName(string countryCode) => Texts.Of("Country/country_" + countryCode);

        public static string GetScoreFormat(long score) => Figures.Write(score);
        public static string GetScoreFormat(int score) => GetScoreFormat((long)score);

        public static string GetTimerFormat(float seconds)
        {
            var number = Figures.Write(seconds, "N0");
            return Localization.Current.IsRightToLeft ? number + " s" : Texts.Of("{secs} s", ("secs", number));
        }

        public static string GetPercentFormat(float percent, string format)
        {
            var number = Figures.Write(percent, format);
            return Localization.Current.IsRightToLeft ? number + "%" : Texts.Of("{percent}", ("percent", number));
        }

        public static string GetTurnsDurationFormat(int turns) =>
            turns < 1 ? "-" : Texts.Of(turns == 1 ? "{turns} turn" : "{turns} turns", ("turns", turns));
    }
}
