using System.Threading.Channels;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Storage;

/// <summary>
/// Stores the changes of many owners in one commit, which carries ten times as many as one commit for each. While one commit is on its way,
/// the next changes gather. Large ones come last, one in each commit, so that no player waits for more than one of them.
/// </summary>
public sealed class Commits(IDbContextFactory<ServerDatabase> databases) : BackgroundService
{
    const int MostTogether = 500;
    readonly Channel<Change> waiting = Channel.CreateUnboundedPrioritized(new UnboundedPrioritizedChannelOptions<Change>
    {
        SingleReader = true,
        Comparer = Comparer<Change>.Create(static (one, other) => (one.IsLarge, one.Number).CompareTo((other.IsLarge, other.Number))),
    });
    long last;

    /// <summary>Ends when the change is stored. The action may run twice, each time on a fresh context.</summary>
    public Task Store(Action<ServerDatabase> change, bool isLarge = false)
    {
        var entry = new Change(change, isLarge, Interlocked.Increment(ref last));
        if (!waiting.Writer.TryWrite(entry))
            entry.Stored.SetException(new OperationCanceledException("The server is closing."));
        return entry.Stored.Task;
    }

    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        var together = new List<Change>();
        while (await waiting.Reader.WaitToReadAsync(CancellationToken.None))
        {
            while (together is not [.., { IsLarge: true }] && together.Count < MostTogether && waiting.Reader.TryRead(out var change))
                together.Add(change);
            if (await TryStore(together) is { } failure)
                await StoreEachAlone(together, failure);
            together.Clear();
        }
    }

    public override Task StopAsync(CancellationToken stopping)
    {
        waiting.Writer.TryComplete();
        return base.StopAsync(stopping);
    }

    async Task<Exception?> TryStore(List<Change> changes)
    {
        try
        {
            await using var database = await databases.CreateDbContextAsync();
            foreach (var change in changes)
                change.Apply(database);
            await database.SaveChangesAsync();
        }
        catch (Exception exception)
        {
            return exception;
        }
        foreach (var change in changes)
            change.Stored.SetResult();
        return null;
    }

    /// <summary>One bad change must not cost the others. When the database itself is away, one finds that out for all.</summary>
    async Task StoreEachAlone(List<Change> changes, Exception failure)
    {
        foreach (var change in changes)
        {
            if (changes.Count > 1 && failure is DbUpdateException or InvalidOperationException && !failure.IsPassing())
            {
                if (await TryStore([change]) is not { } own)
                    continue;
                failure = own;
            }
            change.Stored.SetException(failure);
        }
    }

    sealed record Change(Action<ServerDatabase> Apply, bool IsLarge, long Number)
    {
        public TaskCompletionSource Stored { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }
}
