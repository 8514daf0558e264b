namespace Quarvel.Corvane.UserEvents;

/// <summary>Makes addresses that lead a new player to whoever has invited him, whose friend he then is.</summary>
public interface IReferralLinks
{
    /// <summary>Leads into the game without a service that shortens it. The referrer is added to its query.</summary>
    string BaseLink { get; }

    /// <summary>The callback takes the short address, or none and why there is none. It comes in a frame of the game, or never.</summary>
    void MakeShortLink(string playerName, string referrerId, Record parameters, Action<string?, string?> onMade);
}
