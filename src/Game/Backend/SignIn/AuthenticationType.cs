namespace Quarvel.Corvane;

/// <summary>What the player last signed in with on this device. The numbers are stored.</summary>
public enum AuthenticationType
{
    Unauthenticated = 0,
    Anonymous = 1,
    Email = 2,
    SGN = 3,
    Facebook = 4,
    AppleLogin = 5,
}
