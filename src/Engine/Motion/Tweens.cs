/*
 * Holds the list of tweens and moves each on once per Advance. Killing only clears a tween's
 * IsAlive, so it may happen during the pass; dead tweens leave the list after the loop.
 */
namespace Brinewake.Engine;

/// <summary>All tweens that are alive, in the order in which they were made.</summary>
sealed class Tweens
{
    readonly List<Tween> all = [];

    /// <summary>One that begins anew as it ends is still listed.</summary>
    public void Add(Tween tween)
    {
        if (tween.IsListed)
            return;
        tween.IsListed = true;
        all.Add(tween);
    }

    public void Kill(object target)
    {
        foreach (var tween in all)
        {
            if (ReferenceEquals(tween.Target, target))
                tween.Kill();
        }
    }

    public void KillAll()
    {
        foreach (var tween in all)
            tween.Kill();
    }

    public void Advance(FrameClock clock)
    {
        var anyOver = false;
        // Count is read anew each time, so tweens made by a callback are appended and still
        // advanced in this pass, where a foreach would throw.
        for (var i = 0; i < all.Count; i++)
        {
            var tween = all[i];
            try
            {
                tween.Advance(clock);
            }
            catch (Exception exception)
            {
                // A failing tween is ended alone; the others go on.
                tween.Kill();
                Host.Current.Log.Error($"A tween of {tween.Target} failed", exception);
            }
            anyOver |= !tween.IsAlive;
            if (tween.IsMoving)
                Host.Current.Pace.Hurry();
        }
        if (anyOver)
        {
            all.RemoveAll(static tween =>
            {
                // Clears the mark on removal, so that a later Restart can list the tween again.
                tween.IsListed = tween.IsAlive;
                return !tween.IsAlive;
            });
        }
    }
}
