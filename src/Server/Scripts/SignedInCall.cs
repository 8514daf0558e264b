using Brinewake.Server.Players;

namespace Brinewake.Server.Scripts;

/// <summary>A call that needs a session and runs with its player's record in hand.</summary>
public abstract class SignedInCall(string name) : Call(name)
{
    internal abstract Task<string> Run(Player player, string request);

    /// <summary>
    /// The answer to a call that has counted before and comes again, when it tells only how the player stands. Else the first one is stored.
    /// </summary>
    internal virtual string? Repeat(Player player) => null;

    /// <summary>Whether the answer has room for a member that says from which version of the record it is.</summary>
    internal virtual bool IsNumbered => true;
}
