/*
 * Makes tweens that change a visual's tint, with the visual as their target.
 */
namespace Brinewake.Engine;

public static class VisualShortcuts
{
    public static Tween TintTo(this Visual visual, Rgba tint, float seconds) => new(visual, seconds, () =>
    {
        var from = visual.Tint;
        return t => visual.Tint = Rgba.Lerp(from, tint, t);
    });

    public static Tween FadeTo(this Visual visual, float opacity, float seconds) => new(visual, seconds, () =>
    {
        var from = visual.Tint.A;
        // Takes the tint afresh at each step, so colour changes made meanwhile are kept.
        return t => visual.Tint = visual.Tint.WithAlpha(from + ((opacity - from) * t));
    });
}
