namespace Brinewake.Wire;

/// <summary>Tells somebody who has his game open that the player challenges him.</summary>
public sealed record SendPushNotificationChallenge(string ProfileId, string? LanguageCode = null) : ICall<SendPushNotificationChallenge.Answer>
{
    public static string Name => "SendPushNotificationChallenge";

    /// <param name="IsBlocked">Its presence says that he has blocked the player.</param>
    public sealed record Answer(bool? IsBlocked = null);
}
