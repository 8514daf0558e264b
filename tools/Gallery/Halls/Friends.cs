namespace Brinewake.Gallery.Halls;

/// <summary>The lobby, where the player meets his friends and all others.</summary>
public sealed class Friends : Hall
{
    internal override IEnumerator<Wait> Enter()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        BAASManager.RegisteredBAASId = Lobby.Own;
        GlobalChatManager.Instance.ResetManager();
        Conversations.Forget();
        LobbyPlayers.Forget();
        PWFLobbyPanel.Forget();
        FriendsList.Forget();
        yield return Load(BaseRotationHandler.StartScene);
        yield return For<MainNavigationSnapPanel>();
    }

    /// <summary>The menu says who is free, and that somebody has whispered.</summary>
    public IEnumerator<Wait> FriendsInMenu()
    {
        MadeUpServer.Start(MadeUp.ListedFriends());
        GlobalChatManager.Instance.Connect(null);
        FriendsList.SetList(MadeUp.ListedFriends());
        GlobalChatManager.Instance.UpdateFriendslist(MadeUp.ListedFriends());
        Lobby.Whisper();
        yield return Wait.Seconds(1);
    }

    /// <summary>Some friends are there, one was challenged, and somebody whispers.</summary>
    public IEnumerator<Wait> PeopleInLobby()
    {
        for (var open = Open(MadeUp.ListedFriends()); open.MoveNext();)
            yield return open.Current;
        Lobby.Chat();
        Lobby.Whisper();
        Blacklist.AddUser("rude", "Captain Rude");
        GlobalChatManager.Instance.SendChallengeInvitation("Kapitän Nemo", "Kapitän Nemo", "de", UserOnlineStatus.Online);
        yield return Wait.Seconds(0.5);
    }

    /// <summary>The menu on one of them.</summary>
    public IEnumerator<Wait> PlayerInLobby()
    {
        for (var open = PeopleInLobby(); open.MoveNext();)
            yield return open.Current;
        Host.Current.Scenes.FindAll<PlayerEntry>()[1].OnButton();
        yield return Wait.Seconds(0.5);
    }

    /// <summary>The talk has the whole screen, and it is one between two.</summary>
    public IEnumerator<Wait> WhispersInLobby()
    {
        for (var open = Open(MadeUp.ListedFriends(), PWFLobbyPanelViewType.ChatView); open.MoveNext();)
            yield return open.Current;
        Lobby.Whisper();
        Panel.CurrentPanel!.Owner.GetAllInTree<NormalToggleButton>().Find(static tab => tab.Owner.Name == "TabWhispers")!.Click();
        yield return Wait.Seconds(0.5);
    }

    /// <summary>The player's first visit, once he has put the book away.</summary>
    public IEnumerator<Wait> FirstVisitToLobby()
    {
        for (var open = Open([], PWFLobbyPanelViewType.FriendsList); open.MoveNext();)
            yield return open.Current;
    }

    /// <summary>He has no friends here yet, and his rank does not open the chat.</summary>
    public IEnumerator<Wait> NewcomerInLobby()
    {
        for (var open = Open([], isChatOpen: false); open.MoveNext();)
            yield return open.Current;
    }

    /// <summary>With the chat switched off the players have the whole screen, and here the server is away, too.</summary>
    public IEnumerator<Wait> LobbyWithoutChat()
    {
        Options.GameOptions.EnableLobbyChat = false;
        for (var open = Open(MadeUp.ListedFriends()); open.MoveNext();)
            yield return open.Current;
        ((MadeUpServer)BAASManager.Instance).IsLineOpen = false;
        yield return Wait.Seconds(0.5);
    }

    static IEnumerator<Wait> Open(
        List<Record> friends, PWFLobbyPanelViewType view = PWFLobbyPanelViewType.SplitView, bool isChatOpen = true)
    {
        MadeUpServer.Start(friends);
        (EnterLobbyCover.HasCoverUnlocked, UserFlags.IsLobbyChatGiven) = (isChatOpen, isChatOpen);
        EnterLobbyCover.UnlockChatRank = 30;
        PlayerPrefsWrapper.SetInt("PWFLP_lpvt", (int)view);
        StartInterfaceManager.OpenPanel<PWFParentPanel>();
        yield return For<PWFParentPanel>();
        yield return Wait.Seconds(0.5);
    }
}
