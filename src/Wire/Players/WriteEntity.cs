namespace Brinewake.Wire;

/// <summary>Stores a document in place of the last one of its type. Nobody but the player reads it. The answer are <see cref="DataStored"/>.</summary>
public sealed record WriteEntity(string EntityType, Document Data) : ICall<DataStored>
{
    /// <summary>What the sender knows of the player's data. When another device has changed them since, nothing is stored.</summary>
    public long? DataVersion { get; init; }

    public static string Name => "entity/write";
}
