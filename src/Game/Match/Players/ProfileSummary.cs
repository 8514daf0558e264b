/*
 * Builds one flat record about the local player from his profile, his honor and the quick match,
 * battle rating and advertising settings. GetUserSummary first writes the entries that are always
 * there, then those that depend on a switch or on a value other than zero, and at last the totals
 * and the portrait. A reader must therefore expect some keys to be missing.
 */
namespace Quarvel.Corvane;

/// <summary>The player in short, as others see him in lists.</summary>
public static class ProfileSummary
{
    extension(Profile)
    {
        /// <summary>It goes to the server with each finished match and already counts this one.</summary>
        public static Record GetUserSummary()
        {
            var profile = Profile.Instance;
            var statistics = profile.CombinedStatistics.Statistics;
            // One portrait serves both "at", its type alone, and "avtr", the whole of it, so the
            // two cannot differ.
            var portrait = profile.ActiveAvatar ?? new Avatar();
            // "rg" counts one game more while ranked play is enabled, but stops at the maximum: 3
            // becomes 4, and the maximum stays as it is. "et" holds the emblem even if it is 0,
            // unlike "d_e" further down.
            var summary = new Record
            {
                ["lastOnline"] = ServerDateTime.LocalTime.Ticks,
                ["at"] = (long)portrait.AvatarType,
                ["cc"] = profile.CountryCode,
                ["xp"] = profile.ExperiencePoints,
                ["lc"] = Profile.LanguageCode,
                ["h_s"] = (long)Honor.State,
                ["rg"] = (long)Math.Min(
                    QuickMatchSettings.CurrentRankedQMGames + (QuickMatchSettings.IsRankedEnabled ? 1 : 0), QuickMatchSettings.MAXRankedQMGames),
                ["battleRating"] = (long)BattleRatingMatchSettings.BattleRating,
                ["weeklyBattleRatedGamesPlayed"] = (long)BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames + 1,
                ["et"] = (long)profile.ActiveEmblem.Id,
            };
            if (!RemoteConfigManager.DisableAdRevenueTracking && AdsRevenue.TotalAdRevenue > 0)
                summary["AdsRev"] = AdsRevenue.TotalAdRevenue;
            // With qualification switched off the key is left out, not written as 0.
            if (!QuickMatchSettings.DisableQualificationGames)
            {
                // IsAvailable is asked before Instance is touched. One game is added only for a
                // quick match during qualification, so 2 played games become 3 there and stay 2
                // after another kind of match.
                var isQualifying = QuickMatchSettings.QualificationInProgress && GameSetup.IsAvailable
                    && GameSetup.Instance.GameType == GameType.MultiPlayerQuickmatch;
                summary["qug"] = (long)Math.Min(
                    QuickMatchSettings.QualificationGamesPlayed + (isQualifying ? 1 : 0), QuickMatchSettings.MAXQualificationQMGames);
            }
            // PlayerData reads these "d_" keys under the same names, so a rename has to be made in
            // both places.
            summary.AddIfNotZero("d_e", profile.ActiveEmblem.Id);
            summary.AddIfNotZero("d_n", profile.ActiveNamePlate.Id);
            summary.AddIfNotZero("d_f", profile.ActiveFrame.Id);
            summary.AddIfNotZero("d_of", profile.ActiveOuterFrame.Id);
            summary.AddIfNotZero("d_fxn", profile.ActiveNamePlateEffect.Id);
            summary.AddIfNotZero("d_fxp", profile.ActivePortraitEffect.Id);
            summary.AddIfNotZero("awd_titl", profile.ActiveAwardedTitle.Id);
            summary.AddIfNotZero("d_l", (long)profile.ActiveLaurel);
            AddTitles("qmTitles", Profile.GetQuickMatchChampionshipTitleIds());
            AddTitles("spTitles", Profile.GetSinglePlayerChampionshipTitleIds());
            AddTitles("brTitles", Profile.GetBattleRatedChampionshipTitleIds());
            summary["zpd_chmpstats"] = QVZipper.ZipObject(statistics.Championship.ToDictionary());
            summary["gw"] = (long)statistics.GamesWon;
            summary["gl"] = (long)statistics.GamesLost;
            summary["avtr"] = portrait.ToDictionary();
            return summary;

            void AddTitles(string key, int[] ids)
            {
                // A player without such titles gets no key instead of an empty list. The ids are
                // boxed as long, like the other whole numbers in the record.
                if (ids.Length > 0)
                    summary[key] = ids.Select(static object? (id) => (long)id).ToList();
            }
        }
    }
}
