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
        Forms.Write(new Entry(said.Id, new Message(said.Id, said.At, new Sender(said.Player), new Words(said.Text))));

    /// <summary>Notices are read by their inner id, lists by the outer one.</summary>
    sealed record Entry(string MsgId, Message Message);

    sealed record Message(string MsgId, long SentAt, Sender From, Words Content);
}
