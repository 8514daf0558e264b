namespace Brinewake.Wire;

/// <summary>Gives the caller money, attributes and statistics, so that a trial can begin wherever it likes.</summary>
public sealed record Give : ICall<Give.Answer>
{
    public Dictionary<string, long> Currencies { get; init; } = [];
    public Dictionary<string, long> Statistics { get; init; } = [];
    public Dictionary<string, string> Attributes { get; init; } = [];

    public static string Name => "trial/Give";

    public sealed record Answer(Dictionary<string, long> Currencies);
}
