using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.AsyncMatches;

sealed class AsyncMatchGrain(IDbContextFactory<ServerDatabase> databases, Commits commits, IGrainFactory grains, TimeProvider time)
    : Owner<AsyncMatchRecord>(Kind, databases, commits, time), IAsyncMatch
{
    public const string Kind = "asyncmatch";

    public async Task<Reply> Create(string player, string opponent)
    {
        if (!IsStored)
            await Change(player, () => Record.Players = [player, opponent]);
        return Show(player);
    }

    public async Task<Reply> Submit(string player, string? call, long version, string state)
    {
        if (!Record.Players.Contains(player) || call is not null && call == Record.LastCall)
            return Show(player);
        if (Record.IsComplete || version != Record.Version)
            return Reply.Refused(StatusCodes.Status409Conflict, Reason.DataHaveChanged, "The match has gone on without this turn.");
        await Change(player, () => (Record.State, Record.LastCall) = (new Document(state), call));
        return Show(player);
    }

    public async Task<Reply> Complete(string player)
    {
        if (Record.Players.Contains(player) && !Record.IsComplete)
            await Change(player, () => Record.IsComplete = true);
        return Show(player);
    }

    public Task<Reply> Read(string player) => Task.FromResult(Show(player));

    async Task Change(string player, Action change)
    {
        change();
        Record.Version++;
        await Store();
        foreach (var other in Record.Players.Where(other => other != player))
            grains.GetGrain<IPlayer>(other).Tell((int)NoticeKind.AsyncMatch, Forms.Write(new News<AsyncMatchState>(Describe()))).Ignore();
    }

    Reply Show(string player)
    {
        if (Record.Players.Contains(player))
            return Reply.Good(Forms.Write(Describe()));
        if (!IsStored)
            DeactivateOnIdle(); // made-up matches take no room
        return Reply.Refused(StatusCodes.Status404NotFound, Reason.NoMatch, "There is no such match of this player.");
    }

    AsyncMatchState Describe() => new(Id, Record.Version) { MatchState = Record.State, IsComplete = Record.IsComplete ? true : null };
}
