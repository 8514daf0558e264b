namespace Quarvel.Corvane.Interface;

/// <summary>Counts how long a player keeps a public tournament waiting. When his time is over, whoever waits can send him away.</summary>
// Waits for tournaments
public sealed class PlayerInactivityHandler : Component
{
    /// <summary>Somebody wants this player sent away; the lobby asks him whether he means it.</summary>
    public static event Action<HumanPlayerData>? OnKick;

    public HumanPlayerData? PlayerData { get; private set; }

    public void Arm(HumanPlayerData playerData) => PlayerData = playerData;
    public void Disarm() => PlayerData = null;
    public void Reinitialize() { }
    public void OnUserOnlineStatusChanged(string userId, UserOnlineStatus status) { }

    public void OnButtonKick()
    {
        if (PlayerData is not null)
            OnKick?.Invoke(PlayerData);
    }
}
