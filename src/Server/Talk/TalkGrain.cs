using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Brinewake.Server.Topics;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Talk;

/// <summary>What channels and inboxes have in common.</summary>
abstract class TalkGrain(string kind, IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger log)
    : TopicGrain<TalkRecord>(kind, databases, commits, time, log), ITalk
{
    const int MostKept = 50;
    readonly IDbContextFactory<ServerDatabase> databases = databases;
    readonly TalkLimit limit = new(time);

    /// <summary>What the games read in "data".</summary>
    protected abstract string Show(Said said);

    protected override TopicNews ShowAfter(long order) => Show(Record.Said.Where(said => said.Order > order));

    public Task<TopicNews> Read(int most) => Task.FromResult(Show(Record.Said.TakeLast(most)));

    public async Task<Reply> Say(string? player, string id, string text)
    {
        if (Record.Said.Exists(said => said.Id == id) || await HasSaid(player, id))
            return Reply.Good("{}");
        if (player is not null && !limit.Take(player))
            return TalkLimit.Refuse();
        if (!IsStored)
            Record.Newest = Now; // above all that was said here before it was erased, or those who still listen would miss this
        var said = new Said(++Record.Newest, id, player, Now, text);
        Record.Said.Add(said);
        if (Record.Said.Count > MostKept)
            Record.Said.RemoveAt(0);
        await Store(database => database.Bookings.Add(
            new Booking { Player = player ?? "", Script = nameof(Say), Id = NameHere(id), Answer = "", At = said.At }));
        await TellAll(Tell(said));
        return Reply.Good("{}");
    }

    public async Task Forget(string player)
    {
        if (!IsStored)
            return;
        if (Id.Contains(player, StringComparison.Ordinal))
            await Erase(); // his inbox, or where he talked with one other
        else if (Record.Said.RemoveAll(said => said.Player == player) > 0)
            await Store();
    }

    /// <summary>A call may come again when all that was said here then has long been pushed out by newer words.</summary>
    async Task<bool> HasSaid(string? player, string id)
    {
        var (sender, name) = (player ?? "", NameHere(id));
        await using var database = await databases.CreateDbContextAsync();
        return await database.Bookings.AnyAsync(row => row.Player == sender && row.Script == nameof(Say) && row.Id == name);
    }

    /// <summary>One message goes to several inboxes. When an account ends, those who wrote to it keep no trace of its id.</summary>
    string NameHere(string id) => TalkCalls.Hash($"{FullName} {id}");

    TopicNews Show(IEnumerable<Said> said) => new(Record.Newest, [.. said.Select(Tell)]);

    Told Tell(Said said) => new(said.Order, said.At, Show(said));
}
