namespace Brinewake.Wire;

/// <summary>Sends a mail to this address, with a link to a page where its owner chooses a new password. Needs no session.</summary>
public sealed record ResetPassword(string Email) : ICall
{
    public static string Name => "identity/resetPassword";
}
