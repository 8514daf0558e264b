/*
 * Chooses the sounds and spoken lines for shots, finds and turns, and offers them as static
 * members of SoundManager through an extension block. Effects follow the surroundings and the
 * retro setting, while the spoken lines depend on whose side the shooter is on. Most lines about
 * hits and misses are left to a random draw.
 */
namespace Quarvel.Corvane;

/// <summary>What is heard of a match depends on who shoots, and at what.</summary>
public static class MatchSounds
{
    /// <summary>
    /// Thresholds for Draw: a draw of 12 speaks after a hit, being below 20, but stays silent after
    /// a miss.
    /// </summary>
    const int PlayHitVoiceOverChance = 20;
    const int PlayMissVoiceOverChance = 10;

    extension(SoundManager)
    {
        /// <summary>Water answers where there is some.</summary>
        public static void PlayMiss(Player shooter)
        {
            // Retro sound takes precedence over the ocean, so it gets the plain miss even on
            // water.
            if (OceanEnvironment.IsEnabled && !SoundManager.IsRetroSound)
                SoundManager.PlayWaterSplash();
            else
                SoundManager.PlayMissSound();
            SoundManager.PlayVoiceOverMiss(shooter);
        }

        public static void PlayYourTurnAlarm(Player player)
        {
            if (Options.GameOptions.EnableTurnAlarm && player.IsMe)
                SoundManager.PlayTurnAlarm();
        }

        public static void PlayTurnAlarm() => SoundManager.PlaySoundGroup(SoundManager.IsRetroSound ? "AlarmYourTurnRETRO" : "AlarmYourTurn");

        public static void PlayVoiceOverLootFound(Player player)
        {
            if (player.IsMe)
                SoundManager.Say("VOBlueprintsFound");
        }

        public static void PlayVoiceOverMiss(Player player)
        {
            if (SoundManager.VoiceOverIsEnabled && Draw() < PlayMissVoiceOverChance)
                SoundManager.Say(IsOwn(player) ? "VOMissEnemy" : "VOMissByEnemy");
        }

        /// <summary>The ship's hit points are those that it has left.</summary>
        public static void PlayVoiceOverUnitHit(Player player, BattleUnit unit)
        {
            if (!SoundManager.VoiceOverIsEnabled)
                return;
            if (IsOwn(player))
            {
                // One draw serves both branches. At 30 a sunk ship gets the general line and a
                // surviving one silence; at 70 a sunk PatrolBoat gets its own line.
                var draw = Draw();
                if (unit.Hitpoints < 1)
                    SoundManager.Say(draw < 50 ? "VOEnemyShipDestroyed" : LineFor(unit.UnitType));
                else if (draw < PlayHitVoiceOverChance)
                    SoundManager.Say("VOHitEnemy");
            }
            else if (unit.Hitpoints < 1)
                SoundManager.Say("VOShipDestroyedByEnemy");
            else if (Draw() < PlayHitVoiceOverChance)
                SoundManager.Say(unit.Hitpoints == 1 ? "VOHitByEnemyLastHit" : "VOHitByEnemy");
        }
    }

    /// <summary>
    /// Names are built from the enum member, so renaming one changes the sound asked for.
    /// PatrolBoat needs its own case because its sound is spelt with a small b.
    /// </summary>
    static string? LineFor(UnitType type) => type switch
    {
        UnitType.PatrolBoat => "VOEnemyPatrolboatDestroyed",
        UnitType.SeaFortress => null,
        _ => $"VOEnemy{type}Destroyed",
    };

    /// <summary>
    /// With two people at one screen both count as own, so the lines about enemy shots are not used
    /// there.
    /// </summary>
    static bool IsOwn(Player player) => player.IsMe || GameSetup.Instance.GameType == GameType.MultiPlayerHotSeated;
    static int Draw() => Host.Current.Chance.Range(0, 100);
}
