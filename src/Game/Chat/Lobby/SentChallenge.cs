namespace Quarvel.Corvane.Chat;

/// <summary>A challenge on its way. It stays known for a while after its answer, so that nobody is asked again and again.</summary>
sealed class SentChallenge(ChatMessage invitation)
{
    readonly TimeSpan sentAt = Host.Current.Clock.Time;

    public ChatMessage Invitation { get; } = invitation;
    public TimeSpan Age => Host.Current.Clock.Time - sentAt;
    public bool AwaitsAnswer { get; set; }
}
