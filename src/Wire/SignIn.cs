namespace Brinewake.Wire;

/// <summary>Asks for a session. An anonymous id is a password: whoever knows it owns the profile.</summary>
public sealed record SignIn(IdentityKind Kind, string Id) : ICall
{
    public static string Name => "signIn";

    public string? Token { get; init; }

    /// <summary>Which platform vouches for an external identity.</summary>
    public string? Authenticator { get; init; }

    /// <summary>Whether an unknown identity gets a new profile.</summary>
    public bool Create { get; init; }

    /// <summary>The profile that the device remembers.</summary>
    public string? ProfileId { get; init; }
    public string? GameVersion { get; init; }

    /// <summary>What the game tells about itself and its device.</summary>
    public Document? Extra { get; init; }
}
