using Brinewake.Server.Players;

namespace Brinewake.Server.AsyncMatches;

/// <summary>The record of one match. Only its two players read and change it.</summary>
public interface IAsyncMatch : IGrainWithStringKey
{
    Task<Reply> Create(string player, string opponent);

    /// <summary>The id of the call tells a repeated turn from one that comes too late.</summary>
    Task<Reply> Submit(string player, string? call, long version, string state);
    Task<Reply> Complete(string player);
    Task<Reply> Read(string player);
}
