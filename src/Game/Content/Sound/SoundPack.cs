namespace Quarvel.Corvane;

/// <summary>Everything that a pack lets sound: its effect groups, its voices, its music.</summary>
sealed class SoundPack
{
    static readonly string[] voices =
    [
        "VOSetUnit", "VOVersus", "VOBattleWon", "VOBattleLost", "VOBlueprintsFound", "VOBlueprintsFoundCool", "VOMissEnemy", "VOMissByEnemy", "VOHitEnemy", "VOHitByEnemy",
        "VOHitByEnemyLastHit", "VOShipDestroyedByEnemy", "VOEnemyShipDestroyed", "VOEnemyBattleshipDestroyed", "VOEnemyCarrierDestroyed", "VOEnemyCruiserDestroyed",
        "VOEnemySubmarineDestroyed", "VOEnemyDestroyerDestroyed", "VOEnemyPatrolboatDestroyed", "VOStartGame",
    ];

    readonly Dictionary<string, SoundGroup> groups = [];

    /// <summary>The built-in pack: sonar, steel and sea, without voices.</summary>
    public SoundPack(AudioMixer mixer)
    {
        Effects = mixer.AddBus();
        Voices = mixer.AddBus();
        Music = mixer.AddBus();
        foreach (var (name, takes, volume, make) in SoundRecipes.All)
            groups[name] = new SoundGroup(name, volume, Effects, make, takes);
        foreach (var name in voices)
            groups[name] = new SoundGroup(name, 1, Voices, make: null, takes: 0);
    }

    public AudioBus Effects { get; }
    public AudioBus Voices { get; }
    public AudioBus Music { get; }
    public IEnumerable<SoundGroup> Groups => groups.Values;

    /// <summary>The instruments of the music.</summary>
    public Orchestra Orchestra { get; } = new();

    public SoundGroup? Find(string name) => groups.GetValueOrDefault(name);

    /// <summary>Makes every clip. Several threads share the work.</summary>
    public void Prepare()
    {
        Parallel.ForEach(groups.Values, static group => group.Clips.Count());
        Orchestra.Prepare();
    }
}
