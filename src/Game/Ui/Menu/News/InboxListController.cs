namespace Quarvel.Corvane.Interface;

/// <summary>The newest message of each sender. An invitation leads into his room.</summary>
public sealed class InboxListController : Component
{
    const string Invitation = "invitation";
    RowList list = null!;

    public void Init() => Draw(MessageServiceManager.GetMessages());

    protected override void Created()
    {
        list = Kit.Rows(Owner);
        Follow(MessageServiceManager.Messages, Draw);
    }

    void Draw(List<Record> messages)
    {
        list.Clear();
        list.Add(messages, BuildRow, 76);
    }

    static void BuildRow(SceneObject row, Record message)
    {
        var told = new RecordReader(message);
        var isInvitation = told.Text("key")?.StartsWith(Invitation, StringComparison.Ordinal) == true;
        Kit.DressEntry(row);
        Kit.Sign(row, Icon.Mail, Look.Foam);
        var texts = Kit.Column(row, "Texts", 2).Sized(0, share: 1);
        Kit.Typed(texts, told.Text("dsplnm") ?? "");
        Kit.Note(texts, isInvitation ? "invites you to a game!" : "NA", name: "Message").Wraps = false;
        var (rule, fleet) = ((RuleType)told.Int("rt", 0), (FleetSetupType)told.Int("fst", 0));
        if (isInvitation && told.Text("roomn") is { } room && RuleSet.Create(rule, GameType.MultiPlayerPlayWithFriends) is not null
            && fleet != FleetSetupType.Undefined && Enum.IsDefined(fleet) && NetworkerTypes.IsThere(NetworkerType.Online))
            Kit.SecondaryButton(row, "Windows/Join", () => FriendMatch.Join(null, told.Text("dsplnm"), room, rule, fleet)).Sized(150, share: 0);
    }
}
