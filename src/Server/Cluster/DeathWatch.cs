using System.Collections.Concurrent;

namespace Brinewake.Server.Cluster;

/// <summary>One line in the log for each process that ends, in place of all that its neighbours would complain of.</summary>
sealed class DeathWatch(ISiloStatusOracle processes, ILogger<DeathWatch> log) : IHostedService, ISiloStatusListener
{
    /// <summary>The table goes on naming the dead for days, and whoever begins hears of each.</summary>
    readonly ConcurrentDictionary<SiloAddress, SiloStatus> alive = new();

    public Task StartAsync(CancellationToken cancellationToken)
    {
        processes.SubscribeToSiloStatusEvents(this);
        return Task.CompletedTask;
    }

    public Task StopAsync(CancellationToken cancellationToken)
    {
        processes.UnSubscribeFromSiloStatusEvents(this);
        return Task.CompletedTask;
    }

    public void SiloStatusChangeNotification(SiloAddress updatedSilo, SiloStatus status)
    {
        if (status != SiloStatus.Dead)
            alive[updatedSilo] = status;
        else if (alive.TryRemove(updatedSilo, out _) && !updatedSilo.Equals(processes.SiloAddress))
            log.LogWarning("Another process of this server has ended ({Process}). Its players go on at those that are left.", updatedSilo);
    }
}
