namespace Brinewake.Wire;

/// <summary>Hears a channel from now on. The answer's "messages" are its last posts, oldest first, shaped like a notice's "data".</summary>
public sealed record ConnectChannel(string Channel, int History) : ICall
{
    public static string Name => "channel/connect";
}
