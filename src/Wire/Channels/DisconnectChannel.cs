/*
 * Names the one channel that a line stops hearing, the counterpart of ConnectChannel.
 */
namespace Brinewake.Wire;

public sealed record DisconnectChannel(string Channel) : ICall<Done>
{
    public static string Name => "channel/disconnect";
}
