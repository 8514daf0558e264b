namespace Brinewake.Wire;

/// <summary>Hears from now on what all talk about, and those of this language. The answer shows the player's inbox, too.</summary>
public sealed record SubscribeToChannels(string LanguageCode, bool OnlyMessages = false) : ICall<SubscribeToChannels.Answer>
{
    public static string Name => "SubscribeToChannels";

    public sealed record Answer(Document[] Inbox)
    {
        public string? GlobalChannelId { get; init; }
        public string? LanguageChannelId { get; init; }
        public ChannelHistory? GlobalChannel { get; init; }
        public ChannelHistory? LanguageChannel { get; init; }
    }
}
