namespace Quarvel.Corvane.UserEvents;

/// <summary>Remembers that the player has had a lesson, or has been offered one.</summary>
public static class UserEventTutorialFlow
{
    /// <summary>Whether he is to be asked. Where ships are drawn in the round, he learns in a real match instead.</summary>
    public static bool IsShowFlow => !UserFlags.HasSeenTutorial && Options.IsLowDisplaySettings;

    public static void SetFlowHandled()
    {
        UserFlags.HasSeenTutorial = true;
        UserFlags.Save();
    }
}
