using Orleans.Concurrency;

namespace Brinewake.Server.Rooms;

/// <summary>Knows the rooms in which somebody waits. It decides one seeker after the other, so two who seek at once find each other.</summary>
public interface ILobby : IGrainWithStringKey
{
    /// <summary>Where this player shall go; none when nothing fits and he wants no room of his own.</summary>
    Task<Placement?> Place(Seeker seeker);

    /// <summary>The one who was sent to this room has entered it.</summary>
    [OneWay]
    Task Confirm(string room);

    /// <summary>Nobody waits in this room any more.</summary>
    Task Forget(string room);
}
