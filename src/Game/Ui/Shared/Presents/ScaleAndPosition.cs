using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>How large a kind of adornment shows, and how far from the middle.</summary>
readonly record struct ScaleAndPosition(float Scale, Vector2 Position = default);
