namespace Quarvel.Corvane.Chat;

/// <summary>Translates what others say into the player's language, by a service that a setting names. It always answers.</summary>
// Waits for the chat: translation
public static class Translator
{
    /// <summary>Whether a service is named. Without one nobody is offered a translation.</summary>
    public static bool IsThere => false;

    /// <summary>What can't be translated comes back as it was.</summary>
    public static void Translate(string source, Action<string> onComplete) => onComplete(source);
}
