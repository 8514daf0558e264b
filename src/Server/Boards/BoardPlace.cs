namespace Brinewake.Server.Boards;

/// <summary>Where a player stands in a board of this size.</summary>
/// <param name="Rank">From 1; 0 for who is not in it.</param>
[GenerateSerializer, Immutable]
public readonly record struct BoardPlace(int Rank, int Size);
