namespace Brinewake.Server.Topics;

/// <summary>One thing that a topic has told, when, in unix milliseconds, and what the games read in "data".</summary>
[GenerateSerializer, Immutable]
public sealed record Told(long Order, long At, string Data);
