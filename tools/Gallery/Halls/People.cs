namespace Brinewake.Gallery.Halls;

/// <summary>Other players, in lists and by themselves, and what one can do with them.</summary>
public sealed class People : EmptyHall
{
    internal override IEnumerator<Wait> Enter()
    {
        BAASManager.RegisteredBAASId = "guest";
        return base.Enter();
    }

    public void PlayerRows() => List();

    /// <summary>In a list it stands at the side of the row, or below it where there is no room.</summary>
    public IEnumerator<Wait> FriendMenu()
    {
        FriendsList.AddFriend("Marisol");
        var list = List();
        var menu = UserContextMenu.Make(Wall);
        yield return Wait.Frame;
        menu.Show(MadeUp.Friends()[1], list.ShowRow(1), UserMenuPlace.PlayerList);
    }

    /// <summary>Somebody's words have been translated, and the player looks after the chat.</summary>
    public IEnumerator<Wait> ChatMenu()
    {
        Constants.TranslatorURL = "https://example.org";
        var list = List();
        var menu = UserContextMenu.Make(Wall);
        yield return Wait.Frame;
        menu.Show(MadeUp.Friends()[5], list.ShowRow(5), UserMenuPlace.LobbyChat, new ChatMessage(), isTranslated: true);
    }

    public void ChooseFriends() => Choose(MadeUp.ListedFriends());
    public void ChooseWithoutFriends() => Choose([]);

    static void Choose(List<Record> friends)
    {
        MadeUpServer.Start(friends);
        FriendsListWindow.ShowWindow(2, FriendListType.Default, null, WindowPriority.None);
    }

    public void ChoosePlayer() => SelectPlayerWindow.ShowWindow(MadeUp.Friends()[..4], Texts.Of("Players/Choose players"), 1, null, WindowPriority.None);

    public void BlockedPlayers()
    {
        Blacklist.AddUser("1", "Captain Rude");
        Blacklist.AddUser("2", "");
        BlacklistWindow.ShowWindow(WindowPriority.None);
    }

    public void NobodyBlocked() => BlacklistWindow.ShowWindow(WindowPriority.None);

    public void LastOpponents()
    {
        foreach (var player in MadeUp.Friends()[..6])
            LastMatchedOpponents.AddUser(player);
        StoredDocument.Write("historyQm", MadeUp.Friends()[..5].ConvertAll<object?>(static player => new Record
        {
            ["oData"] = player.ToDictionary(), ["tstmp"] = Host.Current.Clock.Now.AddHours(-player.Name!.Length).LocalDateTime.Ticks,
        }));
        FriendsList.AddFriend("Marisol");
        LastOpponentsWindow.ShowWindow(WindowPriority.None);
    }

    public void NoLastOpponents() => LastOpponentsWindow.ShowWindow(WindowPriority.None);
    public void PlayerRecord() => UserStateWindow.ShowWindow(MadeUp.Opponent());
    public void OtherMedals() => MedalsWindow.ShowWindow(listMedals: MadeUp.Opponent().Medals);
    public void NoMedals() => MedalsWindow.ShowWindow(listMedals: []);

    static RowList List()
    {
        var challenges = new Dictionary<string, ChallengeMark> { ["Kapitän Nemo"] = ChallengeMark.Sent, ["Old Salt"] = ChallengeMark.Refused };
        var panes = Kit.Panes(Kit.Screen(Wall, "PLAY WITH FRIENDS")).Sized(share: 1);
        var list = Kit.Rows(Kit.Pane(panes).Sized(share: 1));
        Kit.Pane(panes);
        list.Add(MadeUp.Friends(), (row, friend) =>
        {
            var entry = row.Add(new PlayerEntry { Challenge = challenges.GetValueOrDefault(friend.Name!) });
            entry.Init(friend);
        }, PlayerEntry.Height);
        return list;
    }
}
