using Brinewake.Server.Storage;
using Brinewake.Server.Talk;
using Brinewake.Server.Topics;
using Microsoft.EntityFrameworkCore;
using Orleans.Utilities;

namespace Brinewake.Server.Presence;

sealed class PresenceGrain(
    IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger<PresenceGrain> log)
    : Owner<PresenceRecord>("presence", databases, commits), IPresence
{
    /// <summary>Longer than two signs of a line are apart.</summary>
    static readonly TimeSpan hereFor = TimeSpan.FromSeconds(25);

    /// <summary>A line that breaks opens again within this time, and nobody notices.</summary>
    static readonly TimeSpan backWithin = TimeSpan.FromSeconds(3);

    readonly ObserverManager<IEars> audience = new(ITopic.HeardFor, log);
    Alarm alarm = null!;
    DateTimeOffset hereUntil;
    long order;

    public override async Task OnActivateAsync(CancellationToken cancellation)
    {
        await base.OnActivateAsync(cancellation);
        order = time.GetUtcNow().ToUnixTimeMilliseconds(); // above all that were told before
        hereUntil = time.GetUtcNow() + hereFor;
        alarm = new Alarm(this, time, Look);
        alarm.Set(hereUntil);
    }

    public Task<TopicNews> Listen(IEars ears, long after)
    {
        audience.Subscribe(ears, ears);
        return Task.FromResult(new TopicNews(order, order > after ? [Tell()] : []));
    }

    public async Task BeHere()
    {
        hereUntil = time.GetUtcNow() + hereFor;
        if (!IsStored)
            await Change();
    }

    public Task Leave()
    {
        hereUntil = time.GetUtcNow() + backWithin;
        alarm.Set(hereUntil);
        return Task.CompletedTask;
    }

    public async Task Do(string activity)
    {
        if (!IsStored)
            hereUntil = time.GetUtcNow() + hereFor;
        Record.Activity = new Document(activity);
        await Change();
    }

    public Task<PresenceState> Show() => Task.FromResult(new PresenceState(order, IsStored, Record.Activity?.Text));

    async Task Look()
    {
        if (!IsStored)
            return;
        if (time.GetUtcNow() < hereUntil)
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
        return audience.Notify(ears => ears.Hear(TopicName.OfPresence(Id), Tell()));
    }

    Told Tell() => new(order, order, Forms.Write(new News(new Sender(Id), IsStored, Record.Activity)));

    sealed record News(Sender From, bool Online, Document? Activity);
}
