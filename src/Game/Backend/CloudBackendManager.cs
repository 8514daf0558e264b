namespace Quarvel.Corvane;

/// <summary>The connection below the account.</summary>
public static class CloudBackendManager
{
    /// <summary>How long each attempt waits for an answer; none leaves it to the connection.</summary>
    public static IReadOnlyList<int>? PacketTimeouts => RemoteConfigManager.PacketTimeouts;
}
