namespace Quarvel.Corvane;

public static class ProfileRecords
{
    extension(Profile)
    {
        /// <summary>The player as his opponents, the chat and the server see him. Each call makes a new record.</summary>
        public static HumanPlayerData GetPlayerData(
            FleetSetupType fleetSetupType = FleetSetupType.Undefined, bool overrideData = false, bool forceTotalWinAndLosses = false)
        {
            var profile = Profile.Instance;
            var fleet = fleetSetupType == FleetSetupType.Undefined ? profile.CurrentFleetSetup : Profile.GetCurrentFleetSetup(fleetSetupType);
            Profile.InjectCustomization(fleet);
            var setup = GameSetup.IsAvailable ? GameSetup.Instance : null;
            return new HumanPlayerData
            {
                Name = overrideData ? BAASManager.AccountName ?? Profile.DisplayName : Profile.DisplayName,
                CountryFlag = profile.CountryCode,
                FleetSetup = fleet,
                ExperiencePoints = profile.ExperiencePoints,
                PreferredRoundLength = profile.PreferredRoundLength,
                LanguageCode = Localization.Current.LanguageCode,
                ChatType = Options.GameOptions.ChatType,
                ChatWordFilterEnabled = Options.GameOptions.EnableChatWordFilter,
                HideFleetSetup = Options.GameOptions.HideFleetSetupFromOpponent,
                HitMarker = HitMarkerData.CreateLocalPlayerData(),
                UserRole = Math.Max(0, Profile.UserRole),
                ShortStatistics = GetShortStatistics(profile.Statistics, forceTotalWinAndLosses ? null : setup),
                LeaderboardRank = setup?.GameType == GameType.MultiPlayerQuickmatch ? profile.WeeklyQuickMatchRank : -1,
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
            };
        }
    }

    /// <summary>Won and lost, at the level of the match that is being prepared; without one, altogether.</summary>
    static Record GetShortStatistics(Statistics statistics, GameSetup? setup)
    {
        var record = new Record { ["gt"] = (long)(setup?.GameType ?? GameType.None) };
        var level = setup is { GameType: GameType.SinglePlayer, Difficulty: not Difficulty.None } ? setup.Difficulty : default(Difficulty?);
        if (level is not null)
            record["dif"] = (long)level;
        var total = statistics.GetTotal(level);
        (record["gw"], record["gl"], record["gd"]) = ((long)total.Wins, (long)total.Losses, (long)total.Draws);
        if (setup is not null && statistics.GetStatsSet(setup.GameType, setup.FleetSetupType, setup.RuleType, setup.Difficulty) is { } set)
            record["rwr"] = (long)set.RunningWinsInARow;
        return record;
    }
}
