namespace Quarvel.Corvane.Interface;

/// <summary>Somebody who shall take part in a private tournament.</summary>
// Waits for tournaments
public sealed class PlayerMatchEntry : PlayerEntry
{
    public bool DeclinedInvitation { get; private set; }

    public void SetIsReady() { }
    public void SetInvitationSent() { }
    public void SetIsDeclined(string reason) => DeclinedInvitation = true;
    public void ResetInvitationState() { }
}
