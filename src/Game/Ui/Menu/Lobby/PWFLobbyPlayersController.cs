using System.Globalization;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// The lobby's list of players: who was found, then friends who are there, then the others. <see cref="LobbyPlayers"/> keeps whom it shows.
/// </summary>
public sealed class PWFLobbyPlayersController : Component
{
    /// <summary>Where the list has the whole of a wide screen, two of them stand side by side.</summary>
    const float LeastWidth = 400;
    readonly RowList rows;
    readonly SceneObject progressIndicator;
    readonly SceneObject emptiness;
    readonly Label textEmptiness;
    readonly Label textAdvice;
    readonly Action<HumanPlayerData, SceneObject> openMenu;
    string filter = "";
    bool isOutdated = true;

    /// <summary>Who is shown among those who are there.</summary>
    HashSet<string> there = [];

    PWFLobbyPlayersController(SceneObject place, Action<HumanPlayerData, SceneObject> openMenu)
    {
        this.openMenu = openMenu;
        rows = Kit.Rows(place, "Players", cellWidth: LeastWidth);
        progressIndicator = Kit.Spinner(place);
        emptiness = Kit.Column(place, "Nobody", 4);
        emptiness.Get<Column>()!.Align = new(0.5f);
        (textEmptiness, textAdvice) = (
            Kit.Subtitle(emptiness, text: "", align: TextAlign.Center, name: "Silence"),
            Kit.Text(emptiness, text: "", align: TextAlign.Center, name: "Advice"));
    }

    /// <param name="openMenu">Takes the player who was chosen, and his row.</param>
    public static PWFLobbyPlayersController Make(SceneObject parent, Action<HumanPlayerData, SceneObject> openMenu, string name = "People")
    {
        var place = Kit.Box(parent, name).Sized(0, 0, 1);
        return place.Add(new PWFLobbyPlayersController(place, openMenu));
    }

    /// <summary>Shows only those with such a part in their names.</summary>
    public void FilterByName(string name)
    {
        if (filter == name)
            return;
        filter = name;
        DrawContent();
    }

    public void DrawContent()
    {
        isOutdated = false;
        rows.Clear();
        if (Blacklist.Count > 0)
            rows.Add(BuildBlocked, PlayerEntry.Height, isWide: true);
        if (BringInYourFriendsEntry.IsShowBringInYourFriends)
            rows.Add(static row => row.Add(new BringInYourFriendsEntry()), PlayerEntry.Height, isWide: true);
        var friends = LobbyPlayers.Friends.ToLookup(static friend => IsThere(friend.Id));
        there = [.. friends[true].Select(static friend => friend.Id!)];
        var shown = Add("Lobby/Found", LobbyPlayers.Found) + Add("Lobby/There now", friends[true]) + Add("Lobby/Away", friends[false]);
        ShowEmptiness(shown == 0);
    }

    protected override void Created()
    {
        LobbyPlayers.Changed += Outdate;
        Blacklist.OnUserAddedToBlacklist += OnPlayerChanged;
        Blacklist.OnUserRemovedFromBlacklist += OnPlayerChanged;
        SocialManager.On_FriendAdded += OnFriendAdded;
        SocialManager.On_FriendRemoved += LobbyPlayers.Remove;
        BackendRTTManager.OnConnected += LobbyPlayers.Load;
        GlobalChatManager.OnFriendOnlineStatusChanged += OnFriendOnlineStatusChanged;
        GlobalChatManager.OnChallengeInvitationSend += OnChallengeSent;
        GlobalChatManager.OnChallengeInvitationDeclineReceived += OnChallengeDeclined;
        GlobalChatManager.OnSentChallengeOver += OnPlayerChanged;
    }

    protected override void Destroyed()
    {
        LobbyPlayers.Changed -= Outdate;
        Blacklist.OnUserAddedToBlacklist -= OnPlayerChanged;
        Blacklist.OnUserRemovedFromBlacklist -= OnPlayerChanged;
        SocialManager.On_FriendAdded -= OnFriendAdded;
        SocialManager.On_FriendRemoved -= LobbyPlayers.Remove;
        BackendRTTManager.OnConnected -= LobbyPlayers.Load;
        GlobalChatManager.OnFriendOnlineStatusChanged -= OnFriendOnlineStatusChanged;
        GlobalChatManager.OnChallengeInvitationSend -= OnChallengeSent;
        GlobalChatManager.OnChallengeInvitationDeclineReceived -= OnChallengeDeclined;
        GlobalChatManager.OnSentChallengeOver -= OnPlayerChanged;
    }

