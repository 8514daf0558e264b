namespace Brinewake.Wire;

/// <summary>Asks for one of the player's own documents. The answer is an <see cref="Entity"/>, without data when there is none.</summary>
public sealed record ReadEntity(string EntityType) : ICall<Entity>
{
    public static string Name => "entity/read";
}
