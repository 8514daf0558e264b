using System.Collections.Concurrent;
using Brinewake.Server.Brackets;
using Brinewake.Server.Channels;
using Brinewake.Server.Cluster;
using Brinewake.Server.Link;
using Brinewake.Server.Messages;
using Brinewake.Server.Players;
using Brinewake.Server.Presence;
using Brinewake.Server.Topics;

namespace Brinewake.Server.Listening;

/// <summary>
/// What the lines of this process hear. Each line says so itself when it opens and now and then, with the newest order that has arrived: so
/// nothing of it needs to be stored, and a line may open at any process.
/// </summary>
sealed class Ears(
    IGrainFactory grains, TournamentDoors doors, TimeProvider time, ISiloStatusOracle processes, ILogger<Ears> log)
    : Rounds(time, processes, AskEvery), IEars
{
    const int AskEvery = 15;
    const int MostForLine = 1000;
    readonly ConcurrentDictionary<string, Ear> ears = new();
    IEars? reference;

    IEars Reference => reference ??= grains.CreateObjectReference<IEars>(this);

    /// <summary>
    /// No topic holds it up, since the line has more to say. Each new one counts as a message, or one message after the other would wake a
    /// thousand. What is too much is heard a little later, when the line says it once more.
    /// </summary>
    public void Take(OpenLine line, Hearing hearing)
    {
        var before = line.Topics;
        if (before.SequenceEqual(hearing.Topics.Keys))
            return; // as nearly always
        var known = before.ToHashSet();
        line.Topics = [.. hearing.Topics.Keys.Where(topic => IsOpenTo(line.Player, topic)).Take(MostForLine)
            .Where(topic => known.Contains(topic) || line.TryTake())];
        foreach (var topic in before.Except(line.Topics))
        {
            if (ears.TryGetValue(topic, out var left))
                left.Remove(line);
        }
        foreach (var topic in line.Topics.Except(before))
        {
            if (ChannelName.TournamentOf(topic) is null)
                Add(topic, line, hearing.Topics[topic]);
            else
                _ = AddPlayer(topic, line, hearing.Topics[topic]);
        }
    }

    public Task Hear(string topic, Told told)
    {
        if (ears.TryGetValue(topic, out var ear))
            ear.Hear(told, Reference);
        return Task.CompletedTask;
    }

    protected override Task Go(Predicate<string> isDue, CancellationToken stopping)
    {
        foreach (var (topic, ear) in ears)
        {
            if (!isDue(topic))
                continue;
            if (ear.TryClose())
                ears.TryRemove(topic, out _);
            else
                _ = ear.CatchUp(Reference);
        }
        return Task.CompletedTask;
    }

    /// <summary>The name alone does not say who may hear it. While the database is away nobody does, and the line says it once more.</summary>
    async Task AddPlayer(string topic, OpenLine line, long after)
    {
        try
        {
            if (await doors.IsOpenTo(line.Player, topic))
                Add(topic, line, after);
        }
        catch (Exception exception)
        {
            line.Topics = [.. line.Topics.Except([topic])];
            log.LogDebug("{Topic} cannot be entered yet: {Reason}", topic, exception.Message);
        }
    }

    void Add(string topic, OpenLine line, long after)
    {
        while (true)
        {
            var ear = ears.GetOrAdd(topic, Open);
            if (!ear.TryAdd(line, after))
                continue;
            _ = ear.CatchUp(Reference);
            return;
        }
    }

    static bool IsOpenTo(string player, string topic) => topic.Split(':') switch
    {
        [TopicName.Inbox, var owner] => owner == player,
        [TopicName.Presence, var other] => PlayerId.IsOne(other),
        _ => ChannelName.IsOpenTo(player, topic),
    };

    Ear Open(string topic) => topic.Split(':') switch
    {
        [TopicName.Inbox, var player] => new Ear(topic, NoticeKind.Message, grains.GetGrain<IInbox>(player), Time, log),
        [TopicName.Presence, var player] => new Ear(topic, NoticeKind.Presence, grains.GetGrain<IPresence>(player), Time, log),
        _ => new Ear(topic, NoticeKind.ChannelPost, grains.GetGrain<IChannel>(topic), Time, log),
    };
}
