namespace Quarvel.Corvane;

public abstract partial class GameStateMachine
{
    const float EffectDepth = -1;

    /// <summary>The last shot sank a ship.</summary>
    public bool unitGotDestroyed { get; private set; }
    public bool UnitDestroyedThisTurn { get; set; }

    /// <summary>Resolves one shot of the current player at the other board.</summary>
    public virtual RuleSetResult OnShotAtTile(Tile targetTile)
    {
        if (stateManager.currentGameState == GameState.Stop || stateManager.currentPlayer is not { } shooter)
            return RuleSetResult.None;
        unitGotDestroyed = false;
        if (!ruleSet.IsSimultaneousPlay() && shooter.Opponent is { IsDefeated: true })
        {
            Tracker.Instance.OnGameOverExtraCheck();
            return RuleSetResult.GameOver;
        }
        if (targetTile.IsTarget())
            targetTile.gridMarker!.RemoveFromPosition(targetTile);
        // A tile that has been shot at keeps its first marker: the same hit never counts twice.
        if (targetTile.gridMarker.Alive() is not null)
            return RuleSetResult.None;
        var result = targetTile.GetOccupyingUnit() is { } unit ? HitUnit(shooter, unit, targetTile) : HitWater(shooter, targetTile);
        if (shooter.IsMe)
        {
            runningStats.Shots++;
            if (result == RuleSetResult.ProceedToNextPlayer)
                runningStats.CurrentHits = 0;
            if (result is RuleSetResult.ProceedToNextPlayer or RuleSetResult.GameOver)
                CorvaneNetworkManager.OnMyTurnFinished(turn, result == RuleSetResult.GameOver ? GameState.GameOver : stateManager.currentGameState);
        }
        if (result == RuleSetResult.GameOver)
            CorvaneNetworkManager.OnGameFinished(turn);
        if (targetTile.loot is not null)
            targetTile.ReplaySpecialTile = ReplaySpecialTile.Blueprint;
        Replay?.AddShot(targetTile, shooter.playerId, turn);
        return result;
    }

    /// <summary>Marks or unmarks a target of the coming salvo.</summary>
    public virtual RuleSetResult OnMarkTile(Tile tile)
    {
        if (stateManager.currentPlayer is not { } shooter)
            return RuleSetResult.None;
        switch (ruleSet.PlayerMarkedTile(shooter, tile))
        {
            case MarkTargetResult.MarkTarget:
                GridMarker.SetTargetMarker(tile, animate: true, statisticsRelated: true);
                if (tile.grid.FreeTiles() == 0)
                    interfaceManager.ShowFireButton(!IsReplay);
                break;
            case MarkTargetResult.MarkFinalTarget:
                GridMarker.SetTargetMarker(tile, animate: true, statisticsRelated: true);
                interfaceManager.ShowFireButton(!IsReplay);
                break;
            case MarkTargetResult.RemoveTarget:
                tile.gridMarker.Alive()?.RemoveFromPosition(tile);
                interfaceManager.ShowFireButton(false);
                break;
        }
        return RuleSetResult.None;
    }

    RuleSetResult HitUnit(Player shooter, BattleUnit unit, Tile tile)
    {
        tile.grid.AnimateVectorGridImpactOnHit(tile);
        GridMarker.SetHitMarker(tile, shooter.playerData.HitMarker, animate: true, shooter);
        if (unit.hitpoints == unit.Size)
            unit.turnOfFirstHit = turn;
        unit.hitpoints--;
        if (unit.hitpoints <= 0)
        {
            unit.MarkAsDestroyed(animate: true);
            interfaceManager.SetDamageModelDestroyed(unit);
            unitGotDestroyed = true;
            if (ruleSet.ruleSetExtensionKeepDistanceEnabled)
                RevealSurroundings(shooter, unit, tile.grid);
        }
        Effects.PlayExplosion(tile, EffectDepth);
        SoundManager.PlayExplosionOnHit();
        SoundManager.PlayVoiceOverUnitHit(shooter, unit);
        shooter.AddAndUpdatePoints(ruleSet.GetPointsForHit(unit));
        var result = ruleSet.PlayerDidHitUnit(shooter, unit, tile);
        shooter.ai?.OnShotHit(tile);
        if (unitGotDestroyed)
            shooter.ai?.OnUnitDestroyed(unit);
        if (shooter.IsMe)
            runningStats.CountHit(unit, turn);
        MedalManager.HandleHit(this, unit);
        Observer.RaiseEvent_TurnActionHitEnemyUnit(shooter, unit);
        return result;
    }

    RuleSetResult HitWater(Player shooter, Tile tile)
    {
        tile.grid.AnimateVectorGridImpactOnMiss(tile);
        RuleSetResult result;
        if (tile.loot is { } loot)
        {
            GridMarker.SetLootMarker(tile, animate: true, shooter);
            shooter.listLoot.Add(loot);
            result = ruleSet.PlayerFoundLoot(shooter, tile);
            SoundManager.PlayFoundLootSound();
            SoundManager.PlayVoiceOverLootFound(shooter);
        }
        else
        {
            GridMarker.SetMissMarker(tile, animate: true, statisticsRelated: true);
            result = ruleSet.PlayerDidMiss(shooter, tile);
            Effects.PlayWaterSplash(tile, EffectDepth);
            SoundManager.PlayMiss(shooter);
        }
        shooter.ai?.OnShotMissed(tile);
        Observer.RaiseEvent_TurnActionMiss(shooter, tile);
        return result;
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
                if (tile.gridMarker.Alive() is not null)
                    continue;
                if (tile.loot is { } loot)
                {
                    GridMarker.SetLootMarker(tile, animate: true, shooter);
                    shooter.listLoot.Add(loot);
                    SoundManager.PlayFoundLootSound();
                    SoundManager.PlayVoiceOverLootFound(shooter);
                }
                else
                    GridMarker.SetMissMarker(tile, animate: true, statisticsRelated: false);
            }
        });
    }
}
