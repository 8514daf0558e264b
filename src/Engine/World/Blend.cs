namespace Brinewake.Engine;

public enum Blend
{
    Opaque,
    Alpha,

    /// <summary>Adds its light to what lies behind: fire, glints.</summary>
    Additive,
}