    /// <summary>A row stays under the finger that touches it.</summary>
    protected override void Frame()
    {
        if (isOutdated && !Owner.GetAllInTree<Button>().Exists(static button => button.IsPressed))
            DrawContent();
    }

    static bool IsThere(string? player) =>
        GlobalChatManager.Instance.GetUserOnlineStatus(player) is not (UserOnlineStatus.Offline or UserOnlineStatus.Unavailable);

    /// <summary>Returns how many of them are shown: first those who were challenged, then by their names.</summary>
    int Add(string heading, IEnumerable<HumanPlayerData> players)
    {
        var names = Localization.Current.Culture.CompareInfo;
        HumanPlayerData[] shown =
        [
            .. players.Where(player => !Blacklist.HasUser(player.Id) && names.IndexOf(player.Name ?? "", filter, CompareOptions.IgnoreCase) >= 0)
                .OrderBy(static player => LobbyPlayers.MarkOf(player.Id!) != ChallengeMark.Sent)
                .ThenBy(static player => player.Name ?? "", StringComparer.Create(Localization.Current.Culture, ignoreCase: true)),
        ];
        if (shown.Length > 0)
            rows.Add(row => Kit.Caption(row, heading), isWide: true);
        rows.Add(shown, Build, PlayerEntry.Height);
        return shown.Length;
    }

    void Build(SceneObject row, HumanPlayerData player)
    {
        player.OnlineStatus = GlobalChatManager.Instance.GetUserOnlineStatus(player.Id);
        var entry = row.Add(new PlayerEntry());
        entry.Init(player);
        entry.Challenge = LobbyPlayers.MarkOf(player.Id!);
        entry.SetButtonCallback(_ =>
        {
            LobbyPlayers.Chosen = player.Id;
            isOutdated = true;
            openMenu(player, row);
        });
        Kit.Choose(row, LobbyPlayers.Chosen == player.Id);
    }

    static void BuildBlocked(SceneObject row)
    {
        Kit.DressEntry(row);
        Kit.Sign(row, Icon.Lock, Look.Quiet, 24);
        Kit.Entry(row, text: Texts.Of("Lobby/{count} players are blocked", ("count", Blacklist.Count)), name: "Blocked").Sized(0, share: 1);
        row.Add(new Button()).Clicked += static () => BlacklistWindow.ShowWindow(WindowPriority.None);
    }

    /// <summary>Says how one finds somebody, unless the friends are still on their way.</summary>
    void ShowEmptiness(bool isEmpty)
    {
        var isSearching = filter.Length > 0;
        var wasInVain = isSearching && filter == LobbyPlayers.Searched;
        var isLoading = LobbyPlayers.IsLoadingFriendsList && LobbyPlayers.Friends.Count == 0;
        progressIndicator.Active = isLoading;
        emptiness.Active = isEmpty && !isLoading && (isSearching || LobbyPlayers.AreFriendsKnown);
        textEmptiness.Text = Texts.Of(
            wasInVain ? "Lobby/No player is called that." : isSearching ? "Lobby/Nobody here is called that." : "Lobby/Your friends will stand here.");
        textAdvice.Text = Texts.Of(wasInVain ? "Lobby/how to search again" : isSearching ? "Lobby/how to search" : "Lobby/how to find friends");
    }

    void Outdate() => isOutdated = true;
    void OnPlayerChanged(string id) => isOutdated = true;

    void OnFriendAdded(string id) => LobbyPlayers.Load();

    /// <summary>His row follows him by itself, unless it stands among the wrong ones now.</summary>
    void OnFriendOnlineStatusChanged(string id, UserOnlineStatus status) => isOutdated |= there.Contains(id) != IsThere(id);

    void OnChallengeSent(ChatMessage invitation)
    {
        LobbyPlayers.NoteRefusal(invitation.ReceiverId!, false);
        isOutdated = true;
    }

    void OnChallengeDeclined(ChatMessage decline)
    {
        LobbyPlayers.NoteRefusal(decline.ReceiverId!, true);
        isOutdated = true;
    }
}
