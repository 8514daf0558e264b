using Orleans.Concurrency;

namespace Brinewake.Server.Players;

/// <summary>
/// The process in which open lines end. Grains reach a player through it. It hears one after the other: none may wait for anything, or the
/// matches of all its players stand still.
/// </summary>
public interface ILink : IGrainObserver
{
    [OneWay]
    Task Send(string connection, int kind, string text);

    /// <summary>The player's grain ends; where it begins anew, it needs to be told of this connection.</summary>
    [OneWay]
    Task Forgotten(string connection);
}
