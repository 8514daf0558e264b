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
        News.On_NewsReceived += Show;
        MessageServiceManager.On_NewMessagesReceived += Show;
        Show();
    }

    protected override void Destroyed()
    {
        News.On_NewsReceived -= Show;
        MessageServiceManager.On_NewMessagesReceived -= Show;
    }

    void Show() => Show(MessageServiceManager.GetMessages());

    void Show(List<Record> messages)
    {
        inbox.Active = messages.Count > 0;
        Owner.Active = inbox.Active || News.Count > 0;
    }
}
