using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Forgetting;

/// <summary>
/// Ends accounts that nobody has used for a month, and of which nothing would be missed: they have no finished match, and no address or
/// platform by which somebody could look for them from elsewhere. Whoever comes back after all begins anew with what his device holds.
/// </summary>
sealed class NewcomerKeeper(IDbContextFactory<ServerDatabase> databases, IGrainFactory grains, TimeProvider time, ILogger<NewcomerKeeper> log)
    : Chore(databases, time, TimeSpan.FromHours(1), TimeSpan.FromHours(6), log)
{
    const int Portion = 200;

    /// <summary>The document of who has finished a match before there were boards.</summary>
    const string SummariesOfOldMatches = "MatchSummaries";

    protected override async Task Do(ServerDatabase database, CancellationToken stopping)
    {
        var now = Time.GetUtcNow().ToUnixTimeMilliseconds();
        var waiting = database.Newcomers.AsNoTracking().Where(row => row.Due <= now).OrderBy(static row => row.Due).Take(Portion);
        while (await waiting.ToListAsync(stopping) is { Count: > 0 } due)
        {
            var players = due.ConvertAll(static row => row.Player);
            var named = database.Identities.Where(row => players.Contains(row.Player) && row.Kind != nameof(IdentityKind.Anonymous));
            var played = database.Scores.Where(row => players.Contains(row.Player));
            var playedEarlier = database.Documents.Where(row => players.Contains(row.Player) && row.Type == SummariesOfOldMatches);
            var settled = await named.Select(static row => row.Player).Union(played.Select(static row => row.Player))
                .Union(playedEarlier.Select(static row => row.Player)).ToListAsync(stopping);
            await database.Newcomers.Where(row => settled.Contains(row.Player)).ExecuteDeleteAsync(stopping);
            foreach (var newcomer in due.Where(row => !settled.Contains(row.Player)))
                await Judge(newcomer, database, stopping);
        }
    }

    async Task Judge(Newcomer newcomer, ServerDatabase database, CancellationToken stopping)
    {
        var (player, now) = (newcomer.Player, Time.GetUtcNow());
        var used = await database.Records.Where(row => row.Kind == PlayerRecord.Kind && row.Id == player)
            .Select(static row => row.At).FirstOrDefaultAsync(stopping);
        var end = used == 0 && newcomer.Due == 0 ? now + Newcomer.Patience : DateTimeOffset.FromUnixTimeMilliseconds(used) + Newcomer.Patience;
        var next = (end > now ? end : now.AddDays(1)).ToUnixTimeMilliseconds(); // noted first: one that fails holds up no others
        await database.Newcomers.Where(row => row.Player == player)
            .ExecuteUpdateAsync(change => change.SetProperty(static row => row.Due, next), stopping);
        if (end <= now)
            await grains.GetGrain<IPlayer>(player).EndUnused();
    }
}
