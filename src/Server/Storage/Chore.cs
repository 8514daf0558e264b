using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Storage;

/// <summary>Something that every process of the server does now and then. A failure waits for the next time.</summary>
abstract class Chore(IDbContextFactory<ServerDatabase> databases, TimeProvider time, TimeSpan first, TimeSpan every, ILogger log)
    : BackgroundService
{
    protected TimeProvider Time => time;

    protected abstract Task Do(ServerDatabase database, CancellationToken stopping);

    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        for (var wait = first; ; wait = every)
        {
            await Task.Delay(wait, time, stopping);
            try
            {
                await using var database = await databases.CreateDbContextAsync(stopping);
                await Do(database, stopping);
            }
            catch (Exception exception)
            {
                if (stopping.IsCancellationRequested)
                    return; // what it needs may have stopped before it
                log.LogWarning("{Chore} has failed and waits for its next turn: {Reason}", GetType().Name, exception.Message);
            }
        }
    }
}
