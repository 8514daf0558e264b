namespace Brinewake.Engine;

/// <summary>A line of the mixer on which sounds are made louder, quieter or silent together.</summary>
public sealed class AudioBus
{
    internal float Heard = 1;

    /// <summary>From 0 to 1. The change is heard as a short fade.</summary>
    public float Volume { get; set; } = 1;
}
