using Orleans.Concurrency;

namespace Brinewake.Server.Topics;

/// <summary>A process whose lines hear topics. A topic tells it once, however many they are. Like <see cref="Players.ILink"/> it never waits.</summary>
public interface IEars : IGrainObserver
{
    [OneWay]
    Task Hear(string topic, Told told);
}
