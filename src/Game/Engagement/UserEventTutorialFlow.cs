namespace Quarvel.Corvane.UserEvents;

/// <summary>Remembers that the player has been offered a lesson.</summary>
// Waits for the lesson of slow machines, which explains the game in windows: Match/Tutorial needs the full picture.
public static class UserEventTutorialFlow
{
    public static void SetFlowHandled()
    {
        UserFlags.HasSeenTutorial = true;
        UserFlags.Save();
    }
}
