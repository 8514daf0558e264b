using static Quarvel.Corvane.Interface.EliminationMatchLobbyPanelViewType;

namespace Quarvel.Corvane.Interface;

public sealed partial class EliminationMatchLobbyPanel
{
    readonly Dictionary<EliminationMatchLobbyPanelViewType, (SceneObject Pane, TogglePublicChatButton Heading)> views = [];
    SceneObject content = null!;
    SceneObject coverView = null!;
    EnterLobbyCoverView lobbyCover = null!;
    SceneObject talk = null!;
    ChatChannelController channelViewLobby = null!;
    EliminationMatchCreateGameView createGameView = null!;
    EliminationMatchGameLobbyView gameLobbyView = null!;
    EliminationMatchPublicMatchesView publicMatchesView = null!;
    SmallSquareButton buttonKickPlayer = null!;
    SmallSquareButton buttonLeaveGame = null!;
    SmallSquareButton buttonAbandonMatch = null!;

    /// <summary>While the server is asked.</summary>
    public void ShowCoverView(bool show) => coverView.Active = show;

    public void UpdateButtonsAndTabs()
    {
        var match = EliminationMatchData.Current;
        var lobbyId = EliminationMatchSettings.LobbyChannelId;
        talk.Active = !GlobalChatManager.GlobalChatIsDisabled;
        channelViewLobby.Conversation = lobbyId is null || !talk.Active ? null : Conversations.Of(lobbyId);
        // Who comes for a tournament finds a silent chat first.
        channelViewLobby.ChannelView.Invitation = Texts.Of(
            IsOffered(CreateGameView) && IsOffered(PublicMatchesView) ? "Tournaments/Where tournaments begin" : "Chat/The first word is yours.");
        views[LobbyView].Heading.Init(lobbyId, OnTabLobby);
        views[GameLobbyView].Heading.Init(IsGameLobbyAvailable ? match!.GetChatChannelId() : null, OnTabGameLobby);
        foreach (var (type, (_, heading)) in views)
        {
            heading.Owner.Active = IsOffered(type);
            heading.IsOn = type == CurrentPanelViewType;
        }
        var isShown = CurrentPanelViewType == GameLobbyView && IsGameLobbyAvailable;
        buttonKickPlayer.Owner.Active = isShown && match is { IsHost: true, IsPrivateMatch: true, IsOver: false, HasKickableParticipants: true };
        buttonAbandonMatch.Owner.Active = isShown && match is { IsStillIn: true, IsOver: false } and not { IsHost: true, IsPrivateMatch: true };
        buttonLeaveGame.Owner.Active = isShown && match!.CanLeave;
    }

    protected override void Build()
    {
        lobbyCover = EnterLobbyCoverView.Make(Owner, isOfTournaments: true);
        content = Kit.Column(Owner, "Content");
        var headings = Kit.Row(content, "Headings", Look.ButtonHeight);
        var panes = Kit.Box(content, "Panes").Sized(share: 1);
        var lobby = Kit.Panes(Add(LobbyView, "Tournaments/Lobby", OnTabLobby), "Lobby").Sized(share: 1);
        EliminationMatchmakingView.Make(lobby);
        talk = Kit.Pane(lobby, "Talk").Sized(share: 1);
        channelViewLobby = ChatChannelController.Make(talk);
        createGameView = Add(CreateGameView, "Tournaments/New", OnTabCreateGame).Add(new EliminationMatchCreateGameView());
        gameLobbyView = Add(GameLobbyView, "Tournaments/Bracket", OnTabGameLobby).Add(new EliminationMatchGameLobbyView());
        publicMatchesView = Add(PublicMatchesView, "Tournaments/Open to all", OnTabPublicMatches).Add(new EliminationMatchPublicMatchesView());
        buttonKickPlayer = Kit.SquareButton(headings, Icon.Person, OnButtonKickPlayer, "Kick").Explained("Tournaments/Send somebody away");
        buttonAbandonMatch = Kit.SquareButton(headings, Icon.Flag, OnButtonAbandonMatch, "Abandon").Explained("Tournaments/Give up");
        buttonLeaveGame = Kit.SquareButton(headings, Icon.Exit, OnButtonLeaveGame, "Leave").Explained("Tournaments/Leave the tournament");
        Kit.SquareButton(headings, Icon.Ranking, OnButtonLeaderboards, "Leaderboards").Explained("Windows/leaderboard elimination match");
        coverView = Kit.Column(panes, "Cover");
        coverView.Get<Column>()!.Align = new(0.5f);
        Kit.Spinner(coverView);

        SceneObject Add(EliminationMatchLobbyPanelViewType type, string term, Action toggled)
        {
            var pane = Kit.Column(panes, type.ToString());
            var heading = TogglePublicChatButton.Make(headings, term, $"Tab{type}");
            heading.Init(null, toggled);
            views[type] = (pane, heading);
            return pane;
        }
    }

    /// <summary>Without the chat there is nothing in the lobby but the wait for a tournament.</summary>
    static bool IsOffered(EliminationMatchLobbyPanelViewType type) => type switch
    {
        LobbyView => !GlobalChatManager.GlobalChatIsDisabled || EliminationMatchmakingView.IsActive(),
        CreateGameView => !IsGameLobbyAvailable && !EliminationMatchmakingView.IsActive(),
        GameLobbyView => IsGameLobbyAvailable,
        PublicMatchesView =>
            !IsGameLobbyAvailable && !EliminationMatchmakingView.IsActive() && !EliminationMatchSettings.DisablePublicMatches,
        _ => false,
    };

    /// <summary>What shows when nothing else is wanted.</summary>
    static EliminationMatchLobbyPanelViewType FindHome()
    {
        foreach (var type in (EliminationMatchLobbyPanelViewType[])[LobbyView, GameLobbyView, PublicMatchesView])
        {
            if (IsOffered(type))
                return type;
        }
        return CreateGameView;
    }

    public void OnTabLobby() => SetView(LobbyView);
    public void OnTabPublicMatches() => SetView(PublicMatchesView);

    public void OnTabGameLobby()
    {
        if (CurrentPanelViewType != GameLobbyView)
            SetView(GameLobbyView);
    }

    public void OnTabCreateGame()
    {
        if (EliminationMatchData.IsAvailable)
            SetView(CreateGameView);
        else
            OnButtonCreateGame();
    }

    public void OnButtonCreateGame()
    {
        BeginDraft();
        SetView(CreateGameView);
    }

    /// <summary>The player is the first participant, and so the host.</summary>
    static void BeginDraft()
    {
        EliminationMatchInvitations.Forget();
        var match = EliminationMatchData.Current = new EliminationMatchData();
        match.AddParticipant(Profile.GetPlayerData(FleetSetupType.Undefined).StripFleetSetup().StripShortStatistics());
        EliminationMatchData.SaveCurrent();
    }

    public static void OnButtonLeaderboards() => LeaderboardWindow.ShowWindow(LeaderboardType.EliminationMatch);
}
