namespace Brinewake.Wire;

/// <summary>Asks for the gift that belongs to a code, once for each account. It waits with the server until it is opened.</summary>
public sealed record SubmitGiftCode(string Code) : ICall<SubmitGiftCode.Answer>
{
    public static string Name => "SubmitGiftCode";

    public sealed record Answer(Outcome Result) : IReceipt;
    public sealed record Outcome(string Status, Gift? Reward = null)
    {
        public const string Valid = "codeValid";
        public const string Unknown = "codeUnknown";
        public const string Expired = "codeExpired";
        public const string Used = "codeUsed";
    }
}
