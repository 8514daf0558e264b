/*
 * Puts together the record by which the player appears to others. GetPlayerData joins the dressed
 * fleet, the options, the active adornments and the account's id, and takes the counts of wins and
 * losses from GetShortStatistics. The match being prepared shapes the statistics and the rank, but
 * a record can be made without one.
 */
namespace Quarvel.Corvane;

public sealed partial class Profile
{
    /// <summary>The player as his opponents, the chat and the server see him. Each call makes a new record.</summary>
    public static HumanPlayerData GetPlayerData(
        FleetSetupType fleetSetupType = FleetSetupType.Undefined, bool overrideData = false, bool forceTotalWinAndLosses = false)
    {
        var profile = Instance;
        // Undefined takes the current fleet object itself, while a named composition is loaded
        // anew from the store. The customization below is therefore applied to the fleet in use in
        // the first case, and to a copy in the second.
        var fleet = fleetSetupType == FleetSetupType.Undefined ? profile.currentFleetSetup : GetCurrentFleetSetup(fleetSetupType);
        InjectCustomization(fleet);
        // Stays null when no match is being prepared; the statistics then cover everything and the
        // rank is -1.
        var setup = GameSetup.IsAvailable ? GameSetup.Instance : null;
        // With overrideData the account's name is preferred to the chosen one and a fixed portrait
        // replaces the avatar. forceTotalWinAndLosses withholds the match from the statistics
        // only, so the rank still follows it.
        return new HumanPlayerData
        {
            Name = overrideData ? BAASManager.AccountName ?? DisplayName : DisplayName,
            CountryFlag = profile.countryCode,
            FleetSetup = fleet,
            ExperiencePoints = profile.experiencePoints,
            PreferredRoundLength = profile.preferredRoundLength,
            LanguageCode = Localization.Current.LanguageCode,
            ChatType = Options.GameOptions.chatType,
            ChatWordFilterEnabled = Options.GameOptions.enableChatWordFilter,
            HideFleetSetup = Options.GameOptions.hideFleetSetupFromOpponent,
            HitMarker = HitMarkerData.CreateLocalPlayerData(),
            UserRole = Math.Max(0, UserRole),
            ShortStatistics = profile.GetShortStatistics(forceTotalWinAndLosses ? null : setup),
            LeaderboardRank = setup?.gameType == GameType.MultiPlayerQuickmatch ? profile.weeklyQuickMatchRank : -1,
            Id = UniqueId,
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

    /// <summary>Won and lost, at the level of the match that is being prepared; without one, altogether.</summary>
    Record GetShortStatistics(GameSetup? setup)
    {
        var record = new Record { ["gt"] = (long)(setup?.gameType ?? GameType.None) };
        // Only a single player match with a chosen difficulty has a level. On Easy the record gets
        // dif and the totals of Easy; a quick match gets no dif and the totals of all matches.
        var level = setup is { gameType: GameType.SinglePlayer, difficulty: not Difficulty.None } ? setup.difficulty : default(Difficulty?);
        if (level is not null)
            record["dif"] = (long)level;
        var total = statistics.GetTotal(level);
        (record["gw"], record["gl"], record["gd"]) = ((long)total.Wins, (long)total.Losses, (long)total.Draws);
        // The running streak belongs to one exact combination of mode, composition, rules and
        // difficulty. The entry is left out when there is no match or no such set.
        if (setup is not null && statistics.GetStatsSet(setup.gameType, setup.fleetSetupType, setup.ruleType, setup.difficulty) is { } set)
            record["rwr"] = (long)set.RunningWinsInARow;
        return record;
    }
}
