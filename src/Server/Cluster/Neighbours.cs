using System.Net;
using Orleans.Configuration;

namespace Brinewake.Server.Cluster;

/// <summary>How the processes of one server find each other: those on one PostgreSQL by its table; on an SQLite file there is only one.</summary>
static class Neighbours
{
    /// <summary>More than a process has players. The room for all of them is taken at its start.</summary>
    const int MostRemembered = 100_000;

    public static void Join(ISiloBuilder silo, ServerSettings settings)
    {
        var own = IPAddress.Parse(settings.ClusterAddress);
        var port = settings.ClusterPort > 0 ? settings.ClusterPort : FreePort.Find(own);
        if (settings.Database is null)
        {
            silo.UseLocalhostClustering(port, 0, new IPEndPoint(IPAddress.Loopback, port));
            // Alone, it could only take itself for dead, as it does when a trial moves its clock.
            silo.Configure<ClusterMembershipOptions>(static members => members.LivenessEnabled = false);
        }
        else
        {
            silo.Services.AddSingleton<IMembershipTable, MemberTable>();
            silo.Configure<ClusterOptions>(static cluster => (cluster.ClusterId, cluster.ServiceId) = ("brinewake", "brinewake"));
            silo.Configure<EndpointOptions>(endpoint => (endpoint.AdvertisedIPAddress, endpoint.SiloPort) = (own, port));
            silo.Configure<ClusterMembershipOptions>(members =>
            {
                if (settings.SecondsAhead > 0)
                {
                    // Processes are born by the machine's clock: by that of a trial they would take each other, and themselves, for dead.
                    (members.LivenessEnabled, members.SiloGenerationRetirementAge) = (false, TimeSpan.FromDays(10_000));
                }
                // Whoever has died is replaced within two or three seconds: people wait for their turn.
                members.ProbeTimeout = TimeSpan.FromSeconds(1);
                members.NumMissedProbesLimit = 2;
                members.NumVotesForDeathDeclaration = 1;
                members.TableRefreshTimeout = TimeSpan.FromSeconds(5);
                members.IAmAliveTablePublishTimeout = TimeSpan.FromSeconds(5);
            });
            // Whoever closes tells the table, and would try that as long as to join. Without the table, the others notice by themselves.
            silo.Services.AddOptions<ClusterMembershipOptions>().Configure<IHostApplicationLifetime>(static (members, process) =>
                process.ApplicationStopping.Register(() => members.MaxJoinAttemptTime = TimeSpan.FromSeconds(5)));
        }
        silo.Configure<EndpointOptions>(static endpoint => endpoint.GatewayPort = 0);
        silo.Configure<GrainDirectoryOptions>(static directory => directory.CacheSize = MostRemembered);
    }
}
