using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Brinewake.Server.Talk;
using Brinewake.Server.Topics;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Channels;

sealed class ChannelGrain(
    IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger<ChannelGrain> log)
    : TalkGrain(Kind, databases, commits, time, log), IChannel
{
    /// <summary>The kind under which it is stored.</summary>
    public const string Kind = "channel";

    const int MostKept = 100;

    /// <summary>So many people hear a public channel. More would talk past each other.</summary>
    const int Room = 250;

    readonly Dictionary<string, DateTimeOffset> guests = []; // and when each was last known to be here

    protected override string Topic => Id;
    protected override string[] Members => ChannelName.MembersOf(Id);

    public async Task<Reply> Delete(string player, string id, bool isAnybodys)
    {
        if (Record.Said.Find(said => said.Id == id) is { } post)
        {
            if (!isAnybodys && post.Player != player)
                return Reply.Refused(StatusCodes.Status403Forbidden, Reason.DamagedRequest, "This is somebody else's post.");
            Record.Said.Remove(post);
            await Store();
        }
        return Reply.Good("{}");
    }

    public async Task<TopicNews?> Enter(string player, int history)
    {
        var now = Time.GetUtcNow();
        foreach (var (guest, seen) in guests)
        {
            if (now - seen > ITopic.HeardFor)
                guests.Remove(guest);
        }
        if (ChannelName.IsPublic(Id) && guests.Count >= Room && !guests.ContainsKey(player))
            return null;
        guests[player] = now;
        return await Read(history);
    }

    public override Task<TopicNews> Listen(IEars ears, long after, string[] players)
    {
        foreach (var player in players)
            guests[player] = Time.GetUtcNow();
        return base.Listen(ears, after, players);
    }

    /// <summary>What only its speaker sees takes nobody else's room.</summary>
    protected override void Trim()
    {
        if (Record.Said.Count > MostKept)
            Record.Said.Remove(Record.Said.Find(static said => said.Audience?.Only is not null) ?? Record.Said[0]);
    }

    protected override string Show(Said said) =>
        Forms.Write(new ChannelPost(Id, said.Id, said.At, new Sender(said.Player), new Words(said.Text)));
}
