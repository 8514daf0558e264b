namespace Brinewake.Wire;

/// <summary>What others may read of a player.</summary>
public sealed record SharedEntities(Entity[] Entities);
