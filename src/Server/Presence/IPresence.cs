using Brinewake.Server.Topics;
using Orleans.Concurrency;

namespace Brinewake.Server.Presence;

/// <summary>Whether a player is there, and what he does. It calls nobody, so any script may wait for it.</summary>
public interface IPresence : ITopic
{
    /// <summary>A line of his is open. It says so every few seconds.</summary>
    [OneWay]
    Task BeHere();

    /// <summary>His last line has closed. He may come back at once.</summary>
    [OneWay]
    Task Leave();

    /// <summary>He does this now, told as a JSON object.</summary>
    Task Do(string activity);

    /// <summary>As those see it whom he has not blocked.</summary>
    Task<PresenceState> Show();

    /// <summary>These are the ones whom he has blocked now. They see him go, and the others, if they had been among them, see him come.</summary>
    Task HideFrom(string[] players);

    /// <summary>His account ends.</summary>
    Task Forget();
}
