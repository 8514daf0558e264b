namespace Quarvel.Corvane;

/// <summary>A lost match counts by how much the winner had left: up to so many hit points, so many percent less.</summary>
public sealed record DefeatMalus(DefeatType DefeatType, int HitPointsOpponentLeft, int ScoreModifier);
