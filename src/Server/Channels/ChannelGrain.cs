using Brinewake.Server.Players;
using Brinewake.Server.Storage;
using Brinewake.Server.Talk;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Channels;

sealed class ChannelGrain(
    IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger<ChannelGrain> log)
    : TalkGrain(Kind, databases, commits, time, log), IChannel
{
    /// <summary>The kind under which it is stored.</summary>
    public const string Kind = "channel";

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

    public async Task EndIfSilentSince(long before)
    {
        if (IsStored && !Record.Said.Exists(said => said.At >= before))
            await EraseAll();
    }

    protected override string Show(Said said) =>
        Forms.Write(new ChannelPost(Id, said.Id, said.At, new Sender(said.Player), new Words(said.Text)));
}
