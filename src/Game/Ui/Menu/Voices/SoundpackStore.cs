namespace Quarvel.Corvane.Interface;

/// <summary>Fetches sound packs and lets the game speak with them. One that did not come changes nothing, and the player hears of it.</summary>
static class SoundpackStore
{
    /// <summary>Answers whether the pack is here now.</summary>
    public static void Fetch(string shortCode, Action<bool> completed) => ContentDownloadManager.DownloadSoundAndMusicContent(shortCode, () =>
    {
        var isHere = SoundPacks.HasDownloadedPack(shortCode);
        if (isHere)
            Tracker.Instance.OnSoundpackDownloaded(shortCode);
        else
            TellFailure();
        completed(isHere);
    });

    public static void TellFailure() => Notices.Show(Texts.Of("Settings/The voice did not come"), Icon.Warning);

    /// <summary>All sounds are exchanged; the music begins anew with them.</summary>
    public static void Activate(string shortCode, Action? completed = null)
    {
        SoundPacks.SetActiveSoundpack(shortCode);
        PlayerPrefsWrapper.Save();
        if (Options.GameOptions.EnableMusic)
            SoundManager.StopMusic();
        SoundManager.LoadAudioSystemAsync(() =>
        {
            if (Options.GameOptions.EnableMusic)
            {
                SoundManager.UnduckMusic();
                SoundManager.ResumeMusic();
            }
            completed?.Invoke();
        });
    }

    /// <summary>Its language and its name.</summary>
    public static string Describe(Record pack) => $"{NameOf(SoundPacks.GetSoundPackCountry(pack))} · {SoundPacks.GetSoundPackName(pack)}";

    public static string NameOf(SoundPackGender voice) => Texts.Of($"Settings/Voice {voice}");
    public static string NameOf(SoundPackCountry language) => Texts.Of($"Settings/Voice {language}");
}
