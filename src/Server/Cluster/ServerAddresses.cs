using Brinewake.Server.Storage;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Cluster;

/// <summary>Where games reach the processes of this server.</summary>
public sealed class ServerAddresses(
    IServer server, ServerSettings settings, IDbContextFactory<ServerDatabase> databases, ILocalSiloDetails process)
{
    /// <summary>The address of this process, as soon as it listens.</summary>
    public string Own => server.Features.Get<IServerAddressesFeature>()!.Addresses.First();

    /// <summary>Where games reach this process.</summary>
    public string Public => settings.PublicAddress ?? Own;

    /// <summary>Tells the other processes of this one.</summary>
    public async Task Publish()
    {
        if (Uri.TryCreate(Public, UriKind.Absolute, out var shown) && shown.Host is "0.0.0.0" or "[::]")
        {
            throw new CannotStartException(
                "This server is open to all addresses, and cannot know which one leads players here: name it by --PublicAddress.");
        }
        var (address, url) = (process.SiloAddress.ToParsableString(), Public);
        await using var database = await databases.CreateDbContextAsync();
        await database.Members.Where(member => member.Address == address)
            .ExecuteUpdateAsync(change => change.SetProperty(static member => member.Url, url));
    }

    /// <summary>All processes that are up, this one first.</summary>
    public async Task<string[]> FindAll()
    {
        await using var database = await databases.CreateDbContextAsync();
        var others = await database.Members.Where(static member => member.Status == (int)SiloStatus.Active && member.Url != null)
            .Select(static member => member.Url!).ToListAsync();
        return [Public, .. others.Where(url => url != Public)];
    }
}
