namespace Quarvel.Corvane.UserEvents;

/// <summary>Lets the system send words to others.</summary>
public static class QVNativePlugin
{
    /// <summary>Sheets have a title of their own, and the address stands in the words.</summary>
    public static void ShareText(string subject, string body) => Invitations.Sheet?.Share(subject, body, null, static _ => { });
}
