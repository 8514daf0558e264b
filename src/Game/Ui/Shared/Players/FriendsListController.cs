namespace Quarvel.Corvane.Interface;

/// <summary>Players of whom some can be chosen: those that it was given, and behind them those whom a search has found.</summary>
public sealed class FriendsListController : Component
{
    readonly List<HumanPlayerData> selectedPlayers = [];
    List<HumanPlayerData> importedPlayers = [];
    List<HumanPlayerData>? friends;
    int maxCountSelection = 1;
    FriendListType friendListType;
    string filter = "";

    FriendsListController(RowList rows) => Rows = rows;

    internal RowList Rows { get; }

    /// <summary>In the order in which they were chosen.</summary>
    public IReadOnlyList<HumanPlayerData> SelectedPlayers => selectedPlayers;
    public IEnumerable<HumanPlayerData> Players => (friends ?? []).Concat(importedPlayers);

    public static FriendsListController Make(SceneObject parent, string name = "Players")
    {
        var rows = Kit.Rows(parent, name);
        return rows.View.Owner.Add(new FriendsListController(rows));
    }

    /// <summary>With a limit of 0 the players are only looked at.</summary>
    public void Init(IEnumerable<HumanPlayerData> players, int maxSelection, FriendListType listType)
    {
        (maxCountSelection, friendListType) = (maxSelection, listType);
        selectedPlayers.Clear();
        importedPlayers.Clear();
        friends = [.. players];
        DrawContent();
    }

    public void DrawContent()
    {
        Rows.Clear();
        Rows.Add(Players.Where(IsShown), Build, PlayerEntry.Height);
    }

    public void AddPlayer(HumanPlayerData player)
    {
        (friends ??= []).Add(player);
        DrawContent();
    }

    /// <summary>Who is listed no more is not chosen either.</summary>
    public void RemovePlayer(HumanPlayerData player)
    {
        friends?.RemoveAll(other => other.Id == player.Id);
        importedPlayers.RemoveAll(other => other.Id == player.Id);
        selectedPlayers.RemoveAll(other => other.Id == player.Id);
        DrawContent();
    }

    public void ClearCachedFriends()
    {
        friends = null;
        importedPlayers.Clear();
        selectedPlayers.Clear();
        DrawContent();
    }

    /// <summary>Takes what a search has found in place of what the last one had, except for those who were chosen there.</summary>
    public void ImportPlayers(List<HumanPlayerData> players)
    {
        var chosen = importedPlayers.FindAll(selectedPlayers.Contains);
        var found = FilterPlayers(players, friendListType).FindAll(player => !chosen.Exists(other => other.Id == player.Id));
        importedPlayers = [.. chosen, .. found];
        DrawContent();
    }

    public List<HumanPlayerData> FilterPlayers(List<HumanPlayerData> players, FriendListType listType) => players.FindAll(player => listType switch
    {
        FriendListType.Default => IsValidForDefault(player),
        FriendListType.EliminationMatch => IsValidForEliminationMatch(player),
        _ => false,
    });

    public bool IsValidForDefault(HumanPlayerData player) =>
        !player.IsThisAccountsPlayer && friends?.Exists(friend => friend.Id == player.Id) != true && !Blacklist.HasUser(player.Id);

    /// <summary>A tournament begins with those who are free now and do not take part already.</summary>
    public bool IsValidForEliminationMatch(HumanPlayerData player) =>
        IsValidForDefault(player) && EliminationMatchData.Current?.HasParticipant(player.Id) != true
        && player.OnlineStatus is UserOnlineStatus.Online or UserOnlineStatus.EliminationMatchInLobby;

    /// <summary>Where one can be chosen, the choice moves; where several can, a full choice must first lose somebody.</summary>
    public void OnEntrySelected(PlayerEntry entry)
    {
        if (entry is not FriendsListPlayerEntry { PlayerData: { } player })
            return;
        if (selectedPlayers.Remove(player))
            entry.DeselectEntry();
        else if (maxCountSelection == 1 || selectedPlayers.Count < maxCountSelection)
        {
            if (maxCountSelection == 1)
            {
                selectedPlayers.Clear();
                foreach (var other in Owner.GetAllInTree<FriendsListPlayerEntry>(includeInactive: true))
                    other.DeselectEntry();
            }
            selectedPlayers.Add(player);
            entry.SelectEntry();
        }
    }

    public bool IsSelected(FriendsListPlayerEntry entry) => entry.PlayerData is { } player && selectedPlayers.Contains(player);

    /// <summary>Who is chosen stays in view, whatever his name.</summary>
    public void FilterByName(string subName)
    {
        filter = subName;
        DrawContent();
    }

    protected override void Created() => GlobalChatManager.OnFriendOnlineStatusChanged += OnFriendOnlineStatusChanged;
    protected override void Destroyed() => GlobalChatManager.OnFriendOnlineStatusChanged -= OnFriendOnlineStatusChanged;

    bool IsShown(HumanPlayerData player) =>
        PlayerSearch.IsMeant(player, filter) || selectedPlayers.Contains(player);

    void Build(SceneObject row, HumanPlayerData player)
    {
        var entry = row.Add(new FriendsListPlayerEntry());
        entry.Init(player);
        entry.SetButtonCallback(OnEntrySelected);
        if (IsSelected(entry))
            entry.SelectEntry();
    }

    /// <summary>A row out of view has nobody who would keep it up to date.</summary>
    void OnFriendOnlineStatusChanged(string userId, UserOnlineStatus status) =>
        Players.FirstOrDefault(player => player.Id == userId)?.OnlineStatus = status;
}
