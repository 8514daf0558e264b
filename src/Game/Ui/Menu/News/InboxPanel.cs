namespace Quarvel.Corvane.Interface;

/// <summary>What others have sent to the player.</summary>
public sealed class InboxPanel : Panel
{
    InboxListController inboxListController = null!;

    public override bool IsAccessibleFromQuickmenu() => true;

    public override void PopIn(Action? callback = null)
    {
        FleetRepresentator.ShowFleet(false);
        inboxListController.Init();
        base.PopIn(callback);
    }

    protected override void Build()
    {
        var screen = Kit.Screen(Owner, "INBOX", GoBack);
        inboxListController = Kit.Column(screen, "Messages").Sized(share: 1).Add(new InboxListController());
    }
}
