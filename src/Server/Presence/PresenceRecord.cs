namespace Brinewake.Server.Presence;

/// <summary>Stored also while the player is there, so that nobody sees him go when a server dies.</summary>
public sealed class PresenceRecord
{
    public Document? Activity { get; set; }

    /// <summary>When he has last turned away from a tournament, in unix milliseconds.</summary>
    public long ThereUntil { get; set; }

    /// <summary>When he went, in unix milliseconds; none while he is there.</summary>
    public long? LeftAt { get; set; }
}
