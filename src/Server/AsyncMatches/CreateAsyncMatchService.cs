using Brinewake.Server.Players;
using Brinewake.Server.Scripts;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.AsyncMatches;

sealed class CreateAsyncMatchService(IGrainFactory grains, IDbContextFactory<ServerDatabase> databases)
    : Service<CreateAsyncMatch, AsyncMatchState>
{
    /// <summary>Each is kept for a year, with all that its two games put into it.</summary>
    const int MostEachDay = 50;

    protected override async Task<AsyncMatchState> Run(Player player, CreateAsyncMatch request)
    {
        if (!PlayerId.IsOne(request.Opponent))
            throw new FormatException("A match is played against a player.");
        var (id, yesterday) = ($"{player.Id} {player.CallId}", player.Now.AddDays(-1).ToUnixTimeMilliseconds());
        await using var database = await databases.CreateDbContextAsync();
        if (await database.Records.CountAsync(
            row => row.Kind == AsyncMatchGrain.Kind && row.Id.StartsWith(player.Id) && row.Id != id && row.At > yesterday) >= MostEachDay)
            throw new Refusal(StatusCodes.Status403Forbidden, Reason.TooManyCalls, "You have begun many matches today. Play some of them first.");
        return await grains.Ask(id, match => match.Create(player.Id, request.Opponent));
    }
}
