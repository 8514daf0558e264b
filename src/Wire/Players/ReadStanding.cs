namespace Brinewake.Wire;

/// <summary>Asks how the player stands now, for whom another device of his may have won or spent something.</summary>
public sealed record ReadStanding : ICall<ReadStanding.Answer>
{
    public static string Name => "player/readStanding";

    public sealed record Answer(Dictionary<string, long> Statistics, Dictionary<string, Balance> Currency, Dictionary<string, string> Attributes);
}
