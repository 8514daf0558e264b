using Brinewake.Server.Link;
using Brinewake.Server.Topics;

namespace Brinewake.Server.Listening;

/// <summary>The lines of this process that hear one topic, each with the newest order that it was sent.</summary>
sealed class Ear(string name, NoticeKind kind, ITopic topic, TimeProvider time, ILogger log)
{
    const int MostTries = 10;
    static readonly TimeSpan pause = TimeSpan.FromSeconds(0.5);
    readonly Dictionary<string, (OpenLine Line, long Sent)> lines = [];
    bool isClosed;

    /// <summary>False when this ear has just closed and another one takes its place.</summary>
    public bool TryAdd(OpenLine line, long after)
    {
        lock (lines)
        {
            if (!isClosed)
                lines[line.Connection] = (line, after);
            return !isClosed;
        }
    }

    public void Remove(OpenLine line)
    {
        lock (lines)
            lines.Remove(line.Connection);
    }

    /// <summary>Closes when nobody is left who hears.</summary>
    public bool TryClose()
    {
        lock (lines)
        {
            foreach (var (connection, entry) in lines)
            {
                if (entry.Line.Ended.IsCancellationRequested)
                    lines.Remove(connection);
            }
            return isClosed = lines.Count == 0;
        }
    }

    /// <summary>Asks for whatever a line has not been sent yet.</summary>
    public async Task CatchUp(IEars process)
    {
        for (var tries = 0; tries < MostTries && !await TryCatchUp(process); tries++)
            await Task.Delay(pause, time);
    }

    async Task<bool> TryCatchUp(IEars process)
    {
        long after;
        string[] players;
        lock (lines)
        {
            if (lines.Count == 0)
                return true;
            after = lines.Values.Min(static entry => entry.Sent);
            players = [.. lines.Values.Select(static entry => entry.Line.Player)];
        }
        try
        {
            var news = await topic.Listen(process, after, players);
            lock (lines)
            {
                BeginAnew(news);
                foreach (var told in news.Told)
                    Send(told, after);
                foreach (var (connection, entry) in lines)
                {
                    if (entry.Sent >= after && entry.Sent < news.Newest)
                        lines[connection] = entry with { Sent = news.Newest };
                }
            }
            return true;
        }
        catch (Exception exception)
        {
            log.LogDebug("{Topic} does not answer yet: {Reason}", name, exception.Message);
            return false;
        }
    }

    public void Hear(Told told, IEars process)
    {
        lock (lines)
        {
            Send(told, told.Order - 1);
            if (lines.Values.All(entry => entry.Sent >= told.Order))
                return;
        }
        _ = CatchUp(process); // something before it got lost
    }

    /// <summary>Who has never heard this topic begins with what was told since his line is open, and learns where that was.</summary>
    void BeginAnew(TopicNews news)
    {
        foreach (var (connection, entry) in lines)
        {
            if (entry.Sent >= 0)
                continue;
            var since = entry.Line.Since.ToUnixTimeMilliseconds();
            var begin = news.Told.FirstOrDefault(told => told.At >= since)?.Order - 1 ?? news.Newest;
            lines[connection] = entry with { Sent = begin };
            Send([entry.Line], new TopicNotice(name, begin));
        }
    }

    /// <summary>Sends it to those who have all that came before, and passes by whom it is not for.</summary>
    void Send(Told told, long after)
    {
        var hearers = new List<OpenLine>();
        foreach (var (connection, entry) in lines)
        {
            if (entry.Sent < after || entry.Sent >= told.Order)
                continue;
            lines[connection] = entry with { Sent = told.Order };
            if (told.IsFor(entry.Line.Player))
                hearers.Add(entry.Line);
        }
        if (hearers.Count > 0)
            Send(hearers, new TopicNotice(name, told.Order, new Document(told.Data)));
    }

    void Send(List<OpenLine> hearers, TopicNotice notice)
    {
        var text = Forms.Write(notice);
        foreach (var line in hearers)
            line.Send((int)kind, text);
    }
}
