using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Brinewake.Server.Topics;
using Microsoft.EntityFrameworkCore;
using Orleans.Utilities;

namespace Brinewake.Server.Talk;

/// <summary>What channels and inboxes have in common.</summary>
abstract class TalkGrain(string kind, IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger log)
    : Owner<TalkRecord>(kind, databases, commits), ITalk
{
    const int MostKept = 50;
    readonly ObserverManager<IEars> audience = new(ITopic.HeardFor, log);
    readonly TalkLimit limit = new(time);

    /// <summary>What the games read in "data".</summary>
    protected abstract string Show(Said said);
    protected abstract string Topic { get; }

    public Task<TopicNews> Listen(IEars ears, long after)
    {
        audience.Subscribe(ears, ears);
        return Task.FromResult(Show(Record.Said.Where(said => said.Order > after)));
    }

    public Task<TopicNews> Read(int most) => Task.FromResult(Show(Record.Said.TakeLast(most)));

    public async Task<Reply> Say(string? player, string id, string text)
    {
        if (Record.Said.Exists(said => said.Id == id))
            return Reply.Good("{}");
        if (player is not null && !limit.Take(player))
            return TalkLimit.Refuse();
        var said = new Said(++Record.Newest, id, player, time.GetUtcNow().ToUnixTimeMilliseconds(), text);
        Record.Said.Add(said);
        if (Record.Said.Count > MostKept)
            Record.Said.RemoveAt(0);
        await Store();
        await audience.Notify(ears => ears.Hear(Topic, Tell(said)));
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

    TopicNews Show(IEnumerable<Said> said) => new(Record.Newest, [.. said.Select(Tell)]);

    Told Tell(Said said) => new(said.Order, said.At, Show(said));
}
