namespace Brinewake.Server.Presence;

/// <summary>Stored for as long as the player is there, so that nobody sees him go when a server dies.</summary>
public sealed class PresenceRecord
{
    public Document? Activity { get; set; }
}
