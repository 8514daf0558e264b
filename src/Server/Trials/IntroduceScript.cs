using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Trials;

/// <summary>The friend's line begins to hear the caller at once; his list shows him when it is next asked for.</summary>
sealed class IntroduceScript(IDbContextFactory<ServerDatabase> databases, IGrainFactory grains) : Script<Introduce, Introduce.Answer>
{
    public override bool IsForTrials => true;

    protected override async Task<Introduce.Answer> Run(Player player, Introduce request)
    {
        var key = TakenName.KeyOf(PlayerName.Clean(request.To));
        await using var database = await databases.CreateDbContextAsync();
        var host = await database.Names.Where(row => row.Key == key).Select(static row => row.Player).FirstOrDefaultAsync()
            ?? throw new Refusal(StatusCodes.Status404NotFound, Reason.UnknownProfile, $"Nobody is called {request.To}.");
        if (host != player.Id && !await database.Friends.AnyAsync(row => row.Player == host && row.Friend == player.Id))
        {
            var row = new Friendship { Player = host, Friend = player.Id, At = player.Now.ToUnixTimeMilliseconds() };
            player.Also(database => database.Friends.Add(row));
            var notice = Forms.Write(new TopicNotice(TopicName.OfPresence(player.Id), 0));
            grains.GetGrain<IPlayer>(host).Tell((int)NoticeKind.Presence, notice).Ignore();
        }
        return new Introduce.Answer(host);
    }
}
