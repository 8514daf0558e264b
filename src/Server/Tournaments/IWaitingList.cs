using Brinewake.Server.Players;
using Orleans.Concurrency;

namespace Brinewake.Server.Tournaments;

/// <summary>Who waits for a public tournament. When there are enough, it begins.</summary>
public interface IWaitingList : IGrainWithStringKey
{
    /// <param name="setup">The tournament as games read it, as JSON.</param>
    /// <param name="summary">How the others see him, as JSON.</param>
    Task<Reply> Join(string player, string setup, string summary);

    Task<Reply> Leave(string player);

    /// <summary>Looks who is still there, after a process has died.</summary>
    [OneWay]
    Task Wake();
}
