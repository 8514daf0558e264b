namespace Quarvel.Corvane.Interface;

/// <summary>
/// A row that invites somebody into the game: a few words, the player's plate, and a link that makes the two friends. It needs services for the
/// link and for sending it, and is not shown without them.
/// </summary>
public sealed class BringInYourFriendsEntry : Component
{
    public static bool IsShowBringInYourFriends => RemoteConfigManager.ShowBringInYourFriends && Invitation.IsPossible;

    protected override void Created()
    {
        Kit.DressEntry(Owner);
        Kit.Sign(Owner, Icon.Share, Look.Foam, 26);
        Kit.Entry(Owner, "Lobby/Invite a friend into the game", name: "Invitation").Sized(0, share: 1);
        Owner.Add(new Button()).Clicked += Share;
    }

    static void Share()
    {
        var invitation = new Invitation(
            "friends_list", Texts.Of("subject_bringYourFriends"), Texts.Of("body_bringYourFriends"), "share_player_plate.png");
        if (invitation.Send(static () => Tracker.Instance.OnBringInYourFriends("bring_in_friends_shared")))
            Tracker.Instance.OnBringInYourFriends("bring_in_friends_clicked");
    }
}
