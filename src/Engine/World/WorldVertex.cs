using System.Numerics;

namespace Brinewake.Engine;

/// <summary>A corner of a triangle. Texture places run from 0 to 1 from the upper left.</summary>
public readonly record struct WorldVertex(Vector3 Position, Vector2 Texture, Rgba Color);
