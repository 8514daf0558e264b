namespace Quarvel.Corvane;

/// <summary>One finished match as the local player has lived it. Every step after the match reads it and adds to it.</summary>
public sealed class FinalResultData
{
    StatsSet? relatedStatsSet;

    public ScoreResult scoreResult { get; set; } = new();
    public int score { get; set; }

    /// <summary>The score before medals.</summary>
    public int rawScore { get; set; }
    public int experience { get; set; }
    public int turn { get; set; }
    public int previousBattleRating { get; set; }
    public int newBattleRating { get; set; }
    public AbortReason abortReason { get; set; }
    public Player? player { get; set; }
    public GameOverResult gameOverResult { get; set; }
    public Replay? Replay { get; set; }

    /// <summary>The blueprints found, as they stood before this match.</summary>
    public List<Blueprint>? resultBlueprints { get; private set; }
    public List<Blueprint>? completedBlueprints { get; set; }

    public List<Medal>? grantedMedals { get; set; }
    public SwashbucklerTier swasbucklerTier { get; set; }

    /// <summary>What the opponent's rank was worth; the score holds it already.</summary>
    public int scoreSwashbuckler { get; set; }

    public float gameResultFactor => gameOverResult switch
    {
        GameOverResult.Win => 1,
        GameOverResult.Loss => 0,
        _ => 0.5f,
    };

    /// <summary>A draw is not won.</summary>
    public bool IsWin => abortReason == AbortReason.None && player is { IsDefeated: false } || abortReason == AbortReason.OpponentSurrendered;
    public List<Loot> Loot => player?.listLoot ?? [];

    /// <summary>Points from medals and the like count as experience, too.</summary>
    public void AddScore(int points)
    {
        score += points;
        experience += points;
    }

    public void SetResultBlueprints(List<Loot> loot)
    {
        resultBlueprints = [];
        foreach (var item in loot)
        {
            if (!item.IsUniversalBlueprint && GetResultBlueprint(item) is null)
                resultBlueprints.Add(Profile.GetBlueprint(item.unitType, item.fleetType, 0)?.GetCopy() ?? new Blueprint(item.unitType, item.fleetType, 0));
        }
    }

    public void AddCompletedBlueprints(List<Blueprint>? blueprints)
    {
        if (blueprints is not { Count: > 0 })
            return;
        if (completedBlueprints is null)
            completedBlueprints = blueprints;
        else
            completedBlueprints.AddRange(blueprints.Where(blueprint => !completedBlueprints.Exists(blueprint.IsSameShip)));
    }

    public Blueprint? GetResultBlueprint(Loot loot) => loot.IsUniversalBlueprint
        ? null
        : resultBlueprints?.Find(blueprint => blueprint.unitType == loot.unitType && blueprint.fleetType == loot.fleetType);

    /// <summary>The statistics in which this match counts.</summary>
    public StatsSet? GetRelatedStatisticsSet()
    {
        var setup = GameSetup.Instance;
        return relatedStatsSet ??= Profile.Instance.statistics.GetStatsSet(setup.gameType, setup.fleetSetupType, setup.ruleType, setup.difficulty);
    }
}
