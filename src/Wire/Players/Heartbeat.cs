namespace Brinewake.Wire;

/// <summary>Asks only whether the server and the session are still there.</summary>
public sealed record Heartbeat : ICall<Done>
{
    public static string Name => "heartbeat";
}
