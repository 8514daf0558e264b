using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Brinewake.Server.Talk;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Messages;

/// <summary>Who does not exist, or has blocked the sender, gets nothing; the others do.</summary>
sealed class SendMessageService(IGrainFactory grains, IDbContextFactory<ServerDatabase> databases, BlockLists blocks)
    : Service<SendMessage, Done>
{
    const int MostReceivers = 10;

    protected override async Task<Done> Run(Player player, SendMessage request)
    {
        Said.Check(request.Text);
        if (request.To.Length is 0 or > MostReceivers)
            throw new FormatException($"A message goes to 1 to {MostReceivers} players.");
        await using var database = await databases.CreateDbContextAsync();
        var receivers = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && request.To.Contains(row.Id))
            .Select(static row => row.Id).ToListAsync();
        var deaf = await blocks.FindWhoBlocks(player.Id, request.To);
        var id = player.NameMessage();
        foreach (var reply in await Task.WhenAll(receivers.Except(deaf).Select(to => grains.GetGrain<IInbox>(to).Say(player.Id, id, request.Text))))
            reply.Read<Done>();
        return new Done();
    }
}
