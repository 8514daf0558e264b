/*
 * Turns the events of a match and the results of rated tournaments into achievements. Watch
 * subscribes the handlers for hits, misses and the end of a match; a hit or miss must first pass
 * IsCounted, then the types it brings go to Earn, which drops those already known. At the end of a
 * match the progress record is marked and saved first, because the counts that Proven evaluates
 * read from it.
 */
namespace Quarvel.Corvane;

public static partial class AchievementsManager
{
    const int MissStreakTarget = 20;
    const int VolleyFireHitTarget = 5;
    const double MasterRangefinderHitRate = 0.55;
    const int HallOfChampionsMaxRank = 25;

    /// <summary>The player's week of rated matches has ended.</summary>
    public static void HandleBattleRatedWeeklyResult(Record? results)
    {
        if (RankIn(results) == 1)
            Earn([AchievementType.TopOfTheGroup]);
    }

    public static void HandleBattleRatedSeasonResult(Record? results)
    {
        // The lower bound matters: RankIn gives 0 when there is no rank, and 0 would otherwise
        // pass as better than 25.
        if (RankIn(results) is >= 1 and <= HallOfChampionsMaxRank)
            Earn([AchievementType.HallOfChampions]);
    }

    static int RankIn(Record? results) => new RecordReader(results ?? []).Part("tournament").Int("tRank", 0);

    static void OnPlayerHitUnit(Player shooter, BattleUnit unit)
    {
        if (IsCounted(shooter))
            Earn(EarnedByHit(shooter, unit));
    }

    static void OnPlayerMissed(Player shooter, Tile tile)
    {
        // Equality makes this fire at the twentieth miss in a row, not at each one after it; a
        // null RunningStats does not match.
        if (IsCounted(shooter) && GameStateManager.Instance.RunningStats is { MissesInARow: MissStreakTarget })
            Earn([AchievementType.TwentyMisses]);
    }

    /// <summary>At one screen for two nobody is the player of this device, and in the first lesson everybody hits.</summary>
    static bool IsCounted(Player shooter) => shooter.IsMe && !GameSetup.Instance.IsReplay && !TutorialManager.IsTutorialRunning;

    /// <summary>
    /// Runs while Earn copies the sequence to its end. A caller that stopped early could leave the
    /// five-hit flag unset, as it is written after the last yield.
    /// </summary>
    static IEnumerable<AchievementType> EarnedByHit(Player shooter, BattleUnit unit)
    {
        // The unit just hit is the opponent's only sunk ship, so this is the first kill of the
        // match. It relies on hitpoints being lowered before the event.
        if (IsSunkShip(unit) && shooter.Opponent!.ListUnits.Count(IsSunkShip) == 1)
            yield return FirstKillOf(unit.UnitType);
        if (GameStateManager.Instance.RunningStats is not { } running)
            yield break;
        // Holds only if the present shot is not yet in Shots when the event comes.
        if (running.Shots == 0)
            yield return AchievementType.FirstShotFirstHit;
        if (running.CurrentHits < VolleyFireHitTarget)
            yield break;
        yield return AchievementType.VolleyFire;
        var statistics = Profile.Instance.Statistics;
        // The flag outlives the match and lets the registry prove VolleyFire later; testing it
        // spares a save for each further hit.
        if (statistics.AchievementProgress.HasFiveHitTurn)
            yield break;
        statistics.AchievementProgress.HasFiveHitTurn = true;
        statistics.Save();
    }

    /// <summary>
    /// A fallen sea fortress is neither a first kill nor a sunk ship in the loss check of
    /// EarnedByResult.
    /// </summary>
    static bool IsSunkShip(BattleUnit unit) => unit.Hitpoints <= 0 && unit.UnitType != UnitType.SeaFortress;

