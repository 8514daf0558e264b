/*
 * Extends a player's row with a button that adds him as a friend, hidden by Init for those who are
 * friends already. ShowState puts the date of the last meeting in place of the online state.
 */
namespace Quarvel.Corvane.Interface;

/// <summary>Somebody whom the player has met in a match, and when that was.</summary>
public sealed class OpponentEntry : PlayerEntry
{
    QVButtonBase buttonAdd = null!;

    public override void Init(HumanPlayerData playerData)
    {
        base.Init(playerData);
        buttonAdd.Owner.Active = !FriendsList.HasFriend(playerData.Id);
    }

    protected override void Created()
    {
        base.Created();
        // The callback may come after the row is gone, so the button is looked up through Alive
        // before it is hidden.
        buttonAdd = Kit.SquareButton(
            Owner, Icon.Plus, () => SocialManager.AddFriend(PlayerData!.Id!, () => buttonAdd.Alive()?.Owner.Active = false), "Add")
            .Sized(44, 44).Explained("Players/Add as friend");
    }

    protected override void ShowState(UserOnlineStateDisplay display)
    {
        var last = MatchHistoryData.FindLastMeeting(PlayerData!.Id);
        display.Owner.Active = last is not null;
        if (last is { } time)
            display.Tell(MatchOutcome.Date(time));
    }
}
