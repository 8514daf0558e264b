namespace Brinewake.Wire;

/// <summary>Asks for what belongs to a code, once for each account.</summary>
public sealed record SubmitGiftCode(string Code) : ICall<SubmitGiftCode.Answer>
{
    public static string Name => "SubmitGiftCode";

    public sealed record Answer(Outcome Result, Dictionary<string, Balance>? CurrencyMap) : IReceipt;
    public sealed record Outcome(string Status, Record? Reward = null);
}
