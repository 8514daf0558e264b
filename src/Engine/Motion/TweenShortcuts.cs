/*
 * Makes tweens that write to an object's pose or an element's place and size. Between serves the
 * plain moves and Punch the shaking ones; both read the start only when the tween begins, through
 * the delegates they are given. Element tweens take the owning object as target, so killing the
 * tweens of that object stops them too.
 */
using System.Numerics;

namespace Brinewake.Engine;

/// <summary>The changes that screens and models need every day. What moves an object has the object as its target.</summary>
public static class TweenShortcuts
{
    public static Tween MoveTo(this SceneObject moved, Vector3 position, float seconds) =>
        Between(moved, seconds, () => moved.Pose.Position, position, value => moved.Pose.Position = value);

    public static Tween RotateTo(this SceneObject turned, Vector3 angles, float seconds) =>
        Between(turned, seconds, () => turned.Pose.Angles, angles, value => turned.Pose.Angles = value);

    /// <summary>Turns on from where the object stands; with <see cref="LoopKind.Add"/> it never stops turning.</summary>
    public static Tween RotateBy(this SceneObject turned, Vector3 angles, float seconds) => new(turned, seconds, () =>
    {
        var from = turned.Pose.Angles;
        // With LoopKind.Add t runs past 1: angles of 90 have added 180 when the second round ends
        // at t = 2.
        return t => turned.Pose.Angles = from + (angles * t);
    });

    public static Tween ScaleTo(this SceneObject scaled, Vector3 scale, float seconds) =>
        Between(scaled, seconds, () => scaled.Pose.Scale, scale, value => scaled.Pose.Scale = value);

    public static Tween ScaleTo(this SceneObject scaled, float scale, float seconds) => scaled.ScaleTo(new Vector3(scale), seconds);

    /// <summary>Moves an element relative to its anchors.</summary>
    public static Tween SlideTo(this Element element, Vector2 position, float seconds) =>
        Between(element.Owner, seconds, () => element.Position3D, new Vector3(position, element.Position3D.Z), value => element.Position3D = value);

    public static Tween ResizeTo(this Element element, Vector2 sizeDelta, float seconds) => new(element.Owner, seconds, () =>
    {
        var from = element.SizeDelta;
        return t => element.SizeDelta = from + ((sizeDelta - from) * t);
    });

    public static Tween PunchScale(this SceneObject scaled, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(scaled, punch, seconds, vibrato, elasticity, () => scaled.Pose.Scale, value => scaled.Pose.Scale = value);

    public static Tween PunchRotation(this SceneObject turned, Vector3 punch, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(turned, punch, seconds, vibrato, elasticity, () => turned.Pose.Angles, value => turned.Pose.Angles = value);

    static Tween Between(object target, float seconds, Func<Vector3> read, Vector3 to, Action<Vector3> write) => new(target, seconds, () =>
    {
        var from = read();
        // Writes the exact goal at the end, free of rounding errors.
        return t => write(t == 1 ? to : from + ((to - from) * t));
    });

    static Tween Punch(
        object target, Vector3 punch, float seconds, int vibrato, float elasticity, Func<Vector3> read, Action<Vector3> write) =>
        new Tween(target, seconds, () =>
        {
            var rest = read();
            // Counts half waves, at least one: vibrato 10 over 0.5 seconds gives 5, pushing to and
            // fro in turn.
            var swings = Math.Max(1, vibrato * seconds);
            return t =>
            {
                var swing = MathF.Sin(t * swings * MathF.PI);
                // Swings shrink towards the end, and elasticity scales only those against the
                // punch; at 0 there are none. With 5 half waves and elasticity 1, t = 0.1 gives
                // 0.9 of the punch and t = 0.3 gives -0.7. The last step restores the value found
                // at the start. The linear easing keeps the swings evenly spaced.
                write(t == 1 ? rest : rest + (punch * (swing < 0 ? swing * elasticity : swing) * (1 - t)));
            };
        }).With(Ease.Linear);
}
