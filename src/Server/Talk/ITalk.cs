using Brinewake.Server.Players;
using Brinewake.Server.Topics;

namespace Brinewake.Server.Talk;

/// <summary>A place where players say something, which keeps the last of it. It calls nobody, so any script may wait for it.</summary>
public interface ITalk : ITopic
{
    /// <summary>The last that was said, and the order from which one goes on hearing.</summary>
    Task<TopicNews> Read(int most);

    /// <summary>The same id again changes nothing. What nobody says comes from the server itself.</summary>
    Task<Reply> Say(string? player, string id, string text, Audience? audience = null);

    /// <summary>A player has ended his account: what he has said here goes.</summary>
    Task Forget(string player);

    /// <summary>Forgets all when nobody has said anything since then, in unix milliseconds.</summary>
    Task EndIfSilentSince(long before);
}
