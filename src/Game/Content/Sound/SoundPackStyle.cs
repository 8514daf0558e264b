namespace Quarvel.Corvane;

/// <summary>The manner of a pack.</summary>
public enum SoundPackStyle
{
    Default = 0,
    Military = 1,
    Retro = 2,
}
