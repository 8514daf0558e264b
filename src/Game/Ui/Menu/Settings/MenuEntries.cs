namespace Quarvel.Corvane.Interface;

/// <summary>
/// The ways from the settings to what waits to be read, as square buttons in a row. Each shows only while there is something behind it.
/// </summary>
public sealed class MenuEntries : Component
{
    SceneObject inbox = null!;

    protected override void Created()
    {
        inbox = Kit.SquareButton(Owner, Icon.Mail, StartInterfaceManager.OpenPanel<InboxPanel>, "Inbox").Explained("INBOX").Owner;
        NewsButton.Make(Owner);
        Follow(MessageServiceManager.Messages, messages =>
        {
            inbox.Active = messages.Count > 0;
            ShowIfNeeded();
        });
        Follow(News.Counted, _ => ShowIfNeeded());
    }

    void ShowIfNeeded() => Owner.Active = inbox.Active || News.Count > 0;
}
