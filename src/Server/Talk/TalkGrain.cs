using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Brinewake.Server.Topics;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Talk;

/// <summary>What channels and inboxes have in common.</summary>
abstract class TalkGrain(string kind, IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger log)
    : TopicGrain<TalkRecord>(kind, databases, commits, time, log), ITalk
{
    readonly string kind = kind;
    readonly IDbContextFactory<ServerDatabase> databases = databases;

    /// <summary>What the games read in "data".</summary>
    protected abstract string Show(Said said);

    /// <summary>The players who are alone with each other here, so that all of it goes with one of them.</summary>
    protected virtual string[] Members => [];

    /// <summary>Lets old words go when there are too many.</summary>
    protected abstract void Trim();

    /// <summary>What has not become too old yet.</summary>
    protected virtual IEnumerable<Said> Lasting => Record.Said;

    protected override TopicNews ShowAfter(long order) => Show(Lasting.Where(said => said.Order > order));

    public Task<TopicNews> Read(int most) => Task.FromResult(Show(Lasting.TakeLast(most)));

    public async Task<Reply> Say(string? player, string id, string text, Audience? audience)
    {
        if (Record.Said.Exists(said => said.Id == id) || await HasSaid(player, id))
            return Reply.Good("{}");
        if (!IsStored)
            Record.Newest = Now; // above all that was said here before it was erased, or those who still listen would miss this
        var firstWords = player is null || Record.Said.Exists(said => said.Player == player) ? [] : await FindNew([player, .. Members]);
        var said = new Said(++Record.Newest, id, player, Now, text, audience);
        Record.Said.Add(said);
        Trim();
        await Store(database =>
        {
            database.Bookings.Add(new Booking { Player = player ?? "", Script = nameof(Say), Id = NameHere(id), Answer = "", At = said.At });
            database.Writings.AddRange(firstWords);
        });
        await TellAll(Tell(said));
        return Reply.Good("{}");
    }

    public async Task Forget(string player)
    {
        if (!IsStored)
            return;
        if (Id.Contains(player, StringComparison.Ordinal))
        {
            await EraseAll(); // his inbox, or where he talked with one other
            return;
        }
        Record.Said.RemoveAll(said => said.Player == player);
        var own = await FindWritings([player]);
        await Store(database => database.Writings.RemoveRange(own));
    }

    public async Task EndIfSilentSince(long before)
    {
        if (IsStored && !Record.Said.Exists(said => said.At >= before))
            await EraseAll();
    }

    async Task EraseAll()
    {
        var all = await FindWritings();
        await Erase(database => database.Writings.RemoveRange(all));
    }

    /// <summary>Those of these players of whom nobody has noted yet that he has written here.</summary>
    async Task<Writing[]> FindNew(string[] players)
    {
        var known = (await FindWritings(players)).Select(static row => row.Player);
        return [.. players.Distinct().Except(known).Select(player => new Writing { Player = player, Kind = kind, Place = Id })];
    }

    async Task<List<Writing>> FindWritings(string[]? players = null)
    {
        await using var database = await databases.CreateDbContextAsync();
        var here = database.Writings.AsNoTracking().Where(row => row.Kind == kind && row.Place == Id);
        return await (players is null ? here : here.Where(row => players.Contains(row.Player))).ToListAsync();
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

    Told Tell(Said said) => new(said.Order, said.At, Show(said), said.Audience);
}
