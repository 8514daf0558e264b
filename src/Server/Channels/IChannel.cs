using Brinewake.Server.Players;
using Brinewake.Server.Talk;

namespace Brinewake.Server.Channels;

/// <summary>Where many players talk.</summary>
public interface IChannel : ITalk
{
    /// <summary>Takes a post out of the history, if it is this player's or he may delete all.</summary>
    Task<Reply> Delete(string player, string id, bool isAnybodys);

    /// <summary>Forgets all when nobody has said anything since then, in unix milliseconds.</summary>
    Task EndIfSilentSince(long before);
}
