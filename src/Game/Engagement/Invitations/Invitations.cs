namespace Quarvel.Corvane.UserEvents;

/// <summary>What it takes to invite somebody who does not have the game yet.</summary>
// Waits for links into the game: both services.
public static class Invitations
{
    public static IReferralLinks? Links { get; set; }
    public static IShareSheet? Sheet { get; set; }
}
