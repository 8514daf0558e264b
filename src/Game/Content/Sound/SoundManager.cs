namespace Quarvel.Corvane;

/// <summary>
/// Lets the game be heard. Screens name what happened, never a sound; the player's settings decide whether anything sounds, and the
/// selected pack what.
/// </summary>
public sealed partial class SoundManager : Singleton<SoundManager>
{
    const float DuckedVolume = 0.01f;
    bool musicIsPaused;

    /// <summary>That of the scene, also while none is heard.</summary>
    string music = "Title";

    /// <summary>Whether the music is lowered for a preview.</summary>
    public static bool MusicIsDucked { get; private set; }

    public static bool SoundIsEnabled => Sounds is not null && !isHushed && Options.GameOptions.EnableSound;
    public static bool MusicIsEnabled => Sounds is not null && Options.GameOptions.EnableMusic;
    public static bool VoiceOverIsEnabled => Sounds is not null && !isHushed && Options.GameOptions.EnableVoiceOver;
    public static bool VibrationIsEnabled => Options.GameOptions.EnableVibration;
    public static bool IsMuted => IsAvailable && !MusicIsEnabled && !SoundIsEnabled && !VoiceOverIsEnabled;
    public static bool IsRetroSound => SoundPacks.SelectedSoundPackShortCode.StartsWith("sfx_retro", StringComparison.Ordinal);
    public static string SelectedSoundPackageName
    {
        get => SoundPacks.SelectedSoundPackShortCode;
        set => SoundPacks.SelectedSoundPackShortCode = value;
    }

    static bool isHushed;

    static AudioMixer Mixer => Host.Current.Audio;
    static SoundSet? Sounds => Mixer.Set;

    /// <summary>Plays a group by its name, as reward windows carry it.</summary>
    public static void PlaySoundGroup(string? soundGroupName)
    {
        if (Options.GameOptions.EnableSound && !string.IsNullOrEmpty(soundGroupName) && soundGroupName != "[None]")
            Sounds?.Play(soundGroupName);
    }

    public static void PlayStartSceneMusic() => PlayMusic(Instance.music = "Title");
    public static void PlayGameSceneMusic() => PlayMusic(Instance.music = "Game");
    public static void PlayEndScreenMusic() => PlayMusic("EndScreen");
    public static void StopMusic() => Mixer.StopPlaylist();

    public static void PauseMusic()
    {
        Instance.musicIsPaused = true;
        StopMusic();
    }

    public static void ResumeMusic()
    {
        Instance.musicIsPaused = false;
        PlayMusic(Instance.music);
    }

    public static void DuckMusic() => SetDucked(true);
    public static void UnduckMusic() => SetDucked(false);

    /// <summary>The player has switched the music on or off.</summary>
    public static void OnMusicOptionChanged()
    {
        if (Options.GameOptions.EnableMusic)
            ResumeMusic();
        else
            StopMusic();
    }

    /// <summary>For what the player has heard before.</summary>
    public static void Hush(Action act)
    {
        isHushed = true;
        try
        {
            act();
        }
        finally
        {
            isHushed = false;
        }
    }

    public static void Vibrate()
    {
        if (VibrationIsEnabled)
            Host.Current.Platform.Vibrate();
    }

    static void PlayMusic(string name)
    {
        if (MusicIsEnabled && !Instance.musicIsPaused)
            Mixer.StartPlaylist(name);
    }

    static void SetDucked(bool isDucked)
    {
        if (!MusicIsEnabled)
            return;
        Sounds!.Music.Volume = isDucked ? DuckedVolume : 1;
        MusicIsDucked = isDucked;
    }

    static PlayResult Play(string group, float pitch = 1) => SoundIsEnabled ? Sounds!.Play(group, pitch) : default;
}
