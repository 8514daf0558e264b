using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;

namespace Brinewake.Server;

/// <summary>Where games reach the processes of this server.</summary>
public sealed class ServerAddresses(IServer server, ServerSettings settings)
{
    /// <summary>The address of this process, as soon as it listens.</summary>
    public string Own => server.Features.Get<IServerAddressesFeature>()!.Addresses.First();

    // Waits for: several processes on one database
    public string[] All => [settings.PublicAddress ?? Own];
}
