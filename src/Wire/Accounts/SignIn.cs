namespace Brinewake.Wire;

/// <summary>Asks for a session. An anonymous id is a password: whoever knows it owns the profile.</summary>
public sealed record SignIn(IdentityKind Kind, string Id) : IdentityClaim(Kind, Id), ICall<Welcome>
{
    public static string Name => "signIn";

    /// <summary>Whether an unknown identity gets a new profile.</summary>
    public bool Create { get; init; }

    /// <summary>Whether the line only goes on with a session that had ended: nobody reads this welcome, so it keeps what is told but once.</summary>
    public bool IsRenewal { get; init; }

    /// <summary>The profile that the device remembers. When the identity leads elsewhere, the sign-in fails and says so.</summary>
    public string? ProfileId { get; init; }
    public string? GameVersion { get; init; }

    /// <summary>The country for which the player's system is set up, as two capital letters. His address tells the server none.</summary>
    public string? Country { get; init; }

    /// <summary>What the game tells about itself and its device.</summary>
    public Document? Extra { get; init; }
}
