using Brinewake.Server.Players;
using Brinewake.Server.Topics;

namespace Brinewake.Server.Channels;

/// <summary>Where many players talk. It keeps its last posts.</summary>
public interface IChannel : ITopic
{
    /// <summary>The last posts, and the order from which one goes on hearing.</summary>
    Task<TopicNews> Read(int most);

    /// <summary>The same id again changes nothing.</summary>
    Task<Reply> Post(string player, string id, string text);

    /// <summary>Takes a post out of the history, if it is this player's or he may delete all.</summary>
    Task<Reply> Delete(string player, string id, bool isAnybodys);
}
