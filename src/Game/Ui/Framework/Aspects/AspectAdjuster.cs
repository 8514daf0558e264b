namespace Quarvel.Corvane.Interface;

/// <summary>
/// Up to five sets of settings for an object, each with entries for screens of different shapes. A screen asks for a set by its number;
/// the set then follows a window that changes its shape.
/// </summary>
public abstract class AspectAdjuster : Component
{
    /// <summary>From the widest shape to the narrowest, with the ratio at which each begins.</summary>
    static readonly (float Ratio, Aspect Aspect)[] shapes =
    [
        (2.4f, Aspect.Aspect_22_9), (2.3357663f, Aspect.Aspect_21_9), (2.164251f, Aspect.Aspect_19dot5_9), (2.0555556f, Aspect.Aspect_18dot5_9),
        (2, Aspect.Aspect_2_1), (1.7777778f, Aspect.Aspect_16_9), (1.6f, Aspect.Aspect_16_10), (1.5f, Aspect.Aspect_3_2), (0, Aspect.Aspect_4_3),
    ];

    int shownVariant;
    Aspect shownAspect;

    /// <summary>The shape of the window, whichever way it lies.</summary>
    public static Aspect CurrentAspect
    {
        get
        {
            var screen = Host.Current.Screen;
            return GetAspect(Math.Max(screen.Width, screen.Height), Math.Min(screen.Width, screen.Height));
        }
    }

    public static Aspect GetAspect(float width, float height) => Array.Find(shapes, shape => width / height >= shape.Ratio).Aspect;

    /// <summary>Applies a set, counted from 1; numbers that no set can have do nothing.</summary>
    public void SetVariant(int number)
    {
        if (number is < 1 or > 5)
            return;
        (shownVariant, shownAspect) = (number, CurrentAspect);
        if (!TryApply(number))
            Host.Current.Log.Error($"There's no Variant {number}!");
    }

    protected override void Frame()
    {
        if (shownVariant > 0 && shownAspect != CurrentAspect)
            SetVariant(shownVariant);
    }

    protected abstract bool TryApply(int number);

    /// <summary>The entry for the window's shape or the next narrower one that has an entry; else the first.</summary>
    protected static T? Choose<T>(IReadOnlyList<T> entries) where T : AspectVariant =>
        shapes.Select(static shape => shape.Aspect).SkipWhile(static shape => shape != CurrentAspect)
            .Select(shape => entries.FirstOrDefault(entry => entry.TargetAspect == shape))
            .FirstOrDefault(static entry => entry is not null) ?? entries.FirstOrDefault();
}
