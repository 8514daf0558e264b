/*
 * Sets out what each achievement needs and how progress toward it is read from the player's
 * profile. Entries without a count wait for the match and tournament handlers of
 * AchievementsManager to name them. The others carry a function that
 * AchievementDefinition.StepsDone runs against Profile.Instance and clamps to the total;
 * AchievementsManager.Proven takes those whose steps equal the total. The small functions below
 * the list supply these counts and keep no state of their own.
 */
using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>All achievements, in the order in which they are told when several come together.</summary>
public static class AchievementRegistry
{
    /// <summary>
    /// Steps are clamped before they are compared, so overshooting still counts and one reading can
    /// prove several entries: a best rating of 1250 gives 800 of 800 and 1200 of 1200, but 1250 of
    /// 2000. The functions run at each reading, not when the list is built. What is once earned is
    /// stored by AchievementsManager, so a count that falls later does not take it back.
    /// </summary>
    public static IReadOnlyList<AchievementDefinition> Definitions { get; } =
    [
        new(AchievementType.FirstKillBattleship),
        new(AchievementType.FirstKillCarrier),
        new(AchievementType.FirstKillCruiser),
        new(AchievementType.FirstKillDestroyer),
        new(AchievementType.FirstKillPatrolBoat),
        new(AchievementType.FirstKillSubmarine),
        new(AchievementType.FirstShotFirstHit),
        new(AchievementType.TwentyMisses),
        new(AchievementType.WonNoShipLost),
        new(AchievementType.LostNoEnemyShipSunk),
        new(AchievementType.Trafalgar),
        new(AchievementType.PyrrhicVictory),
        new(AchievementType.MutualDestruction),
        new(AchievementType.FleetProblem),
        new(AchievementType.TopOfTheGroup),
        new(AchievementType.HallOfChampions),

        new(AchievementType.WinOnlineBattles1, 25, OnlineWins),
        new(AchievementType.WinOnlineBattles2, 50, OnlineWins),
        new(AchievementType.WinOnlineBattles3, 150, OnlineWins),
        new(AchievementType.WinOnlineBattles4, 300, OnlineWins),
        new(AchievementType.HighSeasVeteran, 500, OnlineWins) { IsIncremental = true },
        new(AchievementType.OnlineBattlesFairPlayer, 30, static _ => AchievementsManager.StreakFairPlay),
        new(AchievementType.LineOfVictories, 10, static profile => profile.Statistics.QuickMatch.RunningWinsInARow),

        new(AchievementType.OceanRaider, 800, BestRating),
        new(AchievementType.SeaWolf, 1200, BestRating),
        new(AchievementType.NavalNemesis, 2000, BestRating),
        new(AchievementType.SeaLord, 2400, BestRating),
        new(AchievementType.OceanMaster, 3000, BestRating),
        new(AchievementType.BattleStations, 1, RatedMatches),
        new(AchievementType.SalvoVeteran, 50, RatedMatches) { IsIncremental = true },
        new(AchievementType.SalvoLegend, 250, RatedMatches) { IsIncremental = true },

        new(AchievementType.PettyOfficerFirstClass, 6, Rank),
        new(AchievementType.Captain, RuleSetSettings.CaptainRank, Rank),
        new(AchievementType.AdmiralOfTheNavy, RuleSetSettings.MaxRank, Rank),

        Once(AchievementType.Wardroom, static _ => FriendsList.HasAnyFriend),

        Played(AchievementType.ShakedownCruise, ModeFirstPlayFlag.SinglePlayer),
        Played(AchievementType.MaidenVoyage, ModeFirstPlayFlag.QuickMatch),
        Played(AchievementType.Wolfpack, ModeFirstPlayFlag.PlayWithFriends),
        Played(AchievementType.LineOfBattle, ModeFirstPlayFlag.Elimination),
        // A match at one screen belongs to neither of the two: it is only counted.
        Once(AchievementType.ShoreParty, static profile =>
            profile.Statistics.HotseatGamesTotal > 0 || Progress(profile).ModesPlayed.HasFlag(ModeFirstPlayFlag.LocalMultiplayer)),
        Once(AchievementType.BaptismOfFire, static profile => Progress(profile).HasFirstWin),
        Won(AchievementType.LineAhead, FleetFormationWinFlag.Classic),
        Won(AchievementType.BalticFleet, FleetFormationWinFlag.Russian),
        Won(AchievementType.OrderOfBattle, FleetFormationWinFlag.Standard),
        new(AchievementType.GrandFleet, 3, static profile => BitOperations.PopCount((uint)Progress(profile).FleetFormationWins)),
        new(AchievementType.MasterGunner, 5, static profile => BitOperations.PopCount((uint)Progress(profile).ShotRuleWins)),
        Once(AchievementType.VolleyFire, static profile => Progress(profile).HasFiveHitTurn),
        Once(AchievementType.MasterRangefinder, static profile => Progress(profile).HasHighAccuracyWin),
        new(AchievementType.StandingWatch, 30, static profile => Progress(profile).DistinctPlayDayCount) { IsIncremental = true },

        Once(AchievementType.SalvageRights, static profile => profile.Blueprints.Any(static plan => IsNational(plan) && plan.CurrentAmount > 0)),
        Once(AchievementType.Drydock, static profile => LargestNationalFleet(profile) > 0),
        new(AchievementType.NavalYard, Blueprint.KindsOfShips, LargestNationalFleet),
        new(AchievementType.FleetInBeing, 2, UniqueShips) { IsIncremental = true },
        new(AchievementType.HomeFleet, 4, UniqueShips) { IsIncremental = true },
        new(AchievementType.TwoOceanNavy, 7, UniqueShips) { IsIncremental = true },
        new(AchievementType.FreshPaint, 1, PaintJobs),
        new(AchievementType.DazzleCamouflage, 25, PaintJobs) { IsIncremental = true },
        new(AchievementType.FireForEffect, 1, HitMarkers),
        new(AchievementType.FullArsenal, 5, HitMarkers) { IsIncremental = true },
        Once(AchievementType.BattleEnsign,
            static profile => profile.NamePlates.Any(static plate => plate.OwnType == DurableOwnType.PurchasedWithGold)),
    ];

