namespace Quarvel.Corvane;

/// <summary>The voices on the bridge. The built-in pack has none, so that they stay silent until another one is chosen.</summary>
public sealed partial class SoundManager
{
    const int PlayHitVoiceOverChance = 20;
    const int PlayMissVoiceOverChance = 10;
    PlayResult? resultVoiceOverBus2;

    public static void PlayVoiceOverSetUnitOnGrid(BattleUnit unit) => Say("VOSetUnit");
    public static void PlayVoiceOverVSScreen() => Say("VOVersus");
    public static void PlayVoiceOverBattleWon() => Say("VOBattleWon");
    public static void PlayVoiceOverBattleLost() => Say("VOBattleLost");
    public static void PlayVoiceOverBlueprintsFoundResultsScreen() => Say("VOBlueprintsFoundCool");

    /// <summary>Once this line is heard, those that are still being said fall silent.</summary>
    public static void PlayVoiceOverStartGame()
    {
        if (VoiceOverIsEnabled)
            Instance.resultVoiceOverBus2 = Say("VOStartGame");
    }

    public static void PlayVoiceOverLootFound(Player player)
    {
        if (player.IsMe)
            Say("VOBlueprintsFound");
    }

    public static void PlayVoiceOverMiss(Player player)
    {
        if (VoiceOverIsEnabled && Draw() < PlayMissVoiceOverChance)
            Say(IsOwn(player) ? "VOMissEnemy" : "VOMissByEnemy");
    }

    /// <summary>The ship's hit points are those that it has left.</summary>
    public static void PlayVoiceOverUnitHit(Player player, BattleUnit unit)
    {
        if (!VoiceOverIsEnabled)
            return;
        if (IsOwn(player))
        {
            var draw = Draw();
            if (unit.Hitpoints < 1)
                Say(draw < 50 ? "VOEnemyShipDestroyed" : LineFor(unit.UnitType));
            else if (draw < PlayHitVoiceOverChance)
                Say("VOHitEnemy");
        }
        else if (unit.Hitpoints < 1)
            Say("VOShipDestroyedByEnemy");
        else if (Draw() < PlayHitVoiceOverChance)
            Say(unit.Hitpoints == 1 ? "VOHitByEnemyLastHit" : "VOHitByEnemy");
    }

    protected override void Frame()
    {
        if (resultVoiceOverBus2 is not { HasPlayed: true })
            return;
        resultVoiceOverBus2 = null;
        if (Sounds?.FindBus(BuiltInSounds.InterruptedVoices) is { } voices)
            Mixer.Stop(voices);
    }

    static string? LineFor(UnitType type) => type switch
    {
        UnitType.PatrolBoat => "VOEnemyPatrolboatDestroyed",
        UnitType.SeaFortress => null,
        _ => $"VOEnemy{type}Destroyed",
    };

    static bool IsOwn(Player player) => player.IsMe || GameSetup.Instance.GameType == GameType.MultiPlayerHotSeated;
    static int Draw() => Host.Current.Chance.Range(0, 100);
    static PlayResult Say(string? line) => VoiceOverIsEnabled && line is not null ? Sounds!.Play(line) : default;
}
