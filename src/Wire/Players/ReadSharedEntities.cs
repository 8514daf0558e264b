namespace Brinewake.Wire;

/// <summary>Asks for whatever others may read of a player. The answer are <see cref="SharedEntities"/>.</summary>
public sealed record ReadSharedEntities(string ProfileId) : ICall<SharedEntities>
{
    public static string Name => "entity/shared";
}
