namespace Brinewake.Wire;

/// <summary>Uses boosters for the finds of a match. Each names its ship by "ut" and "ft".</summary>
public sealed record ConsumeBlueprintBoosts(Record[] ConsumingBlueprints) : ICall<ConsumeBlueprintBoosts.Answer>
{
    public static string Name => "v_2_1_0/ConsumeBlueprintBoosts";

    public sealed record Answer(Dictionary<string, Balance>? CurrencyMap, Boost[] BlueprintBoosts) : IReceipt;

    /// <summary>The plans that a booster and a super booster have added for a ship.</summary>
    public sealed record Boost(int Ut, int Ft, long? AmtAds = null, long? AmtIap = null);
}
