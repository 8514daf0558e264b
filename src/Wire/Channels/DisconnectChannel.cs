namespace Brinewake.Wire;

public sealed record DisconnectChannel(string Channel) : ICall
{
    public static string Name => "channel/disconnect";
}
