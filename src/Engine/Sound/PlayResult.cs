namespace Brinewake.Engine;

/// <summary>What became of a wish to play something. It is the same with and without a sound device.</summary>
public readonly record struct PlayResult(SoundClip? Clip)
{
    public bool HasPlayed => Clip is not null;

    /// <summary>How long the clip is; nothing when none played.</summary>
    public TimeSpan Length => Clip?.Length ?? TimeSpan.Zero;
}
