namespace Brinewake.Wire;

/// <summary>Stores what others may see of the player.</summary>
public sealed record UpdatePublicPlayerData(Document PlayerData, long? DataVersion = null) : ICall<UpdatePublicPlayerData.Answer>
{
    public static string Name => "UpdatePublicPlayerData";

    public sealed record Answer(Dictionary<string, long> Statistics, Dictionary<string, Balance> CurrencyMap);
}
