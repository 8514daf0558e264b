namespace Brinewake.Engine.Desktop;

/// <summary>Where a picture lies in a texture, from 0 to 1 from the upper left. Texture 0 means that there is nothing to show yet.</summary>
readonly record struct TexturePart(uint Texture, float X, float Y, float Width, float Height);