    /// <summary>
    /// Tell and FlushPendingUnlocks look up whatever was earned, and First throws when nothing
    /// matches, so a type must have an entry above before any code may earn it.
    /// </summary>
    public static AchievementDefinition GetDefinition(AchievementType type) => Definitions.First(definition => definition.Type == type);

    /// <summary>
    /// AchievementsManager.Mark writes the results of a match here before Proven reads them, so a
    /// win counts in the same pass.
    /// </summary>
    static AchievementProgressStats Progress(Profile profile) => profile.Statistics.AchievementProgress;
    /// <summary>
    /// Turns a yes or no into 1 or 0 steps of 1, so Proven can treat it like any counted entry.
    /// </summary>
    static AchievementDefinition Once(AchievementType type, Func<Profile, bool> isDone) => new(type, 1, profile => isDone(profile) ? 1 : 0);
    /// <summary>
    /// Mark sets the mode's bit whether the match was won or lost. HasFlag is true for a flag
    /// without bits, so the mode must have one, or the entry would count as done from the start.
    /// </summary>
    static AchievementDefinition Played(AchievementType type, ModeFirstPlayFlag mode) =>
        Once(type, profile => Progress(profile).ModesPlayed.HasFlag(mode));

    /// <summary>
    /// Unlike a mode, a composition gets its bit from Mark only after a win.
    /// </summary>
    static AchievementDefinition Won(AchievementType type, FleetFormationWinFlag composition) =>
        Once(type, profile => Progress(profile).FleetFormationWins.HasFlag(composition));

    static int Rank(Profile profile) => Profile.GetRank();
    /// <summary>
    /// Quick and rated wins add up: 20 of one and 5 of the other reach the first total of 25.
    /// </summary>
    static int OnlineWins(Profile profile) => profile.Statistics.QuickMatch.Wins + profile.Statistics.BattleRatedMatch.Wins;
    static int BestRating(Profile profile) => profile.Statistics.BattleRatedMatch.BestBattleRating;
    static int RatedMatches(Profile profile) => profile.Statistics.BattleRatedMatch.TotalGames;

    static bool IsNational(Blueprint plan) => plan is { IsUnique: false, FleetType: not FleetType.Neutral };
    /// <summary>
    /// An unfinished unique ship does not count, whereas SalvageRights is content with any amount
    /// of a national plan.
    /// </summary>
    static int UniqueShips(Profile profile) => profile.Blueprints.Count(static plan => plan is { IsUnique: true, IsCompleted: true });
    /// <summary>
    /// Leaves out the default marker, so a player who has nothing else stands at 0 of 1 for
    /// FireForEffect.
    /// </summary>
    static int HitMarkers(Profile profile) => profile.HitMarkers.Count(static marker => marker.Id != HitMarkerData.DefaultId);
    /// <summary>What everybody begins with is no achievement.</summary>
    static int PaintJobs(Profile profile) => PaintJobManager.Owned.Count - UserEventSelectOceanOptionAsDefault.GiftedCount;

    /// <summary>
    /// Takes the best single fleet instead of a sum: 3 ships of one nation and 4 of another give 4.
    /// NavalYard therefore has to be reached within one fleet.
    /// </summary>
    static int LargestNationalFleet(Profile profile) => Enum.GetValues<FleetType>().Max(Profile.CountNationalShips);
}
