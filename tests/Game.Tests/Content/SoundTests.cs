using Quarvel.Corvane.Tests.Match;

namespace Quarvel.Corvane.Tests.Content;

public sealed class SoundTests : MatchTest
{
    const string OtherPack = "sfx_retro_german";

    [Fact]
    public void Lengths_that_animations_follow_are_the_same_without_a_device()
    {
        Assert.Equal((0.5f, 0.5f, 0.5f), Lengths());
        Load();
        Assert.Equal((0.6f, 0.447f, 1.4f), Lengths());
        Options.GameOptions.EnableSound = false;
        Assert.Equal((0.5f, 0.5f, 0.5f), Lengths());
        Options.GameOptions.EnableSound = true;
        Host.Audio.Set = new SoundSet();
        ExpectError("ReticuleMovement");
        Assert.Equal(0.1f, SoundManager.PlayReticuleMovementSound());

        static (float, float, float) Lengths() =>
            (SoundManager.PlayReticuleMovementSound(), SoundManager.PlayCounterVariationAlpha(), SoundManager.PlayCounterVariationBeta());
    }

    [Fact]
    public void A_pack_that_is_missing_gives_way_to_the_built_in_one_and_everybody_is_answered_once()
    {
        ExpectError(OtherPack);
        SoundPacks.SetActiveSoundpack(OtherPack);
        var (first, second) = (0, 0);
        SoundManager.LoadAudioSystemAsync(() => first++);
        Step(seconds: 0.06);
        SoundManager.LoadAudioSystemAsync(() => second++);
        Assert.Null(Host.Audio.Set);
        Step(seconds: 1);
        Assert.Equal((1, 1), (first, second));
        Assert.True(SoundManager.SoundIsEnabled);
    }

    [Fact]
    public void Another_pack_takes_the_place_of_the_first_with_its_own_sounds()
    {
        Load();
        SoundManager.PlayStartSceneMusic();
        Assert.Equal("Title", Host.Audio.Playlist);
        var pack = LoadOther("AlarmYourTurnRETRO", "Bleep_Error");
        Assert.Null(Host.Audio.Playlist);
        StartMatch(GameType.SinglePlayer);
        Options.GameOptions.EnableTurnAlarm = true;
        SoundManager.PlayYourTurnAlarm(Player.Player2!);
        Assert.Equal("", Played(pack));
        SoundManager.PlayYourTurnAlarm(Player.Player1!);
        SoundManager.PlayMiss(Player.Player1!);
        Assert.Equal("AlarmYourTurnRETRO Bleep_Error", Played(pack));
    }

    [Fact]
    public void Music_follows_the_scene_the_settings_and_a_preview()
    {
        Load();
        SoundManager.PlayEndScreenMusic();
        Assert.Equal("EndScreen", Host.Audio.Playlist);
        SoundManager.PauseMusic();
        SoundManager.PlayGameSceneMusic();
        Assert.Null(Host.Audio.Playlist);
        SoundManager.ResumeMusic();
        Assert.Equal("Game", Host.Audio.Playlist);
        SoundManager.DuckMusic();
        Assert.Equal((true, 0.01f), (SoundManager.MusicIsDucked, Host.Audio.Set!.Music.Volume));
        Options.GameOptions.EnableMusic = false;
        SoundManager.UnduckMusic();
        Assert.True(SoundManager.MusicIsDucked);
        Options.GameOptions.EnableMusic = true;
        SoundManager.UnduckMusic();
        Assert.Equal((false, 1f), (SoundManager.MusicIsDucked, Host.Audio.Set!.Music.Volume));
        Assert.False(SoundManager.IsMuted);
        (Options.GameOptions.EnableMusic, Options.GameOptions.EnableSound, Options.GameOptions.EnableVoiceOver) = (false, false, false);
        Assert.True(SoundManager.IsMuted);
    }

    [Fact]
    public void A_hit_is_felt_also_when_it_is_not_heard()
    {
        var (pack, felt) = (LoadOther("Explosion_Short_Hit"), 0);
        Host.Platform.Vibrating += () => felt++;
        SoundManager.PlayExplosionOnHit();
        Assert.Equal(("Explosion_Short_Hit", 0), (Played(pack), felt));
        (Options.GameOptions.EnableVibration, Options.GameOptions.EnableSound) = (true, false);
        SoundManager.PlayExplosionOnHit();
        SoundManager.PlaySoundGroup("Explosion_Short_Hit");
        Options.GameOptions.EnableSound = true;
        SoundManager.PlaySoundGroup("[None]");
        SoundManager.PlaySoundGroup("");
        Assert.DoesNotContain(Said, static line => line.StartsWith("There is no sound", StringComparison.Ordinal));
        Assert.Equal((1, 1), (pack.FindGroup("Explosion_Short_Hit")!.Played, felt));
    }

