namespace Quarvel.Corvane.Interface;

/// <summary>Who shall take part in a private tournament, and who of them has answered.</summary>
// Waits for tournaments
public sealed class EliminationMatchPlayerListController : Component
{
    public event Action<PlayerMatchEntry>? OnPlayerMatchEntrySelect;

    public PlayerMatchEntry? SelectedEntry { get; private set; }

    public void Init() { }
    public PlayerMatchEntry? GetEntry(string id) =>
        Owner.GetAllInTree<PlayerMatchEntry>(includeInactive: true).FirstOrDefault(entry => entry.PlayerData?.Id == id);
    public void SetEntryInvitationSent(string id) { }
    public void SetEntryInvitationDeclined(string id, string reason) { }
    public void SetEntryPlayerReady(string id) { }

    public void Select(PlayerMatchEntry entry)
    {
        SelectedEntry = entry;
        OnPlayerMatchEntrySelect?.Invoke(entry);
    }
}
