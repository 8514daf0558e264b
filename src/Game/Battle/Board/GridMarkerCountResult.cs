namespace Quarvel.Corvane;

/// <summary>The shots at a board that count.</summary>
public readonly record struct GridMarkerCountResult(int Shots, int Hits, int Misses);
