using Brinewake.Server.Players;

namespace Brinewake.Server.Accounts;

/// <summary>These run while a script waits, so they never touch the record's contents.</summary>
sealed partial class PlayerGrain
{
    /// <summary>Those of all his devices, by the secrets of their sessions. What is for the player himself goes to the newest one.</summary>
    readonly Dictionary<string, LineEnd> lines = [];
    LineEnd? line;
    DateTimeOffset connectedSince;

    public Task<Voice?> Connect(string secret, LineEnd end, DateTimeOffset since)
    {
        if (!IsStored)
            DeactivateOnIdle(); // made-up players take no room
        if (FindSession(secret) is not { } session || session.HasEnded(Time.GetUtcNow()))
            return Task.FromResult<Voice?>(null);
        lines[secret] = end;
        if (since >= connectedSince)
            (line, connectedSince) = (end, since);
        return Task.FromResult<Voice?>(Record.Voice);
    }

    public Task<bool> Disconnect(string connection)
    {
        foreach (var (secret, end) in lines)
        {
            if (end.Connection == connection)
                lines.Remove(secret);
        }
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

    /// <summary>A device that misses it learns the same at its next login.</summary>
    void TellDevices(int kind, string text, string exceptSecret)
    {
        foreach (var (secret, end) in lines)
        {
            if (FindSession(secret) is null)
                lines.Remove(secret);
            else if (secret != exceptSecret)
                end.Send(kind, text).Ignore();
        }
    }

    public override Task OnDeactivateAsync(DeactivationReason reason, CancellationToken cancellation) => ExamineLine();

    /// <summary>Lets the line introduce itself anew. It breaks when its session has ended.</summary>
    async Task ExamineLine()
    {
        if (line is not null)
            await line.Process.Forgotten(line.Connection);
    }
}
