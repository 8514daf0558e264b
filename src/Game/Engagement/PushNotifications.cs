namespace Quarvel.Corvane.UserEvents;

/// <summary>Reminders outside the game.</summary>
// Waits for reminders.
public static class PushNotifications
{
    public static void OnGameFinished(GameType gameType) { }
    public static void SetDailyBattlesReminder(DateTime dateTimeReminder) { }
    public static void SetDecorationOfferCycleNotification(DateTime nextCycle) { }
    public static void CancelDailyBattlesReminder() { }
}
