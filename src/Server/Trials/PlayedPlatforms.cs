using Brinewake.Server.Accounts;

namespace Brinewake.Server.Trials;

/// <summary>Stands in for all platforms: the proof of an id is "proof of" and the id. One may hold for two ids of a player.</summary>
sealed class PlayedPlatforms : IdentityCheck
{
    public override bool IsForTrials => true;

    public override bool Covers(IdentityClaim claim) => true;
    public override Task<bool> IsTrue(IdentityClaim claim) => Task.FromResult(claim.Token?.Split(", ").Contains($"proof of {claim.Id}") == true);
}
