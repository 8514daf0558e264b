/*
 * Builds and hands out the figures by which a match is scored, by fleet composition and rule type.
 * The constructor computes the tables once, when Instance is first read: the cells of a fleet give
 * the typical length of a match, which gives the turn bonuses, and also the bounds of the grades
 * of defeat. Callers then look up a composition and, through it, a rule type. Both lookups can
 * give null.
 */
namespace Quarvel.Corvane;

/// <summary>What a match is worth. No match may bring more than <see cref="Constants.MaximumRawScore"/>.</summary>
public sealed partial class ScoreSettings
{
    const int HighestTurnBonus = 250;
    static ScoreSettings? instance;
    readonly Dictionary<FleetSetupType, ScoreFleetSetupTypeDataSet> compositions;

    /// <summary>
    /// A new composition needs an entry here and its cells in GetMaxHits, which otherwise returns 1
    /// and shrinks the turn bonuses and defeat bounds to almost nothing.
    /// </summary>
    ScoreSettings() => compositions = new()
    {
        [FleetSetupType.Standard] = MakeComposition(FleetSetupType.Standard, pointsForHit: 10),
        [FleetSetupType.Classic] = MakeComposition(FleetSetupType.Classic, pointsForHit: 14),
        [FleetSetupType.Russian] = MakeComposition(FleetSetupType.Russian, pointsForHit: 12),
    };

    public static ScoreSettings Instance => instance ??= new ScoreSettings();
    public float DrawResultModifier => 0.5f;
    public int SwashbucklerGoldWin => 60;
    public int SwashbucklerGoldLoss => 20;
    public int SwashbucklerSilverWin => 30;
    public int SwashbucklerSilverLoss => 10;

    public ScoreFleetSetupTypeDataSet? GetFleetSetupTypeDataSet(FleetSetupType type)
    {
        // An unknown composition is logged and answered with null instead of an exception, so
        // callers must check the result.
        if (compositions.TryGetValue(type, out var found))
            return found;
        Host.Current.Log.Error($"Fleet Setup Type: {type} does not exist!");
        return null;
    }

    /// <summary>
    /// Null if either the composition or the rule type is missing; the step that failed has logged
    /// which.
    /// </summary>
    public ScoreRuleTypeDataSet? GetRuleTypeDataSet(FleetSetupType fleetSetupType, RuleType ruleType) =>
        GetFleetSetupTypeDataSet(fleetSetupType)?.GetRuleTypeDataSet(ruleType);

    public static float GetDifficultyModifier(Difficulty difficulty) => difficulty switch
    {
        Difficulty.Easy => 0.6f,
        Difficulty.Hard => 1.5f,
        _ => 1,
    };

    /// <summary>The cells of a whole fleet.</summary>
    public static int GetMaxHits(FleetSetupType fleetSetupType) => fleetSetupType switch
    {
        FleetSetupType.Standard => 24,
        FleetSetupType.Classic => 17,
        FleetSetupType.Russian => 20,
        _ => 1,
    };

    static ScoreFleetSetupTypeDataSet MakeComposition(FleetSetupType type, int pointsForHit)
    {
        var cells = GetMaxHits(type);
        // One array serves all rule types of the composition, so changing a row in place would
        // change it for all of them.
        var defeats = MakeDefeats(cells);
        // RuleType.None gets no entry, so asking for it logs an error and gives null. Typical
        // turns of 27 make 54 bonuses, from 250 at index 0 through 88 at index 27 down towards 0.
        return new ScoreFleetSetupTypeDataSet(pointsForHit, Enum.GetValues<RuleType>().Where(static rule => rule != RuleType.None).ToDictionary(
            static rule => rule, rule => new ScoreRuleTypeDataSet(MakeTurnBonus(TypicalTurns(rule, cells)), defeats)));
    }

    /// <summary>In which turn a fair player sinks the last ship: about two and a quarter shots for each cell.</summary>
    static int TypicalTurns(RuleType rule, int cells)
    {
        // For the 24 cells of the standard fleet this is 54 shots: 30 turns for Streak, where the
        // 24 hits cost no turn, 54 for OneShot, 12 for Chain and Salvo and 27 for TwoShot.
        var shots = cells * 2.25f;
        return (int)MathF.Ceiling(rule switch
        {
            RuleType.Streak => shots - cells,
            RuleType.OneShot => shots,
            RuleType.Chain or RuleType.Salvo => shots / 4.5f,
            _ => shots / (rule - RuleType.TwoShot + 2),
        });
    }

    /// <summary>A bonus for each turn, from the highest in the first one down to nothing in twice the typical time.</summary>
    static int[] MakeTurnBonus(int typicalTurns) =>
        [.. Enumerable.Range(0, 2 * typicalTurns).Select(turn => (int)(HighestTurnBonus * MathF.Pow(1 - (turn / (2f * typicalTurns)), 1.5f)))];

    /// <summary>
    /// Rows must stay in ascending order of the share left, because GetDefeatType takes the first
    /// that fits. The last share is 1, so that a whole fleet left afloat still finds a row.
    /// </summary>
    static DefeatMalus[] MakeDefeats(int cells)
    {
        (DefeatType Type, float Left, int Modifier)[] rows =
        [
            (DefeatType.NobleDefeat, 0.1f, -20), (DefeatType.HonorableDefeat, 0.22f, -35), (DefeatType.MarginalDefeat, 0.35f, -50),
            (DefeatType.Defeat, 0.5f, -60), (DefeatType.DecisiveDefeat, 0.68f, -70), (DefeatType.TotalDefeat, 0.85f, -80),
            (DefeatType.Annihilation, 1, -90),
        ];
        // MathF.Round takes a half to the even number: half of the 17 classic cells is 8.5 and
        // becomes 8, so 9 cells left already count as a decisive defeat.
        return [.. rows.Select(row => new DefeatMalus(row.Type, (int)MathF.Round(row.Left * cells), row.Modifier))];
    }
}
