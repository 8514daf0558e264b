namespace Quarvel.Corvane.Interface;

/// <summary>Who shall take part in a private tournament, the host first, and behind them the seats that are free.</summary>
public sealed class EliminationMatchPlayerListController : Component
{
    /// <summary>Where there is room, two stand side by side.</summary>
    const float LeastWidth = 350;

    /// <summary>Outlives the list. Who takes part no more is not chosen either.</summary>
    static string? selectedId;
    readonly RowList rows;

    EliminationMatchPlayerListController(RowList rows) => this.rows = rows;

    public event Action? OnPlayerMatchEntrySelect;

    /// <summary>A free seat was touched.</summary>
    public event Action? OnFreeSeatSelect;

    public static HumanPlayerData? SelectedPlayer => EliminationMatchData.Current?.GetParticipant(selectedId);

    public static EliminationMatchPlayerListController Make(SceneObject parent, string name = "Participants")
    {
        var rows = Kit.Rows(parent, name, cellWidth: LeastWidth);
        return rows.View.Owner.Add(new EliminationMatchPlayerListController(rows));
    }

    public void DrawContent()
    {
        rows.Clear();
        if (EliminationMatchData.Current is not { } match)
            return;
        var participants = match.Participants ?? [];
        rows.Add(participants, Build, PlayerEntry.Height);
        for (var seat = participants.Count; seat < match.MaxParticipants; seat++)
            rows.Add(BuildFreeSeat, PlayerEntry.Height);
    }

    /// <summary>The host himself stays.</summary>
    void Build(SceneObject row, HumanPlayerData player)
    {
        player.OnlineStatus = player.IsThisAccountsPlayer ? UserOnlineStatus.Online : GlobalChatManager.Instance.GetUserOnlineStatus(player.Id);
        var entry = row.Add(new PlayerMatchEntry());
        entry.Init(player);
        if (player.Id == selectedId)
            entry.SelectEntry();
        if (player.IsThisAccountsPlayer)
            return;
        entry.SetButtonCallback(_ =>
        {
            selectedId = player.Id == selectedId ? null : player.Id;
            foreach (var other in Owner.GetAllInTree<PlayerMatchEntry>())
                Kit.Choose(other.Owner, other.PlayerData!.Id == selectedId);
            OnPlayerMatchEntrySelect?.Invoke();
        });
    }

    void BuildFreeSeat(SceneObject row)
    {
        Kit.DressEntry(row);
        Kit.Sign(row, Icon.Plus, Look.Quiet, 24);
        Kit.Entry(row, "Tournaments/Free seat", name: "Free").Tint = Look.Quiet;
        row.Add(new Button()).Clicked += () => OnFreeSeatSelect?.Invoke();
    }
}
