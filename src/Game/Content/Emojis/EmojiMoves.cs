/*
 * Turns the name of a movement and a moment into a matrix that EmojiPainter puts on the canvas,
 * and with which it also measures the room a moving part needs. It keeps no state, so the same
 * moment gives the same matrix in both uses, which is what keeps the measured room true to the
 * painting.
 */
using SkiaSharp;

namespace Quarvel.Corvane;

/// <summary>How a part of an emoji moves around its middle. Each movement ends where it began.</summary>
static class EmojiMoves
{
    /// <summary>The part's place at a moment between 0 and 1.</summary>
    public static SKMatrix At(string? move, float moment, SKPoint pivot)
    {
        // Is 0 at moment 0, 1 at 0.25, 0 again at 0.5 and -1 at 0.75. "hop" and "float" take its
        // absolute value and so rise twice in one run; y grows downwards, so their minus sign
        // means up.
        var wave = MathF.Sin(moment * MathF.Tau);
        // Of the twelve moments that Fit samples, "blink" is shut at two, 4/12 and 5/12. "drip"
        // scales first and shifts afterwards: at 0.5 the part is 6 lower and at 0.75 of its size.
        // No movement leaves the part in place, while an unknown or empty name throws.
        return move switch
        {
            "tilt" => SKMatrix.CreateRotationDegrees(13 * wave, pivot.X, pivot.Y),
            "roll" or "spin" => SKMatrix.CreateRotationDegrees(360 * moment, pivot.X, pivot.Y),
            "nod" => SKMatrix.CreateTranslation(0, 4 * wave),
            "hop" => SKMatrix.CreateTranslation(0, -9 * MathF.Abs(wave)),
            "float" => SKMatrix.CreateTranslation(3 * wave, -5 * MathF.Abs(wave)),
            "shake" => SKMatrix.CreateTranslation(3 * MathF.Sin(moment * 3 * MathF.Tau), 0),
            "beat" => Scale(1 + (0.14f * wave), 1 + (0.14f * wave)),
            "blink" => Scale(1, moment is > 0.3f and < 0.45f ? 0.15f : 1),
            "drip" => SKMatrix.CreateTranslation(0, 12 * moment).PreConcat(Scale(1 - (moment * moment), 1 - (moment * moment))),
            null => SKMatrix.Identity,
            _ => throw new ArgumentOutOfRangeException(nameof(move), move, "No such movement."),
        };

        // Scaling around the pivot keeps the middle of the part where it is; around the origin the
        // part would also slide.
        SKMatrix Scale(float x, float y) => SKMatrix.CreateScale(x, y, pivot.X, pivot.Y);
    }
}
