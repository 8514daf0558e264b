namespace Quarvel.Corvane.UserEvents;

/// <summary>Reminders outside the game.</summary>
// Waits for reminders.
public static class PushNotifications
{
    /// <summary>Whether the player can be reminded at all.</summary>
    public static bool IsOffered { get; set; }

    /// <summary>The player wants no reminder any more, or all that are due again.</summary>
    public static void OnOptionChanged() { }
    public static void OnGameFinished(GameType gameType) { }
    public static void SetDailyBattlesReminder(DateTime dateTimeReminder) { }
    public static void SetDecorationOfferCycleNotification(DateTime nextCycle) { }
    public static void CancelDailyBattlesReminder() { }
}
