namespace Quarvel.Corvane.Interface;

/// <summary>A private tournament before it begins: its host chooses rules and players, whoever has accepted waits here.</summary>
// Waits for tournaments
public sealed class EliminationMatchCreateGameView : Component
{
    public void Init() { }
    public void OnButtonCountParticipants() { }
    public void OnButtonAddParticipant() { }
    public void OnButtonRemoveParticipant() { }
    public void OnButtonInviteParticipants() { }
    public void OnButtonStartGame() { }
    public void OnButtonRejectInvitationAndAbortGame() { }
}
