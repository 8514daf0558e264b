namespace Quarvel.Corvane;

/// <summary>What sounds for what. Several occasions are silent on purpose: they would come too often, or hide something else.</summary>
public sealed partial class SoundManager
{
    const float SecondsWithoutSound = 0.5f;
    const float SecondsOfNothing = 0.1f;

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
    public static void PlayTelegraphTick() => Play("Telegraph_Tick");
    public static void PlayTelegraphBell() => Play("Telegraph_Bell");
    public static void PlayLogoAppearsSound() => Play("LogoAppears");
    public static void PlayLogoHitsSound() => Play("LogoHit");

    public static void PlayFleetSetupPanelTransitionIn() => Play("Transition_6");
    public static void PlayFleetSetupPanelTransitionOut() => Play("Transition_6", 0.9f);
    public static void PlayListEntrySwapSound() => Play("Transition_3", 1.2f);

    public static void PlayAdornmentSettles() => Play("AdornmentSettles");
    public static void PlayPurchaseWithFreeBlueprints() => Play("Transition_1");
    public static void PlayCalculateDecorationsShowEntry() => Play("Silent_Click");
    public static void PlayCalculateDecorationsShowNextDecoration() => Play("Transition_3");
    public static void PlayCalculateDecorationsFinish() => Play("Explosion_Short");
    public static void PlayShowDailyBattleAppear() => Play("Transition_3");
    public static void PlayShowDailyBattlesCompletedAppear() => Play("Explosion_Short");
    public static void PlayShowDailyBattlesClaimedView() => Play("BlueprintFound");
    public static void PlayMatchRewardImpactSound() => Play("Explosion_Short");
    public static void PlayMatchRewardHardImpactSound() => Play("Explosion_Medium");
    public static void PlayMatchRewardBlipSound() => Play("Blip_Positive");
    public static void PlayBoosterIconAppearsSound() => Play("Transition_1", 1.2f);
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

    /// <summary>Returns for how many seconds the reticle travels: as long as its sound, which is the same without a sound device.</summary>
    public static float PlayReticuleMovementSound()
    {
        if (!SoundIsEnabled)
            return SecondsWithoutSound;
        var result = Play("ReticuleMovement");
        return result.HasPlayed ? (float)result.Length.TotalSeconds : SecondsOfNothing;
    }

    /// <summary>Returns for how many seconds a counter runs.</summary>
    public static float PlayCounterVariationAlpha() => Count("Counter_1", InterfaceSounds.CounterSeconds);
    public static float PlayCounterVariationBeta() => Count("Counter_2", InterfaceSounds.LongCounterSeconds);

    public static void PlayExplosionOnHit() => PlayFelt("Explosion_Short_Hit");
    public static void PlayExplosionOnDestroyingShip() => PlayFelt("Explosion_Short");
    public static void PlayLastExplosionOnDestroyingShip() => PlayFelt("Explosion_Medium");

    public static void PlayMissSound() => Play("Bleep_Error");
    public static void PlayWaterSplash() => Play("WaterSplash");

    static void PlayFelt(string group)
    {
        Play(group);
        Vibrate();
    }

    static float Count(string group, float seconds)
    {
        if (!SoundIsEnabled)
            return SecondsWithoutSound;
        Play(group);
        return seconds;
    }
}
