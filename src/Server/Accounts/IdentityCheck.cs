namespace Brinewake.Server.Accounts;

/// <summary>
/// Asks a platform whether it gave a player what he shows. A class that derives from this is found by itself; identities for which there is
/// none are refused.
/// </summary>
abstract class IdentityCheck
{
    /// <summary>Only a server that was started for trials has this check.</summary>
    public virtual bool IsForTrials => false;

    public abstract bool Covers(IdentityClaim claim);
    public abstract Task<bool> IsTrue(IdentityClaim claim);
}
