namespace Quarvel.Corvane.Ads;

/// <summary>Asks the player, where the law wants it, what advertisers may know of him, and stores the answers for them.</summary>
public interface IConsentForm
{
    /// <summary>Whether the player has a right to change his answers.</summary>
    bool IsRequired { get; }

    /// <summary>Whether advertisers may be asked for anything at all.</summary>
    bool IsGiven { get; }

    /// <summary>Asks if it has to.</summary>
    /// <param name="ended">Hears what has failed, or none.</param>
    void Ask(Action<string?> ended);

    /// <summary>Shows the answers again, to be changed.</summary>
    void ShowOptions(Action<string?> ended);
}
