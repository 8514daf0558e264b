namespace Quarvel.Corvane.UserEvents;

/// <summary>Reminders outside the game.</summary>
public static class PushNotifications
{
    public static void OnGameFinished(GameType gameType) { }
}
