namespace Brinewake.Wire;

/// <summary>A document that the server keeps of a player, such as "PrivatePlayerData".</summary>
public sealed record Entity(string EntityType)
{
    public Document? Data { get; init; }
}
