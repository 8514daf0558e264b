namespace Quarvel.Corvane;

/// <summary>One finished match as the local player has lived it. Every step after the match reads it and adds to it.</summary>
public sealed class FinalResultData
{
    StatsSet? relatedStatsSet;

    public ScoreResult ScoreResult { get; set; } = new();
    public int Score { get; set; }

    /// <summary>The score before medals.</summary>
    public int RawScore { get; set; }
    public int Experience { get; set; }
    public int Turn { get; set; }
    public int PreviousBattleRating { get; set; }
    public int NewBattleRating { get; set; }
    public AbortReason AbortReason { get; set; }

    /// <summary>With what the server hears of this match, when it does.</summary>
    public MatchCall? Report { get; set; }

    /// <summary>Which game of a tournament this was, as the tournament stood when it began.</summary>
    public EliminationMatchRoundAndGame CurrentEliminationMatchRoundAndGame { get; set; }
    public Player? Player { get; set; }
    public GameOverResult GameOverResult { get; set; }

    /// <summary>Whether the server has judged otherwise than this game has seen it.</summary>
    public bool IsJudged { get; private set; }

    /// <summary>Whether the player reads them already.</summary>
    public bool IsTold { get; set; }
    public Replay? Replay { get; set; }

    /// <summary>The blueprints found, as they stood before this match.</summary>
    public List<Blueprint>? ResultBlueprints { get; private set; }
    public List<Blueprint>? CompletedBlueprints { get; set; }

    /// <summary>What the server's boosters have added to the finds.</summary>
    public List<BlueprintBoost>? BlueprintBoosts { get; set; }

    /// <summary>Plans that a video has added to each ship that was found.</summary>
    public int VideoBlueprints { get; set; }

    /// <summary>One for each ship that has learned something.</summary>
    public List<UnitExperienceProgressData> UnitExperienceProgresses { get; } = [];

    public List<Medal>? GrantedMedals { get; set; }
    public List<AchievementType> Achievements { get; } = [];

    /// <summary>What the new experience has brought since the match ended.</summary>
    public List<RewardExperienceMilestoneData> Milestones { get; } = [];
    public SwashbucklerTier SwasbucklerTier { get; set; }

    /// <summary>What the opponent's rank was worth; the score holds it already.</summary>
    public int ScoreSwashbuckler { get; set; }

    public float GameResultFactor => GameOverResult switch
    {
        GameOverResult.Win => 1,
        GameOverResult.Loss => 0,
        _ => 0.5f,
    };

    /// <summary>What such a factor says.</summary>
    public static GameOverResult ReadFactor(double factor) => factor switch
    {
        < 0.1 => GameOverResult.Loss,
        > 0.9 => GameOverResult.Win,
        _ => GameOverResult.Draw,
    };

    /// <summary>A draw is not won.</summary>
    public bool IsWin => AbortReason == AbortReason.None && Player is { IsDefeated: false } || AbortReason == AbortReason.OpponentSurrendered;
    public List<Loot> Loot => Player?.ListLoot ?? [];

    /// <summary>Points from medals and the like count as experience, too.</summary>
    public void AddScore(int points)
    {
        Score += points;
        Experience += points;
    }

    public void TakeVerdict(GameOverResult judged) => (GameOverResult, IsJudged) = (judged, true);

    /// <summary>The server has reckoned the rating anew.</summary>
    public void CollectBattleRatingFromBattleRatingMatchSettings() =>
        (PreviousBattleRating, NewBattleRating) = (BattleRatingMatchSettings.PreviousBattleRating, BattleRatingMatchSettings.BattleRating);

    public void SetResultBlueprints(List<Loot> loot)
    {
        ResultBlueprints = [];
        foreach (var item in loot)
        {
            if (!item.IsUniversalBlueprint && GetResultBlueprint(item) is null)
                ResultBlueprints.Add(
                    Profile.GetBlueprint(item.UnitType, item.FleetType, 0)?.GetCopy() ?? new Blueprint(item.UnitType, item.FleetType, 0));
        }
    }

    public void AddCompletedBlueprints(List<Blueprint>? blueprints)
    {
        if (blueprints is not { Count: > 0 })
            return;
        if (CompletedBlueprints is null)
            CompletedBlueprints = blueprints;
        else
            CompletedBlueprints.AddRange(blueprints.Where(blueprint => !CompletedBlueprints.Exists(blueprint.IsSameShip)));
    }

    public Blueprint? GetResultBlueprint(Loot loot) => loot.IsUniversalBlueprint
        ? null
        : ResultBlueprints?.Find(blueprint => blueprint.UnitType == loot.UnitType && blueprint.FleetType == loot.FleetType);

    public BlueprintBoost? GetBlueprintBoost(Loot loot) => BlueprintBoosts?.Find(boost => loot.IsUniversalBlueprint
        ? boost.IsUniversalBlueprint
        : !boost.IsUniversalBlueprint && (boost.UnitType, boost.FleetType) == (loot.UnitType, loot.FleetType));

    /// <summary>The statistics in which this match counts.</summary>
    public StatsSet? GetRelatedStatisticsSet() => relatedStatsSet ??= Profile.Instance.Statistics.GetStatsSet(GameSetup.Instance);
}
