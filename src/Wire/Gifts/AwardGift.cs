namespace Brinewake.Wire;

/// <summary>Opens a gift. What is in it, the server knows.</summary>
public sealed record AwardGift(string Id, long? Ubps = null) : ICall<AwardGift.Answer>
{
    public static string Name => "AwardGift";

    /// <summary>Without a gift, it has been opened before.</summary>
    public sealed record Answer(Gift? Gift, Dictionary<string, Balance>? CurrencyMap) : IReceipt
    {
        bool IReceipt.IsDue => Gift is not null;
    }
}
