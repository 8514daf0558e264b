/*
 * Carries several channel names in one call, where DisconnectChannel carries one.
 */
namespace Brinewake.Wire;

public sealed record UnsubscribeFromChannels(string[] Channels) : ICall<Done>
{
    public static string Name => "UnsubscribeFromChannels";
}
