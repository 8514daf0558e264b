/*
 * Gathers what the profile, the options, the honor system and the match settings hold about the
 * local player into one new record. GetPlayerData settles the fleet and the kind of match first,
 * because many fields carry a real value only in a quick match or a battle rating match. It then
 * asks GetShortStatistics for wins and losses, which takes its counters from FindCounters and
 * falls back to the overall totals where that finds none. Nothing is kept between calls: all
 * values are read from shared instances and static settings when the call is made.
 */
namespace Quarvel.Corvane;

public static class ProfileRecords
{
    /// <summary>
    /// Callers reach this as Profile.GetPlayerData(), as if it were a static member of Profile.
    /// </summary>
    extension(Profile)
    {
        /// <summary>The player as his opponents, the chat and the server see him. Each call makes a new record.</summary>
        public static HumanPlayerData GetPlayerData(
            FleetSetupType fleetSetupType = FleetSetupType.Undefined, bool overrideData = false, bool forceTotalWinAndLosses = false)
        {
            var profile = Profile.Instance;
            // Undefined means the fleet that the profile has in use; another type is looked up by
            // that type.
            var fleet = fleetSetupType == FleetSetupType.Undefined ? profile.CurrentFleetSetup : Profile.GetCurrentFleetSetup(fleetSetupType);
            // The return value, if any, is not used, so the record below takes the same fleet
            // object that was handed in here.
            Profile.InjectCustomization(fleet);
            // Without a prepared match setup is null, which makes all the match flags below false
            // instead of failing.
            var setup = GameSetup.IsAvailable ? GameSetup.Instance : null;
            var isQuick = setup?.GameType == GameType.MultiPlayerQuickmatch;
            // The quick match settings are static and can be read in other kinds of match, too, so
            // both flags are tied to isQuick.
            var isQualifying = isQuick && QuickMatchSettings.QualificationInProgress;
            var isRanked = isQuick && QuickMatchSettings.IsQuickmatchGameRankedGame;
            var isRated = setup?.GameType == GameType.MultiPlayerBattleRatingMatch;
            var statistics = profile.CombinedStatistics.Statistics;
            // Fields that do not fit the match get a neutral value, which is not the same for all:
            // in a single player match the ranked and qualification counts are 0, but
            // BattleRating, CurrentBattleRatedGames and LeaderboardRank are -1. In a ranked game,
            // with the remote switch on, free chat is told as predefined only, while other chat
            // choices pass unchanged. With overrideData the account name, if there is one, and a
            // fixed portrait replace the player's own.
            return new HumanPlayerData
            {
                Name = overrideData ? BAASManager.AccountName ?? Profile.DisplayName : Profile.DisplayName,
                CountryFlag = profile.CountryCode,
                FleetSetup = fleet,
                ExperiencePoints = profile.ExperiencePoints,
                PreferredRoundLength = profile.PreferredRoundLength,
                LanguageCode = Localization.Current.LanguageCode,
                ChatType = isRanked && RemoteConfigManager.RankedChatDisabled && Options.GameOptions.ToldChatType == ChatType.FreeChat
                    ? ChatType.PredefinedOnly : Options.GameOptions.ToldChatType,
                ChatWordFilterEnabled = Options.GameOptions.EnableChatWordFilter,
                HideFleetSetup = Options.GameOptions.HideFleetSetupFromOpponent,
                HitMarker = HitMarkerData.CreateLocalPlayerData(),
                UserRole = Math.Max(0, Profile.UserRole),
                ShortStatistics = GetShortStatistics(forceTotalWinAndLosses ? null : setup),
                ChampionshipStats = statistics.Championship,
                CurrentRatedGames = isQuick ? QuickMatchSettings.CurrentRankedQMGames : 0,
                CurrentRatedGamesScore = isQuick ? QuickMatchSettings.CurrentRankedQMGamesScore : 0,
                CurrentQualificationGames = isQualifying ? QuickMatchSettings.QualificationGamesPlayed : 0,
                CurrentQualificationScore = isQualifying ? QuickMatchSettings.CurrentQualificationQMGamesScore : 0,
                IsQualifyingGame = isQualifying,
                IsRankedGame = isRanked,
                BattleRating = isRated ? BattleRatingMatchSettings.BattleRating : -1,
                CurrentBattleRatedGames = isRated ? BattleRatingMatchSettings.CurrentWeeklyBattleRatedGames : -1,
                LeaderboardRank = isQuick ? profile.WeeklyQuickMatchRank : -1,
                Id = Profile.UniqueId,
                IsLocalPlayer = true,
                EmblemId = profile.ActiveEmblem.Id,
                NameplateId = profile.ActiveNamePlate.Id,
                FrameId = profile.ActiveFrame.Id,
                OuterFrameId = profile.ActiveOuterFrame.Id,
                AwardedTitleId = profile.ActiveAwardedTitle.Id,
                NameplateEffectId = profile.ActiveNamePlateEffect.Id,
                PortraitEffectId = profile.ActivePortraitEffect.Id,
                Avatar = overrideData ? new Avatar(AvatarType.PortraitComic_2) : profile.ActiveAvatar ?? new Avatar(),
                Laurel = profile.ActiveLaurel,
                HonorState = Honor.State,
                HonorFinishedGames = Honor.FinishedGames,
                HonorUnfinishedGames = Honor.UnfinishedGames,
                HonorSurrenderedGames = Honor.SurrenderedGames,
            };
        }
    }

