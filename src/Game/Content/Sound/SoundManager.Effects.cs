namespace Quarvel.Corvane;

/// <summary>What sounds for what. Several occasions are silent on purpose: they would come too often, or hide something else.</summary>
public static partial class SoundManager
{
    public static void PlayLargeButtonDown() => Play("Beep_Down");
    public static void PlayLargeButtonUp() => Play("Silent_Click");
    public static void PlayNavBarButtonDown() { }
    public static void PlayNavBarButtonUp() => Play("Blip_Positive");
    public static void PlaySmallSquareButtonDown() => Play("Silent_Click");
    public static void PlaySmallSquareButtonUp() { }
    public static void PlayNormalButtonDown() => Play("Silent_Click");
    public static void PlayNormalButtonUp() { }
    public static void PlayMainButtonClick() => Play("Blip_Positive");
    public static void PlaySideButtonClick() => Play("Silent_Click");
    public static void PlayCloseSideListClick() => Play("Silent_Click");
    public static void PlayCheckSliderButtonSound(bool isOn) => Play("Silent_Click");
    public static void PlayNextPageClick() => Play("Silent_Click");
    public static void PlayListEntryMaximize() => Play("Silent_Click");
    public static void PlayListEntryMinimize() => Play("Silent_Click", 0.9f);

    public static void PlayDefaultPanelTransitionIn() => Play("Transition_6");
    public static void PlayDefaultPanelTransitionOut() => Play("Transition_6", 0.9f);
    public static void PlayGameOverResultsPanelTransitionIn() => Play("Transition_1");
    public static void PlayGameOverResultsPanelTransitionOut() { }
    public static void PlayOpponentsPresentationPanelTransitionIn() => Play("Jingle_Versus");
    public static void PlayOpponentsPresentationPanelTransitionOut() { }
    public static void PlayPageSwapSound() => Play("Transition_3");
    public static void PlayShowInterfaceElementSound() => Play("Transition_3");
    public static void PlayLogoAppearsSound() => Play("LogoAppears");
    public static void PlayLogoHitsSound() => Play("LogoHit");

    public static void PlayPurchaseWithFreeBlueprints() => Play("Transition_1");
    public static void PlayCalculateDecorationsShowEntry() => Play("Silent_Click");
    public static void PlayCalculateDecorationsShowNextDecoration() => Play("Transition_3");
    public static void PlayCalculateDecorationsFinish() => Play("Explosion_Short");
    public static void PlayShowDailyBattleAppear() => Play("Transition_3");
    public static void PlayShowDailyBattlesCompletedAppear() => Play("Explosion_Short");
    public static void PlayShowDailyBattlesClaimedView() => Play("BlueprintFound");
    public static void PlayMatchRewardImpactSound() => Play("Explosion_Short");
    public static void PlayMatchRewardHardImpactSound() => Play("Explosion_Medium");
    public static void PlayMedalPresentedSound() => Play("Explosion_Short");
    public static void PlayBlueprintBoosterIconAnimationSound() => Play("Transition_5");
    public static void PlayBlueprintSuperBoosterIconAnimationSound() => Play("Transition_5");
    public static void PlayWonJingle() { }
    public static void PlayLostJingle() { }

    public static void PlaySystemNotificationChatMessageSound() { }
    public static void PlayOpponentChatMessageSound() => Play("Transition_4");
    public static void PlayOwnChatMessageSound() { }
    public static void PlayRematchReceived() => Play("Transition_2");

    public static void PlayUnitStartDragSound() { }
    public static void PlayUnitEndDragSound() { }
    public static void PlayUnitRotateSound() { }
    public static void PlayFleetAppearsSound() { }
    public static void PlayGridSnapSound() => Play("GridSnap");
    public static void PlayFoundLootSound() => Play("BlueprintFound");

    /// <summary>Each of the last seconds of a countdown.</summary>
    public static void PlayAttentionCounterSound() => Play("Alarm");

    /// <summary>Returns how long the sound lasts; the reticle travels that long.</summary>
    public static float PlayReticuleMovementSound() => Play("ReticuleMovement") ? SoundRecipes.ReticuleSeconds : ReticuleWithoutSound;

    /// <summary>Returns how long the count-up lasts.</summary>
    public static float PlayCounterVariationAlpha() => Play("Counter_1") ? SoundRecipes.CounterSeconds : ReticuleWithoutSound;
    public static float PlayCounterVariationBeta() => Play("Counter_2") ? SoundRecipes.LongCounterSeconds : ReticuleWithoutSound;

    public static void PlayExplosionOnHit() => Play("Explosion_Short_Hit");
    public static void PlayExplosionOnDestroyingShip() => Play("Explosion_Short");
    public static void PlayLastExplosionOnDestroyingShip() => Play("Explosion_Medium");

    /// <summary>Water answers where there is some.</summary>
    public static void PlayMiss(Player shooter)
    {
        Play(OceanEnvironment.IsEnabled && !IsRetroSound ? "WaterSplash" : "Bleep_Error");
        PlayVoiceOverMiss(shooter);
    }

    public static void PlayYourTurnAlarm(Player player)
    {
        if (Options.GameOptions.enableTurnAlarm && player.IsMe)
            Play(IsRetroSound ? "AlarmYourTurnRETRO" : "AlarmYourTurn");
    }
}
