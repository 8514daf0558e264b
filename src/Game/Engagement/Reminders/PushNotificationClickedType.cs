namespace Quarvel.Corvane.UserEvents;

/// <summary>Which kind of reminder has brought the player to his match.</summary>
public enum PushNotificationClickedType
{
    None = 0,
    EventMatch = 1,
}
