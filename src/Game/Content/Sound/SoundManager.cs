namespace Quarvel.Corvane;

/// <summary>Everything that the game lets sound.</summary>
public static class SoundManager
{
    const float ReticuleMovementSeconds = 0.6f;

    public static void PlayUnitStartDragSound() { }
    public static void PlayUnitEndDragSound() { }
    public static void PlayUnitRotateSound() { }
    public static void PlayGridSnapSound() { }

    /// <summary>Returns how long the sound lasts; the reticle travels that long.</summary>
    public static float PlayReticuleMovementSound() => ReticuleMovementSeconds;
    public static void PlayExplosionOnHit() { }
    public static void PlayExplosionOnDestroyingShip() { }
    public static void PlayLastExplosionOnDestroyingShip() { }
    public static void PlayMiss(Player shooter) { }
    public static void PlayFoundLootSound() { }
    public static void PlayAttentionCounterSound() { }
    public static void PlayOpponentsPresentationPanelTransitionIn() { }
    public static void PlayOpponentsPresentationPanelTransitionOut() { }
    public static void PlayGameOverResultsPanelTransitionIn() { }
    public static void PlayGameOverResultsPanelTransitionOut() { }
    public static void PlayWonJingle() { }
    public static void PlayLostJingle() { }
    public static void PlayGameSceneMusic() { }
    public static void OnMusicOptionChanged() { }
    public static void LoadAudioSystemAsync(Action loaded) => loaded();
    public static void PlayStartSceneMusic() { }
    public static void PlayEndScreenMusic() { }
    public static void PlayLargeButtonDown() { }
    public static void PlayLargeButtonUp() { }
    public static void PlaySmallSquareButtonDown() { }
    public static void PlaySmallSquareButtonUp() { }
    public static void PlayNormalButtonDown() { }
    public static void PlayNormalButtonUp() { }
    public static void PlayCheckSliderButtonSound(bool isOn) { }
    public static void PlayDefaultPanelTransitionIn() { }
    public static void PlayDefaultPanelTransitionOut() { }
    public static void PlayYourTurnAlarm(Player player) { }
    public static void PlayVoiceOverSetUnitOnGrid(BattleUnit unit) { }
    public static void PlayVoiceOverUnitHit(Player shooter, BattleUnit unit) { }
    public static void PlayVoiceOverLootFound(Player shooter) { }
}
