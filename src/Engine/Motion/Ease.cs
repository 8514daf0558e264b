/*
 * Maps a tween's progress from 0 to 1 onto its course. Only the "in" curves are written out;
 * Turned and Both derive most of the others from them.
 */
namespace Brinewake.Engine;

/// <summary>The usual easings. "In" gathers speed, "out" comes to rest.</summary>
public static class Ease
{
    /// <summary>
    /// Lets InBack dip to about -0.1 near t = 0.42 before it rises.
    /// </summary>
    const float Overshoot = 1.70158f;

    public static float Linear(float t) => t;
    public static float InSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);
    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);
    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;
    public static float InQuad(float t) => t * t;
    public static float OutQuad(float t) => Turned(InQuad, t);
    public static float InOutQuad(float t) => Both(InQuad, t);
    public static float InCubic(float t) => t * t * t;
    public static float OutCubic(float t) => Turned(InCubic, t);
    public static float InOutCubic(float t) => Both(InCubic, t);
    public static float InQuint(float t) => t * t * t * t * t;
    public static float OutQuint(float t) => Turned(InQuint, t);
    public static float InOutQuint(float t) => Both(InQuint, t);
    public static float InCirc(float t) => 1 - MathF.Sqrt(1 - (t * t));
    public static float OutCirc(float t) => Turned(InCirc, t);
    public static float InOutCirc(float t) => Both(InCirc, t);
    /// <summary>
    /// The power alone would give about 0.001 at 0 and so start with a small jump.
    /// </summary>
    public static float InExpo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    public static float OutExpo(float t) => Turned(InExpo, t);
    public static float InOutExpo(float t) => Both(InExpo, t);
    public static float InBack(float t) => t * t * (((Overshoot + 1) * t) - Overshoot);
    public static float OutBack(float t) => Turned(InBack, t);
    public static float InOutBack(float t) => Both(InBack, t);

    /// <summary>
    /// Runs the curve backwards and upside down: OutQuad(0.25) is 1 - 0.75 * 0.75 = 0.4375.
    /// </summary>
    static float Turned(Easing easeIn, float t) => 1 - easeIn(1 - t);
    /// <summary>
    /// Joins two halves at 0.5: InOutQuad gives 0.125 at 0.25 and 0.875 at 0.75.
    /// </summary>
    static float Both(Easing easeIn, float t) => t < 0.5f ? easeIn(2 * t) / 2 : 1 - (easeIn(2 - (2 * t)) / 2);
}
