/*
 * Gives the current profile a long career by writing straight into its statistics. Sail awards the
 * medals through Decorate, sets totals for several modes, then fills five weeks of graphs, with
 * Play counting the single matches. Totals and graphs are set independently and are not summed
 * from each other. Medals is also the source from which other made-up players and games take their
 * slices, so its order matters.
 */
namespace Brinewake.Gallery;

public static partial class MadeUp
{
    /// <summary>Some months at sea, with weeks that went better and better.</summary>
    public static void Sail()
    {
        Decorate();
        Profile.SetCurrentDifficulty(Difficulty.Medium);
        var career = Profile.Instance.Statistics;
        var quick = career.QuickMatch;
        (quick.Wins, quick.Losses, quick.TotalScore, quick.BestScore) = (268, 144, 1_214_800, 4_850);
        (quick.Hits, quick.Misses, quick.MostWinsInARow, quick.MostLossesInARow) = (11_204, 18_280, 11, 4);
        (quick.FirstShotHits, quick.ShipsSunkInRoundOne, quick.DominationVictories, quick.GreaterDominationVictories) = (131, 38, 61, 7);
        (quick.FastestGame, quick.LongestGame, quick.CountVictoryMedals, quick.CountMedalOfHonor) = (14, 66, 12, 2);
        // Counts one defeat of each type from the first to the last, relying on the enum's values
        // being consecutive.
        for (var defeat = DefeatType.NobleDefeat; defeat <= DefeatType.TotalDefeat; defeat++)
            quick.AddDefeatCaused(defeat);
        // Wins and losses are left alone here: Begin has already set 37 and 12 on this same set.
        var alone = career.GetStatsSet(GameType.SinglePlayer, FleetSetupType.Standard, RuleType.Streak, Difficulty.Medium)!;
        (alone.TotalScore, alone.BestScore, alone.Hits, alone.Misses) = (148_200, 7_340, 1_402, 2_231);
        var friends = career.PlayWithFriends[FleetSetupType.Standard]![RuleType.Streak]!;
        (friends.Wins, friends.Losses, friends.Hits, friends.Misses, friends.TotalScore) = (21, 17, 801, 1_322, 64_300);
        var rated = career.BattleRatedMatch;
        (rated.Wins, rated.Losses, rated.BattleRating, rated.BestBattleRating) = (41, 37, 1_215, 1_260);
        // The rating stands in three places that have to agree: the rated statistics, this setting
        // and the last week below.
        BattleRatingMatchSettings.BattleRating = 1_215;
        var today = Host.Current.Clock.Now.LocalDateTime.Date;
        (int Ago, int Wins, int Losses, int Rating)[] weeks =
            [(4, 12, 13, 1_080), (3, 14, 11, 1_140), (2, 13, 12, 1_110), (1, 17, 11, 1_190), (0, 10, 4, 1_215)];
        foreach (var (ago, wins, losses, rating) in weeks)
        {
            // Four weeks ago starts 30 days back, and the newest week two days ago, so it is still
            // under way. The week numbers run from 96 to 100.
            var start = today.AddDays(-(7 * ago) - 2);
            Play(career.Graphs.MultiPlayerQuickMatchGraph.GetWeek(100 - ago, start), wins, losses);
            // Reuses the figures the other way round to get a different curve: 12 wins and 13
            // losses become 13 wins and 6 losses.
            Play(career.Graphs.SinglePlayerGraph.GetWeek(100 - ago, start), losses, wins / 2);
            career.Graphs.BattleRatedMatchGraph.GetWeek(100 - ago, start).CountRated(GameOverResult.Win, rating);
        }
        career.Championship.FromDictionary(new Record { ["cqmwT1"] = 2L, ["cqmwT4"] = 5L, ["cqmwT7"] = 9L, ["cqmcT5"] = 1L });
        career.ImportV20RelatedStatistics(new Record { ["cntQmWeekT3"] = 1L, ["cntQmWeekT5"] = 6L, ["pointsDecoWeekly"] = 240L });
    }

    static void Play(WeeklyStats week, int wins, int losses)
    {
        // Wins are counted first, then losses. A week with 12 wins scores 3880 for each win and
        // 900 for each loss.
        for (var match = 0; match < wins + losses; match++)
            week.Count(match < wins ? GameOverResult.Win : GameOverResult.Loss, match < wins ? 3_400 + (40 * wins) : 900);
    }

    public static void Decorate() => Profile.Instance.Medals.Replace(Medals().Select(static medal => medal.ToDictionary()));

    /// <summary>Some of each kind, few of them often.</summary>
    public static List<Medal> Medals() =>
    [
        new(MedalType.FirstFightMultiplayer), new(MedalType.FirstFightSingleplayer), new(MedalType.Sharpshooter, 14),
        new(MedalType.GoodShooting, 1_203),
        new(MedalType.VictoryMedal, 12), new(MedalType.MedalOfHonor, 2), new(MedalType.SixthSense, 131), new(MedalType.DiamondStar),
        new(MedalType.CruiserExpert, 3), new(MedalType.SubmarineSurvivor), new(MedalType.FleetCollectorSPANISH), new(MedalType.GreaterDomination, 7),
        new(MedalType.OfficerMedal), new(MedalType.BronzeMultiplayerMedal),
    ];
}
