using Brinewake.Server.Link;

namespace Brinewake.Server.Players;

/// <summary>These run while a script waits, so they never touch the record's contents.</summary>
sealed partial class PlayerGrain
{
    ILink? link;
    string? connection;
    DateTimeOffset connectedSince;

    public Task<bool> Connect(string secret, ILink link, string connection, DateTimeOffset since)
    {
        if (FindSession(secret) is not { } session || session.HasEnded(time.GetUtcNow()))
            return Task.FromResult(false);
        if (since >= connectedSince)
            (this.link, this.connection, connectedSince) = (link, connection, since);
        return Task.FromResult(true);
    }

    public Task<bool> Disconnect(string connection)
    {
        var isLast = this.connection == connection;
        if (isLast)
            (link, this.connection, connectedSince) = (null, null, default);
        return Task.FromResult(isLast);
    }

    public async Task<bool> Tell(int kind, string text)
    {
        if (link is null || connection is null)
            return false;
        await link.Send(connection, kind, text);
        return true;
    }

    public override Task OnDeactivateAsync(DeactivationReason reason, CancellationToken cancellation) => ExamineLine();

    /// <summary>Lets the line introduce itself anew. It breaks when its session has ended.</summary>
    async Task ExamineLine()
    {
        if (link is not null && connection is not null)
            await link.Forgotten(connection);
    }
}
