namespace Brinewake.Line;

/// <summary>The processes of the server. When one does not answer, the next has its turn.</summary>
sealed class ServerList
{
    readonly Lock gate = new();
    readonly List<Uri> servers = [];
    int at;

    public ServerList(IEnumerable<string> addresses) => Add(addresses);

    public int Count => servers.Count;

    public Uri? Current
    {
        get
        {
            lock (gate)
                return servers.Count == 0 ? null : servers[at % servers.Count];
        }
    }

    /// <summary>Takes over addresses to which a secret may travel: by https, or within this machine.</summary>
    public void Add(IEnumerable<string> addresses)
    {
        lock (gate)
        {
            foreach (var address in addresses)
            {
                if (Uri.TryCreate(address, UriKind.Absolute, out var server) && (server.Scheme == Uri.UriSchemeHttps || server.IsLoopback)
                    && !servers.Contains(server))
                    servers.Add(server);
            }
        }
    }

    /// <summary>Turns away from a server that failed, unless somebody else already has.</summary>
    public void Leave(Uri failed)
    {
        lock (gate)
        {
            if (servers[at % servers.Count] == failed)
                at++;
        }
    }
}
