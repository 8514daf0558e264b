namespace Brinewake.Wire;

/// <summary>Stores whom the player does not want to hear.</summary>
public sealed record UpdateBlacklist(Document Blacklist, string? LatestAdd = null, long? DataVersion = null) : ICall<DataStored>
{
    public static string Name => "UpdateBlacklist";
}
