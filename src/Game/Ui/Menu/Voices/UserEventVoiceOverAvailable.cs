namespace Quarvel.Corvane.UserEvents;

/// <summary>Offers the voice of the player's language once, when there is one that he does not have.</summary>
public static class UserEventVoiceOverAvailable
{
    /// <summary>Answers when the player has decided, or at once when there is nothing to offer.</summary>
    public static void HandleEvent(Action? onComplete = null)
    {
        // The voice comes from a server; until there is one, the offer waits.
        if (!BAASManager.HasInternet)
        {
            onComplete?.Invoke();
            return;
        }
        var language = Profile.LanguageCode;
        var isOffered = !UserFlags.HasSeenVoiceOverAvailableWindow
            && SoundPacks.HasLanguage(language) && !SoundPacks.HasLanguagePackDownloaded(language);
        if (!UserFlags.HasSeenVoiceOverAvailableWindow)
        {
            UserFlags.HasSeenVoiceOverAvailableWindow = true;
            UserFlags.Save();
        }
        if (isOffered)
            VoiceOverInfoWindow.ShowWindow(language, onComplete);
        else
            onComplete?.Invoke();
    }
}
