namespace Quarvel.Corvane;

public abstract partial class GameStateMachine
{
    /// <summary>The last shot sank a ship.</summary>
    public bool UnitGotDestroyed { get; private set; }
    public bool UnitDestroyedThisTurn { get; set; }

    /// <summary>Lets a shot of the current player fall.</summary>
    public virtual void Fire(Tile tile) => Land(tile);

    protected RuleSetResult Land(Tile tile)
    {
        var result = OnShotAtTile(tile);
        RunningStats.Save();
        return result;
    }

    /// <summary>Resolves one shot of the current player at the other board.</summary>
    public virtual RuleSetResult OnShotAtTile(Tile targetTile)
    {
        if (StateManager.CurrentGameState == GameState.Stop || StateManager.CurrentPlayer is not { } shooter)
            return RuleSetResult.None;
        UnitGotDestroyed = false;
        // What a shot brings follows from the match before it.
        Host.Current.Preferences.Follow();
        if (RemoteConfigManager.UseDefeatCalculationVersion == 2 && !RuleSet.IsSimultaneousPlay() && shooter.Opponent is { IsDefeated: true })
        {
            isGameOver = true;
            Tracker.Instance.OnGameOverExtraCheck();
            return RuleSetResult.GameOver;
        }
        if (targetTile.IsTarget())
            targetTile.GridMarker!.RemoveFromPosition(targetTile);
        // A tile that has been shot at keeps its first marker: the same hit never counts twice.
        if (targetTile.GridMarker.Alive() is not null)
            return RuleSetResult.None;
        var result = targetTile.GetOccupyingUnit() is { } unit ? HitUnit(shooter, unit, targetTile) : HitWater(shooter, targetTile);
        if (!IsSimultaneousPhase)
            targetTile.Grid.NewestShots.Clear();
        targetTile.Grid.NewestShots.Add(targetTile);
        InterfaceManager.ShowNewestShots(targetTile.Grid.PlayerId);
        if (shooter.IsMe)
        {
            RunningStats.Shots++;
            if (result == RuleSetResult.ProceedToNextPlayer)
                RunningStats.CurrentHits = 0;
            if (result is RuleSetResult.ProceedToNextPlayer or RuleSetResult.GameOver)
                CorvaneNetworkManager.OnMyTurnFinished(Turn, result == RuleSetResult.GameOver ? GameState.GameOver : StateManager.CurrentGameState);
        }
        isGameOver |= result == RuleSetResult.GameOver;
        if (result == RuleSetResult.GameOver)
        {
            // It is nobody's turn any more.
            InterfaceManager.SetHudVisible(false);
            CorvaneNetworkManager.OnGameFinished(Turn);
        }
        if (targetTile.Loot is not null)
            targetTile.ReplaySpecialTile = ReplaySpecialTile.Blueprint;
        Replay?.AddShot(targetTile, shooter.PlayerId, Turn);
        return result;
    }

    /// <summary>Marks or unmarks a target of the coming salvo.</summary>
    public virtual RuleSetResult OnMarkTile(Tile tile)
    {
        if (StateManager.CurrentPlayer is not { } shooter)
            return RuleSetResult.None;
        switch (RuleSet.PlayerMarkedTile(shooter, tile))
        {
            case MarkTargetResult.MarkTarget:
                GridMarker.SetTargetMarker(tile, animate: true, statisticsRelated: true);
                if (tile.Grid.FreeTiles() == 0)
                    InterfaceManager.ShowFireButton(!IsReplay);
                break;
            case MarkTargetResult.MarkFinalTarget:
                GridMarker.SetTargetMarker(tile, animate: true, statisticsRelated: true);
                InterfaceManager.ShowFireButton(!IsReplay);
                break;
            case MarkTargetResult.RemoveTarget:
                tile.GridMarker.Alive()?.RemoveFromPosition(tile);
                InterfaceManager.ShowFireButton(false);
                break;
        }
        return RuleSetResult.None;
    }

