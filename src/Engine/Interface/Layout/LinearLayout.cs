using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Children side by side or one below the other. Inactive ones are skipped.</summary>
public abstract class LinearLayout : Arranger, IMeasured
{
    /// <summary>Up to so many children are arranged without taking memory.</summary>
    protected const int FewParts = 64;
    readonly List<Element> parts = [];

    /// <summary>Left, lower, right and upper margin.</summary>
    public Vector4 Padding { get; set => Set(ref field, value); }
    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>Where the children stand when there is room left: 0 left or low, 1 right or high.</summary>
    public Vector2 Align { get; set => Set(ref field, value); } = new(0, 1);

    /// <summary>Whether the children fill the group across its direction.</summary>
    public bool Stretches { get; set => Set(ref field, value); } = true;

    /// <summary>Whether the last child comes first.</summary>
    public bool IsReversed { get; set => Set(ref field, value); }

    public abstract float MinWidth { get; }
    public abstract float PreferredWidth { get; }
    public abstract float PreferredHeight(float width);

    protected List<Element> Parts()
    {
        parts.Clear();
        var children = Owner.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (Measure.TakesPart(children[i]))
                parts.Add(children[i].Element!);
        }
        if (IsReversed)
            parts.Reverse();
        return parts;
    }

    protected float Gaps(int count) => Spacing * Math.Max(0, count - 1);

    protected static float Sum(ReadOnlySpan<float> sizes)
    {
        var sum = 0f;
        foreach (var size in sizes)
            sum += size;
        return sum;
    }

    /// <summary>Shares out the room: what is left goes to the flexible ones, what lacks is taken down to the smallest sizes.</summary>
    protected static void Distribute(Span<float> sizes, ReadOnlySpan<float> least, ReadOnlySpan<float> flexible, float room)
    {
        float sum = 0, shares = 0, spare = 0;
        for (var i = 0; i < sizes.Length; i++)
        {
            sum += sizes[i];
            shares += flexible[i];
            spare += Math.Max(0, sizes[i] - least[i]);
        }
        var left = room - sum;
        for (var i = 0; i < sizes.Length; i++)
        {
            if (left > 0 && shares > 0)
                sizes[i] += left * flexible[i] / shares;
            else if (left < 0 && spare > 0)
                sizes[i] += Math.Max(left, -spare) * Math.Max(0, sizes[i] - least[i]) / spare;
        }
    }
}
