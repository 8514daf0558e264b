namespace Brinewake.Engine;

public enum LightKind
{
    /// <summary>Parallel rays from far away.</summary>
    Directional,

    /// <summary>A cone from the light's own place.</summary>
    Spot,
}
