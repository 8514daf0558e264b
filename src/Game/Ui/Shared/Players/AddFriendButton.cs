namespace Quarvel.Corvane.Interface;

/// <summary>Makes the opponent of the match a friend. It shows while he is none yet, and can become one.</summary>
public sealed class AddFriendButton : Component
{
    bool hasRoom = true;

    AddFriendButton() { }

    static HumanPlayerData? Opponent => GameSetup.IsAvailable && !RadioSilenceManager.IsOpponentRadioSilent
        && GameSetup.Instance.OpponentPlayerData is HumanPlayerData { Id: { Length: > 0 } id, IsThisAccountsPlayer: false } player
        && LastMatchedOpponents.IsValidUserId(id) && !FriendsList.HasFriend(id) && BAASManager.IsAuthenticated ? player : null;

    public static AddFriendButton Make(SceneObject parent) =>
        Kit.SquareButton(parent, Icon.Plus, OnButtonAddFriend, "Add friend").Explained("Players/Add as friend").Owner.Add(new AddFriendButton());

    /// <summary>For whenever the opponent may be another one, or there is no room for it.</summary>
    public void Show(bool hasRoom)
    {
        this.hasRoom = hasRoom;
        Show();
    }

    protected override void Created()
    {
        SocialManager.On_FriendAdded += OnFriendAdded;
        RadioSilenceManager.Lifted += Show;
        Show();
    }

    protected override void Destroyed()
    {
        SocialManager.On_FriendAdded -= OnFriendAdded;
        RadioSilenceManager.Lifted -= Show;
    }

    static void OnButtonAddFriend()
    {
        if (Opponent is { Id: { } id })
            SocialManager.AddFriend(id);
    }

    void OnFriendAdded(string id) => Show();
    void Show() => Owner.Active = hasRoom && Opponent is not null;
}
