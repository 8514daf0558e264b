using Brinewake.Server.Messages;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

/// <summary>Lets the caller hear what all talk about, and those of his language, and shows him his inbox.</summary>
sealed class SubscribeToChannelsScript(IGrainFactory grains) : Script<SubscribeToChannels, SubscribeToChannels.Answer>
{
    const int LongestCode = 10;

    protected override async Task<SubscribeToChannels.Answer> Run(Player player, SubscribeToChannels request)
    {
        var inbox = (await grains.GetGrain<IInbox>(player.Id).Read(int.MaxValue)).Show();
        if (request.OnlyMessages)
            return new SubscribeToChannels.Answer(inbox);
        var code = request.LanguageCode.ToLowerInvariant();
        if (code.Length is 0 or > LongestCode || !code.All(static letter => char.IsAsciiLetter(letter) || letter == '-'))
            throw new FormatException("There is no such language.");
        var language = ChannelName.OfLanguage(code);
        return new SubscribeToChannels.Answer(inbox)
        {
            GlobalChannelId = ChannelName.Global, GlobalChannel = await grains.Join(player, ChannelName.Global),
            LanguageChannelId = language, LanguageChannel = await grains.Join(player, language),
        };
    }
}