    static AchievementType FirstKillOf(UnitType sunk) => sunk switch
    {
        UnitType.Battleship => AchievementType.FirstKillBattleship,
        UnitType.Carrier => AchievementType.FirstKillCarrier,
        UnitType.Cruiser => AchievementType.FirstKillCruiser,
        UnitType.Submarine => AchievementType.FirstKillSubmarine,
        UnitType.Destroyer => AchievementType.FirstKillDestroyer,
        _ => AchievementType.FirstKillPatrolBoat,
    };

    static void OnGameOverResultsProceeded(FinalResultData results)
    {
        var setup = GameSetup.Instance;
        var statistics = Profile.Instance.Statistics;
        Mark(statistics.AchievementProgress, setup, results);
        statistics.Save();
        // Raised before Proven is read, so the match that lifts it from 29 to 30 earns
        // OnlineBattlesFairPlayer at once.
        if (setup.GameType == GameType.MultiPlayerQuickmatch)
            StreakFairPlay++;
        Earn([.. EarnedByResult(setup, results), .. Proven()]);
        // Beyond the proofs just earned, this retries pending unlocks and reports incremental
        // steps while the platform is connected.
        Reconcile();
    }

    static void Mark(AchievementProgressStats progress, GameSetup setup, FinalResultData results)
    {
        progress.MarkModePlayed(setup.GameType switch
        {
            GameType.SinglePlayer => ModeFirstPlayFlag.SinglePlayer,
            GameType.MultiPlayerQuickmatch => ModeFirstPlayFlag.QuickMatch,
            GameType.MultiPlayerPlayWithFriends => ModeFirstPlayFlag.PlayWithFriends,
            { IsKnockout: true } => ModeFirstPlayFlag.Elimination,
            { IsLocalMultiplayer: true } => ModeFirstPlayFlag.LocalMultiplayer,
            _ => ModeFirstPlayFlag.None,
        });
        if (results.GameOverResult != GameOverResult.Win)
            return;
        progress.HasFirstWin = true;
        progress.MarkFleetFormationWin(AchievementProgressStats.ToFleetFormationFlag(setup.FleetSetupType));
        progress.MarkShotRuleWin(AchievementProgressStats.ToShotRuleFlag(setup.RuleType));
        // Once true it stays true, whatever later wins bring. With 22 hits in 42 shots and 2 finds
        // of loot the rate is 22 / 40 = 0.55, which just suffices.
        progress.HasHighAccuracyWin |= GameStateManager.Instance.RunningStats is { } running && HitRate(running, results) >= MasterRangefinderHitRate;
    }

    /// <summary>Who finds loot has not shot past a ship.</summary>
    static double HitRate(RunningGameStats running, FinalResultData results) =>
        running.Hits / (double)Math.Max(1, running.Shots - results.Loot.Count);

    /// <summary>
    /// One win can bring several: a quick match won with no ship lost yields both WonNoShipLost and
    /// Trafalgar, as 0 is also at most 1. Without a player and an opponent nothing is judged.
    /// </summary>
    static IEnumerable<AchievementType> EarnedByResult(GameSetup setup, FinalResultData results)
    {
        if (results.Player is not { Opponent: { } opponent } player)
            yield break;
        if (results.GameOverResult == GameOverResult.Draw && setup.RuleType == RuleType.Salvo)
            yield return AchievementType.MutualDestruction;
        if (results.GameOverResult == GameOverResult.Loss && !opponent.ListUnits.Exists(IsSunkShip))
            yield return AchievementType.LostNoEnemyShipSunk;
        if (results.GameOverResult != GameOverResult.Win)
            yield break;
        if (player.DestroyedUnits == 0)
            yield return AchievementType.WonNoShipLost;
        if (player.DestroyedUnits <= 1 && setup.GameType == GameType.MultiPlayerQuickmatch)
            yield return AchievementType.Trafalgar;
        if (player.RemainingHitpoints == 1)
            yield return AchievementType.PyrrhicVictory;
        if (setup is { GameType: GameType.SinglePlayer, Difficulty: Difficulty.Hard })
            yield return AchievementType.FleetProblem;
    }
}
