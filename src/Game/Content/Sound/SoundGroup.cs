namespace Quarvel.Corvane;

/// <summary>One effect with its takes. No take comes twice in a row.</summary>
sealed class SoundGroup(string name, float volume, AudioBus bus, Func<int, Wave>? make, int takes)
{
    readonly Lazy<SoundClip>[] clips = make is null ? [] : [.. Enumerable.Range(0, takes).Select(take => new Lazy<SoundClip>(() => make(take).ToClip($"{name}_{take + 1}")))];
    int last = -1;

    public string Name => name;
    public IEnumerable<SoundClip> Clips => clips.Select(static clip => clip.Value);

    /// <summary>Whether anything was there to be played.</summary>
    public bool Play(float pitch = 1)
    {
        if (clips.Length == 0)
            return false;
        var audio = Host.Current.Audio;
        if (!audio.IsHeard)
            return true;
        last = clips.Length == 1 ? 0 : (last + 1 + Host.Current.Chance.Range(0, clips.Length - 1)) % clips.Length;
        audio.Play(clips[last].Value, bus, volume, pitch);
        return true;
    }
}
