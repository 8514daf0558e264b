/*
 * Shows the elimination match screens against a made-up server, one method for each situation.
 * Enter prepares the static state on which the others build: it drops old chats, friends and
 * matches, feeds in the settings, loads the start scene and starts the server. A situation then
 * fills EliminationMatchData.Current or the server's lists, and shows its result through Open or
 * in a window of its own. Iterator methods run nothing until they are stepped, whereas methods
 * that return Open() do their own work at the call.
 */
namespace Brinewake.Gallery.Halls;

/// <summary>The tournaments' lobby, before a tournament begins.</summary>
public sealed class Tournaments : Hall
{
    /// <summary>
    /// Enter passes this id in as the lobbyElimination channel; the situations read it back through
    /// EliminationMatchSettings.LobbyChannelId, so they depend on Enter having run.
    /// </summary>
    const string LobbyChannel = "tournaments";

    internal override IEnumerator<Wait> Enter()
    {
        NetworkerTypes.Online = static () => new OnlineNetworker();
        BAASManager.RegisteredBAASId = Lobby.Own;
        // What an earlier hall left in static fields has to go before the start scene loads, or
        // its messages, friends and match could show up here.
        GlobalChatManager.Instance.ResetManager();
        Conversations.Forget();
        FriendsList.Forget();
        EliminationMatchLobbyPanel.Forget();
        EliminationMatchData.DeleteCurrent();
        EliminationMatchSettings.OnProcessConstants(new Record
        {
            ["EliminationMatchSettings"] = new Record { ["BetaEnabled"] = true },
            ["ChatChannels"] = new Record { ["lobbyElimination"] = LobbyChannel },
        });
        (EnterLobbyCover.HasCoverUnlocked, UserFlags.IsLobbyChatGiven) = (true, true);
        yield return Load(BaseRotationHandler.StartScene);
        yield return For<MainNavigationSnapPanel>();
        // The server must stand before any situation runs, because several of them cast
        // BAASManager.Instance to MadeUpServer. It gets the same list of friends as the chat
        // manager below.
        MadeUpServer.Start(MadeUp.ListedFriends());
        GlobalChatManager.Instance.Connect(null);
        GlobalChatManager.Instance.UpdateFriendslist(MadeUp.ListedFriends());
    }

    public IEnumerator<Wait> TournamentLobby()
    {
        Lobby.Say(Conversations.Of(EliminationMatchSettings.LobbyChannelId!), "Marisol", "Who joins me for a tournament of four?", 3);
        return Open();
    }

    public IEnumerator<Wait> SilentTournamentLobby() => Open();

    /// <summary>The player's rank does not open them yet.</summary>
    public IEnumerator<Wait> ClosedTournaments()
    {
        (EnterLobbyCover.HasCoverUnlocked, UserFlags.IsLobbyChatGiven, EnterLobbyCover.UnlockChatRank) = (false, false, RuleSetSettings.CaptainRank);
        // Enter had set both flags to true. They are false again by now, and Open touches the
        // panel only once it is stepped.
        return Open();
    }

    /// <summary>One has said yes, one no, and one thinks about it.</summary>
    public IEnumerator<Wait> TournamentInvitations()
    {
        // The player, six friends and the latecomer added below make eight, which fills the
        // tournament.
        Draft(8, friends: 6);
        EliminationMatchData.Current!.Participants!.Add(new HumanPlayerData { Id = "last", Name = "Last Minute" });
        _ = EliminationMatchInvitations.Invite();
        // Ids equal names in MadeUp.ListedFriends, so this text and the one in the decline must
        // match entries there, and among the first six, or they would point at nobody in the
        // draft.
        EliminationMatchData.Current.ReadyPlayersIds.Add("Admiral Vale");
        GlobalChatManager.HandleEliminationMatchInvitationDeclineReceived(new ChatMessage { ReceiverId = "Kapitän Nemo" });
        return Open(EliminationMatchLobbyPanelViewType.CreateGameView);
    }

    public IEnumerator<Wait> NewTournament()
    {
        Draft(4, friends: 0);
        return Open(EliminationMatchLobbyPanelViewType.CreateGameView);
    }

    /// <summary>All have said yes.</summary>
    public IEnumerator<Wait> TournamentToBegin()
    {
        Draft(4, friends: 3);
        // The player and three friends fill the four places. Everyone but the player is marked as
        // ready.
        EliminationMatchData.Current!.ReadyPlayersIds.AddRange(EliminationMatchData.Current.GetOtherParticipantsIds());
        return Open(EliminationMatchLobbyPanelViewType.CreateGameView);
    }

