using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Brinewake.Server.Topics;
using Microsoft.EntityFrameworkCore;
using Orleans.Utilities;

namespace Brinewake.Server.Channels;

sealed class ChannelGrain(
    IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger<ChannelGrain> log)
    : Owner<ChannelRecord>("channel", databases, commits), IChannel
{
    const int MostKept = 50;
    readonly ObserverManager<IEars> audience = new(Protocol.LostAfter, log);
    readonly TalkLimit limit = new(time);

    public Task<TopicNews> Listen(IEars ears, long after)
    {
        audience.Subscribe(ears, ears);
        return Task.FromResult(Show(Record.Posts.Where(post => post.Order > after)));
    }

    public Task<TopicNews> Read(int most) => Task.FromResult(Show(Record.Posts.TakeLast(most)));

    public async Task<Reply> Post(string player, string id, string text)
    {
        if (Record.Posts.Exists(post => post.MsgId == id))
            return Reply.Good("{}");
        if (!limit.Take(player))
            return TalkLimit.Refuse();
        var post = new ChannelPost(Id, id, time.GetUtcNow().ToUnixTimeMilliseconds(), new Sender(player), new Content(text))
        {
            Order = ++Record.Newest,
        };
        Record.Posts.Add(post);
        if (Record.Posts.Count > MostKept)
            Record.Posts.RemoveAt(0);
        await Store();
        await audience.Notify(ears => ears.Hear(Id, Show(post)));
        return Reply.Good("{}");
    }

    public async Task<Reply> Delete(string player, string id, bool isAnybodys)
    {
        if (Record.Posts.Find(post => post.MsgId == id) is { } post)
        {
            if (!isAnybodys && post.From.Id != player)
                return new Reply(StatusCodes.Status403Forbidden, Reason.DamagedRequest, "This is somebody else's post.");
            Record.Posts.Remove(post);
            await Store();
        }
        return Reply.Good("{}");
    }

    TopicNews Show(IEnumerable<ChannelPost> posts) => new(Record.Newest, [.. posts.Select(Show)]);

    static Told Show(ChannelPost post) => new(post.Order, Forms.Write(post));
}
