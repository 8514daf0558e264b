/*
 * Joins the caller to the lobby channels he asks for, settles what is due to him, and looks up
 * whether he is in a tournament. The answer brings the channel histories and, where there is one
 * his game does not know yet, the tournament with its host.
 */
using Brinewake.Server.Brackets;
using Brinewake.Server.Channels;
using Brinewake.Server.Content;
using Brinewake.Server.Players;
using Brinewake.Server.Scripts;

namespace Brinewake.Server.Tournaments;

/// <summary>Lets the caller hear the lobby of the tournaments, and brings him back into his own one.</summary>
sealed class SubscribeToEliminationMatchChannelsScript(
    IGrainFactory grains, TournamentDoors doors, ContentFiles content, Contenders contenders, TournamentBook book)
    : Script<SubscribeToEliminationMatchChannels, SubscribeToEliminationMatchChannels.Answer>
{
    protected override async Task<SubscribeToEliminationMatchChannels.Answer> Run(Player player, SubscribeToEliminationMatchChannels request)
    {
        var lobby = content.FindTournamentLobby();
        var channels = new Dictionary<string, ChannelHistory>();
        // Any other id is left out of the answer without an error, and one named twice is joined
        // once.
        foreach (var channel in request.ChannelIds.Distinct().Where(channel => channel == lobby || channel == lobby + ChannelName.InfoEnding))
            channels[channel] = await grains.TryJoin(doors, player, channel) ?? new ChannelHistory([]);
        var hasNews = await book.Settle(player);
        var row = await contenders.Find(player.Id);
        // Needs both a tournament and a host, and is null when the game has named this same match
        // as its previous one.
        return new SubscribeToEliminationMatchChannels.Answer(
            channels, row is { Tournament: { } match, Host: { } owner } && match != request.PreviousMatchId ? new(match, owner) : null)
        {
            // Both stay null unless settling has brought something new.
            Statistics = hasNews ? player.Record.Statistics : null, Attributes = hasNews ? player.Record.Attributes : null,
        };
    }
}
