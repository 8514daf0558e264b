using Orleans.Concurrency;

namespace Brinewake.Server.Link;

/// <summary>The process in which open lines end. Grains reach a player through it.</summary>
public interface ILink : IGrainObserver
{
    [OneWay]
    Task Send(string connection, int kind, string text);

    /// <summary>The player's grain ends; where it begins anew, it needs to be told of this connection.</summary>
    [OneWay]
    Task Forgotten(string connection);
}
