namespace Quarvel.Corvane.Interface;

/// <summary>The ways from the settings to who has won, and to what waits to be read while there is something.</summary>
public sealed class MenuEntries : Component
{
    protected override void Created()
    {
        var inbox = Kit.SquareButton(Owner, Icon.Mail, StartInterfaceManager.OpenPanel<InboxPanel>, "Inbox").Explained("INBOX").Owner;
        NewsButton.Make(Owner);
        Kit.SquareButton(Owner, Icon.Trophy, StartInterfaceManager.OpenPanel<HallOfFamePanel>, "HallOfFame").Explained("Ranking/Hall of fame");
        Follow(MessageServiceManager.Messages, messages => inbox.Active = messages.Count > 0);
    }
}