    public IEnumerator<Wait> InvitedToTournament()
    {
        // Built by hand instead of through Draft, because Draft enters the player first; here the
        // friend is the first and sole participant.
        var match = EliminationMatchData.Current = new EliminationMatchData { MaxParticipants = 8 };
        match.AddParticipant(MadeUp.Friends()[1]);
        return Open(EliminationMatchLobbyPanelViewType.CreateGameView);
    }

    public IEnumerator<Wait> TournamentRules()
    {
        Draft(4, friends: 0);
        EliminationMatchRulesWindow.ShowWindow(EliminationMatchData.Current!);
        yield return Wait.Seconds(0.5);
    }

    public IEnumerator<Wait> PublicTournaments()
    {
        ((MadeUpServer)BAASManager.Instance).PublicTournaments = Offer();
        return Open(EliminationMatchLobbyPanelViewType.PublicMatchesView);
    }

    public IEnumerator<Wait> UnknownPublicTournaments() => Open(EliminationMatchLobbyPanelViewType.PublicMatchesView);

    /// <summary>Two others have come, and somebody calls to another tournament.</summary>
    public IEnumerator<Wait> WaitForPublicTournament()
    {
        // Works only after Enter has started the made-up server; with any other instance the cast
        // throws.
        var server = (MadeUpServer)BAASManager.Instance;
        (server.PublicTournaments, server.Waiting) = (Offer(), [Profile.GetPlayerData(), .. MadeUp.Friends().Take(2)]);
        // Offer and waiting players are set before this call. Three wait for a tournament of four,
        // so one place stays free and the search goes on.
        PublicMatchmaking.Begin(server.PublicTournaments[0]);
        // Open is stepped by hand, since an iterator cannot return another one and still go on
        // afterwards. The message below is thus added once the panel is there. It promotes the
        // third offer, not the first, which the player has joined.
        for (var opening = Open(); opening.MoveNext();)
            yield return opening.Current;
        Conversations.Of(EliminationMatchSettings.LobbyChannelId!).Add(new ChatMessage
        {
            ChatMessageType = ChatMessageType.ChannelInfoEliminationMatchPromotion, PlayerData = MadeUp.Friends()[5],
            Message = Json.Write(server.PublicTournaments[2].ToDictionary()), Timestamp = Host.Current.Clock.Now.LocalDateTime,
        });
    }

    /// <summary>The same in a window, for screens that are not the lobby.</summary>
    public IEnumerator<Wait> PublicTournamentWindow()
    {
        var server = (MadeUpServer)BAASManager.Instance;
        (server.PublicTournaments, server.Waiting) = (Offer(), [Profile.GetPlayerData(), .. MadeUp.Friends().Take(2)]);
        // The second offer takes eight, so with three waiting five places are free.
        EliminationMatchmakingWindow.ShowWindow(server.PublicTournaments[1]);
        yield return Wait.Seconds(0.5);
    }

    public IEnumerator<Wait> TournamentNews()
    {
        EliminationMatchSettings.ShowBetaInformationWindow();
        yield return Wait.Seconds(0.5);
    }

    static List<PublicEliminationMatchSetupData> Offer() =>
    [
        new() { Id = "a", RuleType = RuleType.Streak, FleetSetupType = FleetSetupType.Standard, MaxPlayers = 4 },
        new() { Id = "b", RuleType = RuleType.Salvo, FleetSetupType = FleetSetupType.Classic, MaxPlayers = 8 },
        new() { Id = "c", RuleType = RuleType.Chain, FleetSetupType = FleetSetupType.Russian, KeepOneFieldDistance = true, MaxPlayers = 4 },
    ];

    /// <summary>
    /// Replaces the current match and enters the player first, then the friends in list order.
    /// Nothing here compares the number of friends with the size, so callers keep friends + 1
    /// within it.
    /// </summary>
    static void Draft(int size, int friends)
    {
        var match = EliminationMatchData.Current = new EliminationMatchData { MaxParticipants = size };
        match.AddParticipant(Profile.GetPlayerData());
        foreach (var friend in MadeUp.Friends().Take(friends))
            match.AddParticipant(friend);
    }

    static IEnumerator<Wait> Open(EliminationMatchLobbyPanelViewType view = EliminationMatchLobbyPanelViewType.LobbyView)
    {
        // The view is chosen before the panel is asked for, so that it can open on the right page.
        // The half second after the panel is found gives it time to settle.
        EliminationMatchLobbyPanel.CurrentPanelViewType = view;
        PWFParentPanel.SetEliminationMatchView();
        yield return For<PWFParentPanel>();
        yield return Wait.Seconds(0.5);
    }
}
