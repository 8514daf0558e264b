namespace Brinewake.Wire;

/// <summary>Stores a document in place of the last one of its type. Nobody but the player reads it.</summary>
public sealed record WriteEntity(string EntityType, Document Data) : ICall
{
    public static string Name => "entity/write";
}
