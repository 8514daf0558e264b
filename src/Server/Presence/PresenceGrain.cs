using Brinewake.Server.Storage;
using Brinewake.Server.Topics;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Presence;

sealed class PresenceGrain(
    IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger<PresenceGrain> log)
    : TopicGrain<PresenceRecord>("presence", databases, commits, time, log), IPresence
{
    /// <summary>Longer than two signs of a line are apart.</summary>
    static readonly TimeSpan hereFor = TimeSpan.FromSeconds(25);

    /// <summary>A line that breaks opens again within this time, and nobody notices.</summary>
    static readonly TimeSpan backWithin = TimeSpan.FromSeconds(3);

    Alarm alarm = null!;
    DateTimeOffset hereUntil;
    long order;

    public override async Task OnActivateAsync(CancellationToken cancellation)
    {
        await base.OnActivateAsync(cancellation);
        order = Now; // above all that were told before
        hereUntil = Time.GetUtcNow() + hereFor;
        alarm = new Alarm(this, Time, Look);
        alarm.Set(hereUntil);
    }

    protected override string Topic => TopicName.OfPresence(Id);
    protected override TopicNews ShowAfter(long after) => new(order, order > after ? [Tell()] : []);

    public async Task BeHere()
    {
        hereUntil = Time.GetUtcNow() + hereFor;
        if (!IsStored)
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
        if (!IsStored)
            hereUntil = Time.GetUtcNow() + hereFor;
        Record.Activity = new Document(activity);
        await Change();
    }

    public Task<PresenceState> Show() => Task.FromResult(new PresenceState(order, IsStored, Record.Activity?.Text));

    async Task Look()
    {
        if (!IsStored)
            return;
        if (Time.GetUtcNow() < hereUntil)
        {
            alarm.Set(hereUntil); // he has given signs meanwhile
            return;
        }
        await Erase();
        await TellAll();
    }

    async Task Change()
    {
        await Store();
        alarm.Set(hereUntil);
        await TellAll();
    }

    Task TellAll()
    {
        order++;
        return TellAll(Tell());
    }

    Told Tell() => new(order, order, Forms.Write(new PresenceNews(new Sender(Id), IsStored, Record.Activity)));
}
