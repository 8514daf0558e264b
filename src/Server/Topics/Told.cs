namespace Brinewake.Server.Topics;

/// <summary>
/// One thing that a topic has told, when, in unix milliseconds, and what the games read in "data". Without an audience it is for all.
/// </summary>
[GenerateSerializer, Immutable]
public sealed record Told(long Order, long At, string Data, Audience? Audience = null)
{
    public bool IsFor(string player) => Audience?.Has(player) != false;
}
