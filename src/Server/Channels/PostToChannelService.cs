using Brinewake.Server.Brackets;
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Talk;
using Brinewake.Server.Topics;

namespace Brinewake.Server.Channels;

sealed class PostToChannelService(
    IGrainFactory grains, TournamentDoors doors, Speech speech, BlockLists blocks, ContentFiles content) : Service<PostToChannel, Done>
{
    static readonly ChatMessageType[] kinds = [ChatMessageType.TextMessage, ChatMessageType.WhisperMessage];
    static readonly ChatMessageType[] ofTournament = [ChatMessageType.TextMessage, ChatMessageType.ChannelNotification];
    static readonly ChatMessageType[] ofInfo = [ChatMessageType.ChannelInfoEliminationMatchPromotion];

    protected override async Task<Done> Run(Player player, PostToChannel request)
    {
        var channel = await grains.FindChannel(doors, player, request.Channel);
        var said = speech.Read(player, request.Text, FindKinds(request.Channel));
        TournamentWords.Check(player, said, content);
        Speech.Take(player.Lately.Posts, player, request.Channel);
        var audience = await FindAudience(player, request.Channel, said.BlackListIds);
        return (await channel.Say(player.Id, player.NameMessage(), Speech.Write(said), audience)).Read<Done>();
    }

    ChatMessageType[] FindKinds(string channel) => ChannelName.TournamentOf(channel) is not null ? ofTournament
        : channel == content.FindTournamentLobby() + ChannelName.InfoEnding ? ofInfo : kinds;

    /// <summary>
    /// Whom he has blocked does not hear him; his game tells of the latest before the whole list has come up. Where two are alone, the other
    /// one may have blocked him.
    /// </summary>
    async Task<Audience?> FindAudience(Player player, string channel, List<string>? latest)
    {
        if (player.Record.Voice == Voice.ToHimself)
            return new Audience(Only: player.Id);
        string[] deaf =
        [
            .. latest ?? [], .. await BlockLists.FindBlockedBy(player), .. await blocks.FindWhoBlocks(player.Id, ChannelName.MembersOf(channel)),
        ];
        return deaf.Length == 0 ? null : new Audience(Without: [.. deaf.Distinct()]);
    }
}
