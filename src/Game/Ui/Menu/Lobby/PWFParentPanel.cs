namespace Quarvel.Corvane.Interface;

/// <summary>
/// Where the player meets others to play with them: friends, and behind the second tab tournaments. Whoever wants to go there begins the mode
/// (<see cref="ModeStart"/>).
/// </summary>
public sealed class PWFParentPanel : Panel, IUserContextMenuHandleable
{
    /// <summary>Outlives the panel, which is made anew when its window turns.</summary>
    static bool showsTournaments;
    PWFLobbyPanel pwfLobbyPanel = null!;
    EliminationMatchLobbyPanel eliminationMatchLobbyPanel = null!;
    NormalToggleButton tabPlayWithFriendsPanel = null!;
    NormalToggleButton tabEliminationPanel = null!;
    SceneObject tabs = null!;
    SceneObject title = null!;

    /// <summary>Whether the player is there now.</summary>
    public static bool IsOpen => CurrentPanel is PWFParentPanel;

    public override string? TrackingId => "PWFParentPanel";

    /// <summary>The menu on each player, for all pages.</summary>
    public UserContextMenu UserMenu { get; private set; } = null!;

    public void SetUserMenuContextOnTranslateCallback(Action callback) => UserMenu.SetOnTranslateCallback(callback);

    public void OnButtonOpenUserMenuFromChatChannelView(HumanPlayerData player, SceneObject source, bool isTranslated, ChatMessage message) =>
        UserMenu.Show(player, source, showsTournaments ? UserMenuPlace.TournamentChat : UserMenuPlace.LobbyChat, message, isTranslated);

    /// <summary>Opens the panel at the friends, or leads there from the other tab.</summary>
    public static void OpenFriends() => OpenAt(tournaments: false);

    /// <summary>
    /// From the menu. Who is in a tournament finds his bracket there, also when it is over: the way out stands beside it. Who prepares one
    /// with others finds that.
    /// </summary>
    public static void OpenTournaments()
    {
        if (EliminationMatchData.Current is { MatchId.Length: > 0 })
            EliminationMatchLobbyPanel.CurrentPanelViewType = EliminationMatchLobbyPanelViewType.GameLobbyView;
        else if (EliminationMatchData.Current is { Participants.Count: > 1 })
            EliminationMatchLobbyPanel.CurrentPanelViewType = EliminationMatchLobbyPanelViewType.CreateGameView;
        SetEliminationMatchView();
    }

    /// <summary>
    /// Opens the panel at the tournaments, or leads there from the other tab. <see cref="EliminationMatchLobbyPanel.CurrentPanelViewType"/> says what
    /// shows there.
    /// </summary>
    public static void SetEliminationMatchView() => OpenAt(tournaments: true);

    /// <summary>A tournament has begun: its bracket shows as the server knows it.</summary>
    public static void ShowEliminationMatchGameLobbyView()
    {
        EliminationMatchGameLobbyView.MatchDataUpdated = false;
        EliminationMatchLobbyPanel.CurrentPanelViewType = EliminationMatchLobbyPanelViewType.GameLobbyView;
        SetEliminationMatchView();
    }

    public override void PopIn(Action? callback = null)
    {
        FleetRepresentator.ShowFleet(false);
        MainNavBar.Hide();
        ShowTabs();
        base.PopIn(callback);
    }

    /// <summary>Who goes elsewhere waits for no public tournament any more.</summary>
    public override void PopOut(Action? callback = null)
    {
        PublicMatchmaking.Cancel();
        UserMenu.Hide();
        base.PopOut(callback);
    }

    protected override void Build()
    {
        var screen = Kit.Screen(Owner, "Lobby/Friends", GoBack);
        var header = screen.Children.First();
        title = header.Children.Last();
        tabs = Kit.Row(header, "Tabs", spacing: 0).Sized(0, share: 1);
        tabPlayWithFriendsPanel = Kit.Tab(tabs, "Lobby/Friends", () => OpenTab(tournaments: false), "TabFriends");
        tabEliminationPanel = Kit.Tab(tabs, "TOURNAMENT", () => OpenTab(tournaments: true), "TabTournaments");
        ConnectionNote.Make(header);
        ShareButton.Make(header, "FriendsList");
        InstructionsButton.Make(
            header, static () => showsTournaments ? InstructionsPageType.EliminationMatch : InstructionsPageType.PlayWithFriends);
        var pages = Kit.Box(screen, "Pages").Sized(share: 1);
        pwfLobbyPanel = Kit.Box(pages, "Lobby").Add(new PWFLobbyPanel());
        eliminationMatchLobbyPanel = Kit.Box(pages, "Tournaments").Add(new EliminationMatchLobbyPanel());
        UserMenu = UserContextMenu.Make(Owner);
    }

    /// <summary>A page that is open already stays as it is, with what was typed there.</summary>
    static void OpenTab(bool tournaments)
    {
        if (showsTournaments != tournaments)
            OpenAt(tournaments);
    }

    static void OpenAt(bool tournaments)
    {
        showsTournaments = tournaments;
        if (CurrentPanel is not PWFParentPanel panel)
        {
            StartInterfaceManager.OpenPanel<PWFParentPanel>();
            return;
        }
        var leaving = panel.CurrentPage;
        panel.ShowTabs();
        if (leaving != panel.CurrentPage)
            leaving?.PopOut();
        panel.UserMenu.Hide();
        panel.CurrentPage!.PopIn();
    }

    /// <summary>Without tournaments there is nothing to choose between.</summary>
    void ShowTabs()
    {
        showsTournaments &= EliminationMatchSettings.IsEnabled;
        (tabs.Active, title.Active) = (EliminationMatchSettings.IsEnabled, !EliminationMatchSettings.IsEnabled);
        (tabPlayWithFriendsPanel.IsOn, tabEliminationPanel.IsOn) = (!showsTournaments, showsTournaments);
        CurrentPage = showsTournaments ? eliminationMatchLobbyPanel : pwfLobbyPanel;
    }
}
