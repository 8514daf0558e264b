using Brinewake.Server.Players;
using Brinewake.Server.Talk;
using Brinewake.Server.Topics;

namespace Brinewake.Server.Channels;

/// <summary>Where many players talk.</summary>
public interface IChannel : ITalk
{
    /// <summary>The last posts for somebody who comes in; none when there is no room for him.</summary>
    Task<TopicNews?> Enter(string player, int history);

    /// <summary>Takes a post out of the history, if it is this player's or he may delete all.</summary>
    Task<Reply> Delete(string player, string id, bool isAnybodys);
}
