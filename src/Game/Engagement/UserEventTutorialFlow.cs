namespace Quarvel.Corvane.UserEvents;

/// <summary>Offers a lesson, once, to players whose machine is too slow for the one in a real match.</summary>
public static class UserEventTutorialFlow
{
    /// <summary>Answers whether the player is asked now.</summary>
    // Waits for the lesson of slow machines, which explains the game in windows: TutorialWindow
    public static bool HandleFlow() => false;

    public static void SetFlowHandled()
    {
        UserFlags.HasSeenTutorial = true;
        UserFlags.Save();
    }
}
