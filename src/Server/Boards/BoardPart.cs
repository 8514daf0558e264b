namespace Brinewake.Server.Boards;

/// <summary>A part of a board's order.</summary>
/// <param name="First">The place of the first one, from 1.</param>
/// <param name="Size">How many stand in the whole board.</param>
[GenerateSerializer, Immutable]
public readonly record struct BoardPart(int First, Standing[] Standings, int Size);