    RuleSetResult HitUnit(Player shooter, BattleUnit unit, Tile tile)
    {
        tile.Grid.AnimateVectorGridImpactOnHit(tile);
        GridMarker.SetHitMarker(tile, shooter.PlayerData.HitMarker, animate: true);
        if (unit.Hitpoints == unit.Size)
            unit.TurnOfFirstHit = Turn;
        unit.Hitpoints--;
        if (unit.Hitpoints <= 0)
        {
            unit.MarkAsDestroyed(animate: true);
            InterfaceManager.SetDamageModelDestroyed(unit);
            UnitGotDestroyed = true;
            if (RuleSet.RuleSetExtensionKeepDistanceEnabled)
                RevealSurroundings(shooter, unit, tile.Grid);
        }
        Effects.PlayExplosion(tile, BoardEffects.Depth);
        SoundManager.PlayExplosionOnHit();
        SoundManager.PlayVoiceOverUnitHit(shooter, unit);
        shooter.AddAndUpdatePoints(RuleSet.GetPointsForHit(unit));
        var result = RuleSet.PlayerDidHitUnit(shooter, unit, tile);
        shooter.Ai?.OnShotHit(tile);
        if (UnitGotDestroyed)
            shooter.Ai?.OnUnitDestroyed(unit);
        if (shooter.IsMe)
            RunningStats.CountHit(unit, Turn);
        MedalManager.HandleHit(this);
        Observer.RaiseEvent_TurnActionHitEnemyUnit(shooter, unit);
        return result;
    }

    RuleSetResult HitWater(Player shooter, Tile tile)
    {
        tile.Grid.AnimateVectorGridImpactOnMiss(tile);
        RuleSetResult result;
        if ((tile.Loot ?? FindFirstLoot(shooter, tile)) is { } loot)
        {
            TakeLoot(shooter, tile, loot);
            result = RuleSet.PlayerFoundLoot(shooter, tile);
        }
        else
        {
            GridMarker.SetMissMarker(tile, animate: true, statisticsRelated: true);
            result = RuleSet.PlayerDidMiss(shooter, tile);
            Effects.PlayWaterSplash(tile, BoardEffects.Depth);
            SoundManager.PlayMiss(shooter);
        }
        shooter.Ai?.OnShotMissed(tile);
        if (shooter.IsMe)
            RunningStats.CountMiss();
        Observer.RaiseEvent_TurnActionMiss(shooter, tile);
        return result;
    }

    static Loot? FindFirstLoot(Player shooter, Tile tile) =>
        shooter.IsMe && FUFHandler.OnGiveLoot() ? FUFHandler.FirstLoot(tile.GridPosition.X, tile.GridPosition.Y) : null;

    void TakeLoot(Player finder, Tile tile, Loot loot)
    {
        GridMarker.SetLootMarker(tile, animate: true);
        finder.ListLoot.Add(loot);
        InterfaceManager.ShowFind(finder, tile);
        SoundManager.PlayFoundLootSound();
        SoundManager.PlayVoiceOverLootFound(finder);
    }

    /// <summary>Nothing else can lie beside a wreck when ships keep their distance, so the water there is given away.</summary>
    void RevealSurroundings(Player shooter, BattleUnit unit, Grid board)
    {
        var around = RSExtensionKeepDistance.GetSurroundingTiles(unit, board);
        foreach (var tile in around)
            tile.SetMarked();
        After(BattleUnit.DurationPastPlayerDestroyedUnit, () =>
        {
            foreach (var tile in around)
            {
                if (tile.GridMarker.Alive() is not null)
                    continue;
                if (tile.Loot is { } loot)
                    TakeLoot(shooter, tile, loot);
                else
                    GridMarker.SetMissMarker(tile, animate: true, statisticsRelated: false);
            }
        });
    }
}
