using Brinewake.Server.Storage;
using Brinewake.Server.Talk;
using Microsoft.EntityFrameworkCore;

namespace Brinewake.Server.Messages;

sealed class InboxGrain(IDbContextFactory<ServerDatabase> databases, Commits commits, TimeProvider time, ILogger<InboxGrain> log)
    : TalkGrain(Kind, databases, commits, time, log), IInbox
{
    /// <summary>The kind under which it is stored.</summary>
    public const string Kind = "inbox";

    /// <summary>Longer than most holidays.</summary>
    public static readonly TimeSpan KeptFor = TimeSpan.FromDays(30);

    const int MostOfServer = 50;
    const int MostOfSender = 5;
    const int MostOfAll = 250;
    const int MostLetters = 500_000;

    protected override string Topic => TopicName.OfInbox(Id);

    protected override IEnumerable<Said> Lasting => Record.Said.Where(said => !IsOver(said));

    /// <summary>
    /// Nobody pushes out what others have written, nor what the server itself has to say. When all together is too much, the oldest goes of
    /// whoever takes up most room.
    /// </summary>
    protected override void Trim()
    {
        Record.Said.RemoveAll(IsOver);
        var newest = Record.Said[^1].Player;
        var his = Record.Said.FindAll(said => said.Player == newest);
        if (his.Count > (newest is null ? MostOfServer : MostOfSender))
            Record.Said.Remove(his[0]);
        var others = Record.Said.FindAll(static said => said.Player is not null);
        while (others.Count > MostOfAll || others.Sum(static said => said.Text.Length) > MostLetters)
        {
            var going = others.GroupBy(static said => said.Player).MaxBy(static his => his.Sum(static said => said.Text.Length))!.First();
            others.Remove(going);
            Record.Said.Remove(going);
        }
    }

    bool IsOver(Said said) => said.At < Now - (long)KeptFor.TotalMilliseconds;

    protected override string Show(Said said) =>
        Forms.Write(new InboxEntry(said.Id, new PrivateMessage(said.Id, said.At, new Sender(said.Player), new Words(said.Text))));
}
