namespace Quarvel.Corvane;

/// <summary>
/// Who shoots next, how often, and what the match was worth. The state machine reports each shot and acts on the answer.
/// </summary>
public abstract partial class RuleSet
{
    static RuleSet? active;

    protected GameStateMachine Gsm { get; private set; } = null!;
    protected Player? CurrentPlayer { get; set; }
    public Difficulty Difficulty { get; private set; }
    public GameType GameType { get; private set; }
    public RuleType RuleType { get; private set; }
    public FleetSetupType FleetSetupType { get; private set; }
    public bool RuleSetExtensionKeepDistanceEnabled { get; private set; }

    /// <summary>The rule set of the match that runs.</summary>
    public static RuleSet? GetActiveRuleSet => active;
    public static bool UsesAmmoInterface => Asked(nameof(UsesAmmoInterface))?.UsesAmmunition() ?? false;
    public static bool IsSimultaneous => Asked(nameof(IsSimultaneous))?.IsSimultaneousPlay() ?? false;

    static RuleSet? Asked(string question)
    {
        if (active is null)
            Host.Current.Log.WarnOnce($"{question}: There's no active ruleset!");
        return active;
    }

    /// <summary>The rules of a type; none for a type without rules.</summary>
    public static RuleSet? Create(RuleType type, GameType gameType) => type switch
    {
        RuleType.Streak => new RSStreak(),
        RuleType.OneShot => new RSOneShot(),
        RuleType.Chain => new RsChain(),
        RuleType.Salvo => gameType == GameType.MultiPlayerBattleRatingMatch ? new RSBattleRatedSalvo() : new RSSalvo(),
        RuleType.TwoShot => new RSTwoShot(),
        RuleType.ThreeShot => new RSThreeShot(),
        RuleType.FourShot => new RSFourShot(),
        RuleType.FiveShot => new RSFiveShot(),
        RuleType.SixShot => new RSSixShot(),
        _ => null,
    };

    public virtual void Init(GameStateMachine stateMachine, GameSetup setup)
    {
        active = this;
        Grid.TakesSalvos = IsSimultaneousPlay();
        Gsm = stateMachine;
        Difficulty = setup.Difficulty;
        GameType = setup.GameType;
        RuleType = setup.RuleType;
        FleetSetupType = setup.FleetSetupType;
        RuleSetExtensionKeepDistanceEnabled = setup.RuleSetExtensionKeepDistance;
        if (setup.Snapshot?.RuleSetData is { } stored)
            InjectSnapshotData(stored);
    }

    /// <summary>The match has gone. It must not stay in memory for the sake of its rules.</summary>
    public void Leave()
    {
        if (!ReferenceEquals(active, this))
            return;
        active = null;
        Grid.TakesSalvos = false;
    }

    /// <summary>-1 where shots are not counted.</summary>
    public virtual int GetRemainingShots() => -1;
    public virtual void SetRemainingShots(int remainingShots) { }
    public virtual int GetMaxShots() => -1;
    public virtual int GetMaxShots(Player player) => -1;
    public virtual bool UsesAmmunition() => false;

    /// <summary>Whether both sides mark their targets and fire together.</summary>
    public virtual bool IsSimultaneousPlay() => false;
    public virtual void SetOpponentTargetTiles(List<Tile> tiles) { }
    public virtual List<Tile> GetOpponentTargetTiles() => [];
    public virtual List<Tile> GetPlayerTargetTiles() => [];

    /// <summary>Who lets his time run out again and again gets less of it.</summary>
    public virtual int GetRoundLength(int countForcedAIShot, int countSecondsBeforeEndThresholdHit) =>
        countForcedAIShot > 2 || countSecondsBeforeEndThresholdHit >= GameStateMachine.MINCountForReduction ? 5 : GameSetup.Instance.GetRoundLength();

    public virtual Record GetSnapshotData() => [];
    public virtual void InjectSnapshotData(Record dict) { }
    public virtual void PlayerDidChange(Player player) => CurrentPlayer = player;
    public virtual RuleSetResult PlayerDidHitUnit(Player player, BattleUnit unit, Tile tile) => RuleSetResult.None;
    public virtual RuleSetResult PlayerDidMiss(Player player, Tile tile) => RuleSetResult.None;
    public virtual RuleSetResult PlayerFoundLoot(Player player, Tile tile) => RuleSetResult.None;
    public virtual MarkTargetResult PlayerMarkedTile(Player player, Tile tile) => MarkTargetResult.Undefined;

    /// <summary>What a hit adds to the running score; the final one adds speed, difficulty and more.</summary>
    public virtual float GetPointsForHit(BattleUnit unit) => ScoreSettings.Instance.GetFleetSetupTypeDataSet(FleetSetupType)?.PointsForHit ?? 0;

    /// <summary>What every rule looks at first: a match without an opponent goes nowhere, one without his ships is over.</summary>
    protected static RuleSetResult? CheckForEnd(Player? player)
    {
        if (player?.Opponent is not { } opponent)
            return RuleSetResult.None;
        return opponent.IsDefeated ? RuleSetResult.GameOver : null;
    }
}