    [Theory]
    [InlineData(true, UnitType.Cruiser, 3, "VOHitEnemy")]
    [InlineData(true, UnitType.Cruiser, 0, "VOEnemyShipDestroyed VOEnemyCruiserDestroyed")]
    [InlineData(true, UnitType.PatrolBoat, 0, "VOEnemyShipDestroyed VOEnemyPatrolboatDestroyed")]
    [InlineData(true, UnitType.SeaFortress, 0, "VOEnemyShipDestroyed")]
    [InlineData(false, UnitType.Cruiser, 3, "VOHitByEnemy")]
    [InlineData(false, UnitType.Cruiser, 1, "VOHitByEnemyLastHit")]
    [InlineData(false, UnitType.Cruiser, 0, "VOShipDestroyedByEnemy")]
    public void The_bridge_says_what_was_hit(bool isMine, UnitType type, int hitpoints, string lines)
    {
        var pack = LoadOther(
            "VOHitEnemy", "VOHitByEnemy", "VOHitByEnemyLastHit", "VOShipDestroyedByEnemy", "VOEnemyShipDestroyed",
            "VOEnemyCruiserDestroyed", "VOEnemyPatrolboatDestroyed");
        StartMatch(GameType.SinglePlayer);
        var unit = BattleUnit.CreateUnitFromSetupData(UnitRecord.Default(type, 1, 1, 0), Grid.Create(null, 3, 10))!;
        unit.Hitpoints = hitpoints;
        for (var shot = 0; shot < 200; shot++)
            SoundManager.PlayVoiceOverUnitHit(isMine ? Player.Player1! : Player.Player2!, unit);
        Assert.Equal(lines.Split(' ').Order(), Played(pack).Split(' ').Order());
        var said = pack.Groups.Sum(static group => group.Played);
        // One hit in five is worth a word; every loss is, only that nobody has one for the end of a sea fortress.
        Assert.InRange(
            said, hitpoints > 0 ? 20 : type == UnitType.SeaFortress ? 70 : 200, hitpoints > 0 ? 60 : type == UnitType.SeaFortress ? 130 : 200);
    }

    [Theory]
    [InlineData(GameType.SinglePlayer, "VOMissByEnemy")]
    [InlineData(GameType.MultiPlayerHotSeated, "VOMissEnemy")]
    public void At_one_screen_every_miss_is_an_own_one(GameType type, string line)
    {
        var pack = LoadOther("VOMissByEnemy", "VOMissEnemy");
        StartMatch(type);
        for (var shot = 0; shot < 200; shot++)
            SoundManager.PlayVoiceOverMiss(Player.Player2!);
        Assert.Equal(line, Played(pack));
        Assert.InRange(pack.FindGroup(line)!.Played, 8, 35);
    }

    [Fact]
    public void The_line_that_opens_a_battle_silences_the_others_and_not_itself()
    {
        var pack = LoadOther("VOStartGame", "VOSetUnit");
        Host.Audio.IsHeard = true;
        var stream = new short[8820];
        pack.Play("VOSetUnit");
        Host.Audio.Render(stream);
        Assert.Equal(1000, stream[^1], 2d);
        SoundManager.PlayVoiceOverStartGame();
        Step();
        Host.Audio.Render(stream);
        Host.Audio.Render(stream);
        Assert.Equal(1000, stream[^1], 2d);
        SoundPacks.SetActiveSoundpack(SoundPacks.DefaultSoundPackShortCode);
        Host.Audio.IsHeard = false;
        Load();
        Assert.NotSame(Host.Audio.Set!.FindGroup("VOStartGame")!.Bus, Host.Audio.Set.FindGroup("VOSetUnit")!.Bus);
    }

    void Load()
    {
        var isLoaded = false;
        SoundManager.LoadAudioSystemAsync(() => isLoaded = true);
        StepUntil(() => isLoaded, 10, "the sounds are there");
    }

    /// <summary>Puts another pack into use, in which each of these groups has a sound.</summary>
    SoundSet LoadOther(params string[] groups)
    {
        var pack = new SoundSet();
        var (one, other) = (pack.AddBus("VoiceOver 1", isSpoken: true), pack.AddBus("VoiceOver 2", isSpoken: true));
        foreach (var group in groups)
            pack.Add(new AudioGroup(
                group, group == "VOStartGame" ? one : other, [new SoundClip(group, AudioMixer.SampleRate, 1, [.. Enumerable.Repeat((short)1000, 44100)])]));
        Host.Assets.Register<object>(OtherPack + "/Sounds", () => pack);
        SoundPacks.SetActiveSoundpack(OtherPack);
        Load();
        Options.GameOptions.EnableVoiceOver = true;
        return pack;
    }

    static string Played(SoundSet pack) => string.Join(' ', pack.Groups.Where(static group => group.Played > 0).Select(static group => group.Name));
}
