namespace Quarvel.Corvane;

/// <summary>Where an answer of the remote configuration comes from.</summary>
public enum ConfigOrigin
{
    Default = 0,
    Cached = 1,
    Remote = 2,
}
