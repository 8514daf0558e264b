namespace Brinewake.Wire;

/// <summary>What a line says of itself now and then: all that it hears, with the newest order that has arrived. The server sends the rest.</summary>
public sealed record Hearing(Dictionary<string, long> Topics);
