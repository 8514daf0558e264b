namespace Quarvel.Corvane;

/// <summary>A note and the second at which it begins. The side goes from -1, left, to 1; the space is how much of it the hall gets.</summary>
readonly record struct Cue(float At, Note Note, float Side, float Space);
