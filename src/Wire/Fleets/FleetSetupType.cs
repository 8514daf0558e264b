namespace Brinewake.Wire;

/// <summary>Which ships take part. Stored and sent as its number.</summary>
public enum FleetSetupType
{
    Undefined = 0,
    Standard = 1,
    Classic = 2,
    Russian = 3,
}
