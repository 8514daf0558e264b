using Brinewake.Server.Messages;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

/// <summary>Lets the caller hear what all talk about, and those of his language, and shows him his inbox.</summary>
sealed class SubscribeToChannels(IGrainFactory grains) : NamedScript<SubscribeToChannels.Request, SubscribeToChannels.Answer>("SubscribeToChannels")
{
    const int LongestCode = 10;

    public sealed record Request(string LanguageCode, bool OnlyMessages = false);

    public sealed record Answer
    {
        public string? GlobalChannelId { get; init; }
        public string? LanguageChannelId { get; init; }
        public ChannelHistory? GlobalChannel { get; init; }
        public ChannelHistory? LanguageChannel { get; init; }
        public required Document[] Inbox { get; init; }
    }

    protected override async Task<Answer> Run(Player player, Request request)
    {
        var inbox = (await grains.GetGrain<IInbox>(player.Id).Read(int.MaxValue)).Show();
        if (request.OnlyMessages)
            return new Answer { Inbox = inbox };
        var code = request.LanguageCode.ToLowerInvariant();
        if (code.Length is 0 or > LongestCode || !code.All(static letter => char.IsAsciiLetter(letter) || letter == '-'))
            throw new FormatException("There is no such language.");
        var language = ChannelName.OfLanguage(code);
        return new Answer
        {
            Inbox = inbox,
            GlobalChannelId = ChannelName.Global, GlobalChannel = await grains.Join(player, ChannelName.Global),
            LanguageChannelId = language, LanguageChannel = await grains.Join(player, language),
        };
    }
}
