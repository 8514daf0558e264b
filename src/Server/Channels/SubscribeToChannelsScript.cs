using Brinewake.Server.Brackets;
using Brinewake.Server.Messages;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Channels;

/// <summary>Lets the caller hear what all talk about, and those of his language, and shows him his inbox.</summary>
sealed class SubscribeToChannelsScript(IGrainFactory grains, TournamentDoors doors) : Script<SubscribeToChannels, SubscribeToChannels.Answer>
{
    const int LongestCode = 10;

    protected override async Task<SubscribeToChannels.Answer> Run(Player player, SubscribeToChannels request)
    {
        var inbox = (await grains.GetGrain<IInbox>(player.Id).Read(int.MaxValue)).ShowTo(player.Id);
        if (request.OnlyMessages)
            return new SubscribeToChannels.Answer(inbox);
        var code = request.LanguageCode.ToLowerInvariant();
        if (code.Length is 0 or > LongestCode || !code.All(static letter => char.IsAsciiLetter(letter) || letter == '-'))
            throw new FormatException("There is no such language.");
        var global = await grains.JoinCrowd(doors, player, ChannelName.Global);
        var language = await grains.JoinCrowd(doors, player, ChannelName.OfLanguage(code));
        return new SubscribeToChannels.Answer(inbox)
        {
            GlobalChannelId = global.Name, GlobalChannel = global.History,
            LanguageChannelId = language.Name, LanguageChannel = language.History,
        };
    }
}
