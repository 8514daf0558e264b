using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;
using Orleans.Utilities;

namespace Brinewake.Server.Topics;

/// <summary>
/// A grain that owns a record and goes on telling of it. Whoever hears it asks every few seconds; one that nobody asks makes room soon,
/// since anybody can name any number of them.
/// </summary>
[CollectionAgeLimit(Minutes = 2)]
abstract class TopicGrain<T>(
    string kind, IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger log)
    : Owner<T>(kind, databases, commits, time), ITopic where T : class, new()
{
    readonly ObserverManager<IEars> audience = new(ITopic.HeardFor, log);

    /// <summary>What lines call it.</summary>
    protected abstract string Topic { get; }

    protected abstract TopicNews ShowAfter(long order);

    public virtual Task<TopicNews> Listen(IEars ears, long after, string[] players)
    {
        audience.Subscribe(ears, ears);
        return Task.FromResult(ShowAfter(after));
    }

    protected Task TellAll(Told told) => audience.Notify(ears => ears.Hear(Topic, told));
}
