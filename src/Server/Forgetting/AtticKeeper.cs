using Brinewake.Server.AsyncMatches;
using Brinewake.Server.Boards;
using Brinewake.Server.Brackets;
using Brinewake.Server.Channels;
using Brinewake.Server.Messages;
using Brinewake.Server.Presence;
using Brinewake.Server.Rooms;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Forgetting;

/// <summary>
/// Lets go what nobody asks for any more: first answers, what rooms have seen, and channels that have fallen silent. A game that was left
/// alone for months may still send what it owed, and a friend may come back after a year, so all that stays for longer. Messages to one
/// player go sooner.
/// </summary>
sealed class AtticKeeper(IDbContextFactory<ServerDatabase> databases, IGrainFactory grains, TimeProvider time, ILogger<AtticKeeper> log)
    : Chore(databases, time, TimeSpan.FromHours(1), TimeSpan.FromHours(6), log)
{
    static readonly TimeSpan kept = TimeSpan.FromDays(400);

    /// <summary>Players wait while many rows go at once.</summary>
    static readonly long portion = (long)TimeSpan.FromMinutes(10).TotalMilliseconds;

    protected override async Task Do(ServerDatabase database, CancellationToken stopping)
    {
        var before = (Time.GetUtcNow() - kept).ToUnixTimeMilliseconds();
        while (await database.Bookings.MinAsync(static row => (long?)row.At, stopping) is { } oldest && oldest < before)
        {
            var upTo = Math.Min(oldest + portion, before);
            await database.Bookings.Where(row => row.At < upTo).ExecuteDeleteAsync(stopping);
        }
        string[] fading = [Meeting.Kind, AsyncMatchGrain.Kind, PresenceGrain.Kind, DivisionsGrain.Kind, TournamentDoors.Kind];
        await database.Records.Where(row => fading.Contains(row.Kind) && row.At < before).ExecuteDeleteAsync(stopping);
        foreach (var board in BoardKind.Passing)
        {
            var (name, oldest) = (board.Name, board.FindVersion(Time.GetUtcNow() - kept));
            await database.Scores.Where(row => row.Board == name && row.Version < oldest).ExecuteDeleteAsync(stopping);
        }
        foreach (var channel in await FindOld(ChannelGrain.Kind, before))
            await grains.GetGrain<IChannel>(channel).EndIfSilentSince(before);
        var read = (Time.GetUtcNow() - InboxGrain.KeptFor).ToUnixTimeMilliseconds();
        foreach (var inbox in await FindOld(InboxGrain.Kind, read))
            await grains.GetGrain<IInbox>(inbox).EndIfSilentSince(read);

        Task<List<string>> FindOld(string kind, long before) =>
            database.Records.Where(row => row.Kind == kind && row.At < before).Select(static row => row.Id).ToListAsync(stopping);
    }
}
