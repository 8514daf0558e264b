namespace Quarvel.Corvane;

public sealed partial class SoundManager
{
    const string SoundsOfPack = "/Sounds";
    const float LoadDelay = 0.1f;

    /// <summary>The first screen needs all processors for itself.</summary>
    const float DelayBeforeMaking = 1;
    readonly List<Action> waiting = [];
    Routine? loading;

    /// <summary>The built-in pack plays because the chosen one was not here, or damaged.</summary>
    bool isPackReplaced;

    /// <summary>
    /// Exchanges all sounds for those of the selected pack, which are made beside the game's thread. A pack that is not on this machine
    /// gives way to the built-in one. Whoever asks is answered once, also when the game stays silent; asked again meanwhile, only the
    /// latest choice is loaded, and then all are answered.
    /// </summary>
    public static void LoadAudioSystemAsync(Action? callback) => Instance.Load(callback);

    /// <summary>
    /// Answers when the sounds that are on their way are there, or at once when none are. A pack that has come since they were loaded takes
    /// their place first.
    /// </summary>
    public static void WaitForAudioSystem(Action callback)
    {
        if (Instance.isPackReplaced && SoundPacks.HasDownloadedPack(SoundPacks.SelectedSoundPackShortCode))
            Instance.Load(callback);
        else if (Instance.loading is { IsDone: false })
            Instance.waiting.Add(callback);
        else
            callback();
    }

    void Load(Action? callback)
    {
        if (callback is not null)
            waiting.Add(callback);
        loading?.Stop();
        loading = Run(LoadSelected());
    }

    IEnumerator<Wait> LoadSelected()
    {
        Mixer.Set = null;
        var pack = SoundPacks.SelectedSoundPackShortCode;
        yield return Wait.Seconds(LoadDelay);
        SoundSet? sounds = null;
        if (pack != SoundPacks.DefaultSoundPackShortCode && ContentStore.Current.Find(pack) is { } file)
        {
            var reading = Task.Run(() => VoiceRecording.Read(File.ReadAllBytes(file)));
            yield return Wait.Until(() => reading.IsCompleted);
            if (reading.IsCompletedSuccessfully)
                sounds = BuiltInSounds.Make(reading.Result, SoundPacks.GetSoundPackStyle(SoundPacks.GetActiveSoundpackData()));
            else
                Host.Current.Log.Error($"The sound pack {pack} cannot be read; the built-in one takes its place", reading.Exception!.InnerException);
        }
        else if (pack != SoundPacks.DefaultSoundPackShortCode)
        {
            var isAnswered = false;
            AssetBundleManager.LoadContentAsset(pack + SoundsOfPack, found => (sounds, isAnswered) = (found as SoundSet, true), AssetType.Asset);
            yield return Wait.Until(() => isAnswered);
        }
        isPackReplaced = sounds is null && pack != SoundPacks.DefaultSoundPackShortCode;
        sounds ??= Host.Current.Assets.GetOrMake(
            SoundPacks.DefaultSoundPackShortCode + SoundsOfPack, static () => BuiltInSounds.Make(VoiceRecording.BuiltIn("english"), SoundPackStyle.Default));
        Mixer.Set = sounds;
        Run(MakeAhead(sounds));
        Action[] answered = [.. waiting];
        waiting.Clear();
        foreach (var callback in answered)
            callback();
    }

    /// <summary>Nobody has to wait for this: a sound that is wanted before its turn is made at once.</summary>
    IEnumerator<Wait> MakeAhead(SoundSet sounds)
    {
        yield return Wait.Until(() => !Mixer.IsOpening);
        if (!Mixer.IsHeard)
            yield break;
        yield return Wait.Seconds(DelayBeforeMaking);
        var making = Task.Run(sounds.Prepare);
        yield return Wait.Until(() => making.IsCompleted);
        if (making.Exception is not { } fault)
            yield break;
        Host.Current.Log.Error("The sounds could not be made; the game stays silent", fault);
        if (Mixer.Set == sounds)
            Mixer.Set = null;
    }
}
