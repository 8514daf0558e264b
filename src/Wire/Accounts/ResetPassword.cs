namespace Brinewake.Wire;

/// <summary>
/// Sends a mail to this address, with a link to a page where its owner chooses a new password. Both speak the language of this code. Needs no
/// session.
/// </summary>
public sealed record ResetPassword(string Email, string? Language = null) : ICall<Done>
{
    public static string Name => "identity/resetPassword";
}
