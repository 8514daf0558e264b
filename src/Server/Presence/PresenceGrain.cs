using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Brinewake.Server.Topics;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Presence;

sealed class PresenceGrain(
    IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, BlockLists blocks, ILogger<PresenceGrain> log)
    : TopicGrain<PresenceRecord>(Kind, databases, commits, time, log), IPresence
{
    /// <summary>The kind under which it is stored.</summary>
    public const string Kind = "presence";

    /// <summary>Longer than two signs of a line are apart.</summary>
    static readonly TimeSpan hereFor = TimeSpan.FromSeconds(25);

    /// <summary>A line that breaks opens again within this time, and nobody notices.</summary>
    static readonly TimeSpan backWithin = TimeSpan.FromSeconds(3);

    /// <summary>Who has listened since this grain began.</summary>
    readonly HashSet<string> listeners = [];
    HashSet<string> blocked = [];

    /// <summary>Those of the listeners whom he has blocked. To them he is not there.</summary>
    string[] deaf = [];
    Alarm alarm = null!;
    DateTimeOffset hereUntil;
    bool isHeard;
    long order;

    bool IsHere => IsStored && Record.LeftAt is null;
    bool IsThere => IsHere && TournamentPresence.IsThere(Record.Activity?.Text);

    public override async Task OnActivateAsync(CancellationToken cancellation)
    {
        await base.OnActivateAsync(cancellation);
        blocked = await blocks.FindBlockedBy(Id);
        order = Now; // above all that were told before
        hereUntil = Time.GetUtcNow() + hereFor;
        alarm = new Alarm(this, Time, Look);
        alarm.Set(hereUntil);
    }

    protected override string Topic => TopicName.OfPresence(Id);
    protected override TopicNews ShowAfter(long after) => new(order, order > after ? Tell() : []);

    public override Task<TopicNews> Listen(IEars ears, long after, string[] players)
    {
        var before = deaf.Length;
        listeners.UnionWith(players);
        FindDeaf();
        if (deaf.Length > before)
            order += 2; // from now on each change has two sides, and nobody may miss his own
        return base.Listen(ears, after, players);
    }

    public async Task BeHere()
    {
        isHeard = true;
        hereUntil = Time.GetUtcNow() + hereFor;
        if (!IsHere)
            await Change();
    }

    public Task Leave()
    {
        hereUntil = Time.GetUtcNow() + backWithin;
        alarm.Set(hereUntil);
        return Task.CompletedTask;
    }

    public async Task Do(string activity)
    {
        if (!IsHere)
            hereUntil = Time.GetUtcNow() + hereFor;
        NoteThere();
        Record.Activity = new Document(activity);
        await Change();
    }

    public Task<PresenceState> Show() => Task.FromResult(new PresenceState(
        order, IsHere, Record.Activity?.Text, IsHere ? Now : Record.LeftAt, IsThere ? Now : Record.ThereUntil, isHeard));

    public Task HideFrom(string[] players)
    {
        blocked = [.. players];
        FindDeaf();
        return TellAll();
    }

    public async Task Forget()
    {
        if (!IsStored)
            return;
        await Erase();
        await TellAll();
    }

    void NoteThere() => Record.ThereUntil = IsThere ? Now : Record.ThereUntil;

    void FindDeaf() => deaf = blocked.Count > 0 ? [.. listeners.Where(blocked.Contains)] : [];

    async Task Look()
    {
        if (!IsHere)
            return;
        if (Time.GetUtcNow() < hereUntil)
        {
            alarm.Set(hereUntil); // he has given signs meanwhile
            return;
        }
        NoteThere();
        (Record.Activity, Record.LeftAt) = (null, Now);
        await Store();
        await TellAll();
    }

    async Task Change()
    {
        Record.LeftAt = null;
        await Store();
        alarm.Set(hereUntil);
        await TellAll();
    }

    async Task TellAll()
    {
        order += deaf.Length > 0 ? 2 : 1;
        foreach (var told in Tell())
            await TellAll(told);
    }

    /// <summary>How it stands now, with the last orders.</summary>
    Told[] Tell()
    {
        if (deaf.Length == 0)
            return [new(order, order, Write(IsHere, Record.Activity))];
        return
        [
            new(order - 1, order - 1, Write(IsHere, Record.Activity), new Audience(Without: deaf)),
            new(order, order, Write(false, null), new Audience(Among: deaf)),
        ];
    }

    string Write(bool isOnline, Document? activity) => Forms.Write(new PresenceNews(new Sender(Id), isOnline, activity));
}
