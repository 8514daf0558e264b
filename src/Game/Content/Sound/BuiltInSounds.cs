namespace Quarvel.Corvane;

/// <summary>The pack that every copy of the game has: sonar, steel and sea, made in code. Its voices are silent.</summary>
static class BuiltInSounds
{
    /// <summary>The line that opens a battle cuts off those that are still being said, which lie on this bus.</summary>
    public const string InterruptedVoices = "VoiceOver 2";
    const string OpeningLine = "VOStartGame";

    static readonly string[] lines =
    [
        "VOSetUnit", "VOVersus", "VOBattleWon", "VOBattleLost", "VOBlueprintsFound", "VOBlueprintsFoundCool",
        "VOMissEnemy", "VOMissByEnemy", "VOHitEnemy", "VOHitByEnemy", "VOHitByEnemyLastHit", "VOShipDestroyedByEnemy",
        "VOEnemyShipDestroyed", "VOEnemyBattleshipDestroyed", "VOEnemyCarrierDestroyed", "VOEnemyCruiserDestroyed",
        "VOEnemySubmarineDestroyed", "VOEnemyDestroyerDestroyed", "VOEnemyPatrolboatDestroyed",
    ];

    public static SoundSet Make()
    {
        var set = new SoundSet();
        var effects = set.AddBus("Effects");
        foreach (var recipe in (SoundRecipe[])[.. InterfaceSounds.All, .. BattleSounds.All, .. SignalSounds.All])
            set.Add(recipe.ToGroup(effects));
        set.Add(new AudioGroup(OpeningLine, set.AddBus("VoiceOver 1"), []));
        var voices = set.AddBus(InterruptedVoices);
        foreach (var line in lines)
            set.Add(new AudioGroup(line, voices, []));
        foreach (var piece in Piece.All)
            set.AddPlaylist(piece.Name, () => new Performance(piece, (uint)Host.Current.Clock.UtcNow.Ticks));
        return set;
    }
}