    /// <summary>Won and lost in matches like the one that is being prepared; without one, altogether.</summary>
    internal static Record GetShortStatistics(GameSetup? setup)
    {
        var statistics = Profile.Instance.CombinedStatistics.Statistics;
        // Null without a setup and for game types that have no counters of their own.
        var counters = FindCounters(statistics, setup);
        // The type is told only if the figures below belong to it; 0 goes with overall totals. The
        // setup cannot be null in the other branch, since FindCounters finds nothing without one.
        var record = new Record { ["gt"] = counters is null ? 0L : (long)setup!.GameType };
        if (setup?.GameType == GameType.SinglePlayer)
            record["dif"] = (long)setup.Difficulty;
        record["gw"] = (long)(counters?.Wins ?? statistics.GamesWon);
        record["gl"] = (long)(counters?.Losses ?? statistics.GamesLost);
        // Only a quick match leaves out the draws; without a setup the comparison is true and the
        // total of draws is written.
        if (setup?.GameType != GameType.MultiPlayerQuickmatch)
            record["gd"] = (long)(counters?.Draws ?? statistics.GamesDraw);
        // The winning streak has no overall fallback, so the key is missing without a setup, in a
        // hot seat match and where no set is found.
        if (setup is { GameType: not (GameType.None or GameType.MultiPlayerHotSeated) } && statistics.GetStatsSet(setup) is { } set)
            record["rwr"] = (long)set.RunningWinsInARow;
        return record;
    }

    /// <summary>
    /// A single player match uses the counters of its difficulty, or those of all difficulties
    /// together if that one has none. The test for local multiplayer comes before the remaining
    /// named types and so takes precedence over them. A null setup matches no arm but the last.
    /// </summary>
    static StatsSet? FindCounters(Statistics statistics, GameSetup? setup) => setup?.GameType switch
    {
        GameType.SinglePlayer => statistics.SinglePlayer[setup.Difficulty]?.Total ?? statistics.SinglePlayer.Total,
        { IsLocalMultiplayer: true } => statistics.LocalMultiplayer.Total,
        GameType.MultiPlayerPlayWithFriends => statistics.PlayWithFriends.Total,
        GameType.MultiPlayerQuickmatch => statistics.QuickMatch,
        GameType.MultiPlayerBattleRatingMatch => statistics.BattleRatedMatch,
        _ => null,
    };
}
