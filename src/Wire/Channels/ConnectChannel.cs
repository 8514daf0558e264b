namespace Brinewake.Wire;

/// <summary>Hears a channel from now on. The answer is its <see cref="ChannelHistory"/>.</summary>
public sealed record ConnectChannel(string Channel, int History) : ICall<ChannelHistory>
{
    public static string Name => "channel/connect";
}
