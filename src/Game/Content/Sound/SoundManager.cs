namespace Quarvel.Corvane;

/// <summary>
/// Lets the game be heard. Screens name what happened, never a sound; the player's settings decide whether anything sounds.
/// </summary>
public static partial class SoundManager
{
    const float DuckedVolume = 0.01f;
    const float ReticuleWithoutSound = 0.5f;
    static bool _musicIsPaused;
    static bool isLoading;

    /// <summary>Whether the music is lowered for a preview.</summary>
    public static bool MusicIsDucked { get; private set; }

    public static bool SoundIsEnabled => Pack is not null && Options.GameOptions.enableSound;
    public static bool MusicIsEnabled => Pack is not null && Options.GameOptions.enableMusic;
    public static bool VoiceOverIsEnabled => Pack is not null && Options.GameOptions.enableVoiceOver;
    public static bool IsMuted => MusicPlayer.IsAvailable && !MusicIsEnabled && !SoundIsEnabled && !VoiceOverIsEnabled;
    public static bool IsRetroSound => SoundPacks.SelectedSoundPackShortCode.StartsWith("sfx_retro", StringComparison.Ordinal);
    public static string SelectedSoundPackageName { get => SoundPacks.SelectedSoundPackShortCode; set => SoundPacks.SelectedSoundPackShortCode = value; }

    static SoundPack? Pack => MusicPlayer.Existing?.Pack;

    /// <summary>Plays a group by its name, as reward windows carry it.</summary>
    public static void PlaySoundGroup(string? soundGroupName)
    {
        if (Options.GameOptions.enableSound && !string.IsNullOrEmpty(soundGroupName) && soundGroupName != "[None]")
            Pack?.Find(soundGroupName)?.Play();
    }

    public static void PlayStartSceneMusic() => PlayMusic("Title");
    public static void PlayGameSceneMusic() => PlayMusic("Game");
    public static void PlayEndScreenMusic() => PlayMusic("EndScreen");
    public static void StopMusic() => MusicPlayer.Existing?.Play(null);

    public static void PauseMusic()
    {
        _musicIsPaused = true;
        StopMusic();
    }

    public static void ResumeMusic()
    {
        _musicIsPaused = false;
        if (GameSceneManager.IsAvailable)
            PlayGameSceneMusic();
        else
            PlayStartSceneMusic();
    }

    public static void DuckMusic() => SetDucked(true);
    public static void UnduckMusic() => SetDucked(false);

    /// <summary>The player has switched the music on or off.</summary>
    public static void OnMusicOptionChanged()
    {
        if (Options.GameOptions.enableMusic)
            ResumeMusic();
        else
            StopMusic();
    }

    /// <summary>
    /// Makes the sounds of the selected pack, beside the game's thread. A pack that is not on this machine gives way to the built-in one.
    /// Asked again meanwhile, it answers both with the same pack.
    /// </summary>
    public static void LoadAudioSystemAsync(Action? callback)
    {
        var (host, player) = (Host.Current, MusicPlayer.Instance);
        if (player.Pack is not null || isLoading || !host.Audio.IsHeard)
        {
            player.Pack ??= new SoundPack(host.Audio);
            callback?.Invoke();
            return;
        }
        isLoading = true;
        var pack = new SoundPack(host.Audio);
        Task.Run(pack.Prepare).ContinueWith(made => host.Post(() =>
        {
            isLoading = false;
            if (made.Exception is { } fault)
                host.Log.Error("The sounds could not be made; the game stays silent", fault);
            else
                player.Pack = pack;
            callback?.Invoke();
        }), TaskScheduler.Default);
    }

    static void PlayMusic(string name)
    {
        if (MusicIsEnabled && !_musicIsPaused)
            MusicPlayer.Instance.Play(Playlist.Find(name));
    }

    static void SetDucked(bool isDucked)
    {
        if (!MusicIsEnabled)
            return;
        Pack!.Music.Volume = isDucked ? DuckedVolume : 1;
        MusicIsDucked = isDucked;
    }

    static bool Play(string group, float pitch = 1) => SoundIsEnabled && Pack!.Find(group) is { } found && found.Play(pitch);
}
