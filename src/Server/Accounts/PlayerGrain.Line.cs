using Brinewake.Server.Players;

namespace Brinewake.Server.Accounts;

/// <summary>These run while a script waits, so they never touch the record's contents.</summary>
sealed partial class PlayerGrain
{
    LineEnd? line;
    DateTimeOffset connectedSince;

    public Task<Voice?> Connect(string secret, LineEnd end, DateTimeOffset since)
    {
        if (!IsStored)
            DeactivateOnIdle(); // made-up players take no room
        if (FindSession(secret) is not { } session || session.HasEnded(Time.GetUtcNow()))
            return Task.FromResult<Voice?>(null);
        if (since >= connectedSince)
            (line, connectedSince) = (end, since);
        return Task.FromResult<Voice?>(Record.Voice);
    }

    public Task<bool> Disconnect(string connection)
    {
        var isLast = line?.Connection == connection;
        if (isLast)
            (line, connectedSince) = (null, default);
        return Task.FromResult(isLast);
    }

    public async Task<bool> Tell(int kind, string text)
    {
        if (!IsStored)
            DeactivateOnIdle();
        if (line is null)
            return false;
        await line.Send(kind, text);
        return true;
    }

    public override Task OnDeactivateAsync(DeactivationReason reason, CancellationToken cancellation) => ExamineLine();

    /// <summary>Lets the line introduce itself anew. It breaks when its session has ended.</summary>
    async Task ExamineLine()
    {
        if (line is not null)
            await line.Process.Forgotten(line.Connection);
    }
}
