namespace Quarvel.Corvane.UserEvents;

/// <summary>What it takes to invite somebody who does not have the game yet.</summary>
public static class Invitations
{
    static readonly PageLinks page = new();

    /// <summary>None as long as the game has no address.</summary>
    public static IReferralLinks? Links { get => field ?? (Constants.BaseURL.Length > 0 ? page : null); set; }

    public static IShareSheet? Sheet { get; set; }
}
