using Brinewake.Server.Storage;
using Brinewake.Server.Talk;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Messages;

sealed class InboxGrain(IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger<InboxGrain> log)
    : TalkGrain(Kind, databases, commits, time, log), IInbox
{
    /// <summary>The kind under which it is stored.</summary>
    public const string Kind = "inbox";

    protected override string Topic => TopicName.OfInbox(Id);

    protected override string Show(Said said) =>
        Forms.Write(new InboxEntry(said.Id, new PrivateMessage(said.Id, said.At, new Sender(said.Player), new Words(said.Text))));
}
