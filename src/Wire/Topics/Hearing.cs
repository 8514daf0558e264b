namespace Brinewake.Wire;

/// <summary>What a line says of itself now and then: all that it hears, with the newest order that has arrived. The server sends the rest.
/// Who has heard nothing yet says <see cref="FromNow"/>.</summary>
public sealed record Hearing(Dictionary<string, long> Topics)
{
    public const long FromNow = -1;
}
