using SkiaSharp;

namespace Brinewake.Engine;

/// <summary>What a text is drawn with. A uniform ink overrules the colours within the text, as shadows and outlines need it.</summary>
readonly record struct TextInk(SKColor Color, bool IsUniform = false, float Outline = 0);
