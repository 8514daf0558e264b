using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// An object's rectangle on a canvas: size = anchor span × parent + own offset, placed by its pivot relative to its anchors.
/// Units of the canvas, y upwards. Changing anchors keeps position and offset.
/// </summary>
public sealed class Element : Component
{
    Vector2 anchorMin = new(0.5f);
    Vector2 anchorMax = new(0.5f);
    Vector2 pivot = new(0.5f);
    Vector2 sizeDelta = new(100);
    Vector3 position;
    Vector2 size;
    Vector3 localPosition;
    bool stale = true;

    /// <summary>Where in the parent the lower left anchor stands, from 0 to 1.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Change(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Change(ref anchorMax, value); }

    /// <summary>The point of the element that its position places, and around which it turns and grows.</summary>
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>The size beyond what the anchors span.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Change(ref sizeDelta, value); }

    /// <summary>The pivot's place relative to the anchors.</summary>
    public Vector2 Position
    {
        get => new(position.X, position.Y);
        set => Position3D = new Vector3(value, position.Z);
    }

    public Vector3 Position3D
    {
        get => position;
        set
        {
            if (position == value)
                return;
            position = value;
            Invalidate();
        }
    }

    /// <summary>The distance of the lower left corner from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => Position - (sizeDelta * pivot);
        set
        {
            var moved = value - OffsetMin;
            SizeDelta -= moved;
            Position += moved * (Vector2.One - pivot);
        }
    }

    /// <summary>The distance of the upper right corner from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => Position + (sizeDelta * (Vector2.One - pivot));
        set
        {
            var moved = value - OffsetMax;
            SizeDelta += moved;
            Position += moved * pivot;
        }
    }

    public Vector2 Size
    {
        get
        {
            Refresh();
            return size;
        }
        set => SizeDelta = value - ((anchorMax - anchorMin) * ParentSize);
    }

    public float Width { get => Size.X; set => Size = new Vector2(value, Size.Y); }
    public float Height { get => Size.Y; set => Size = new Vector2(Size.X, value); }

    /// <summary>The rectangle relative to the pivot.</summary>
    public Area Area => new(-pivot.X * Size.X, -pivot.Y * Size.Y, Size.X, Size.Y);

    /// <summary>The pivot's place relative to the parent's pivot.</summary>
    public Vector3 LocalPosition
    {
        get
        {
            Refresh();
            return localPosition;
        }
    }

    public Element? ParentElement => HasOwner ? Owner.Parent?.Element : null;
    public Canvas? Canvas => Owner.GetInParents<Canvas>();

    /// <summary>Anchors, pivot, position and size delta in one call.</summary>
    public Element Place(Vector2 min, Vector2 max, Vector2 pivotPoint, Vector2 at, Vector2 delta)
    {
        (AnchorMin, AnchorMax, Pivot, Position, SizeDelta) = (min, max, pivotPoint, at, delta);
        return this;
    }

    /// <summary>Fills the parent but for these margins.</summary>
    public Element Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        SizeDelta = new Vector2(-left - right, -bottom - top);
        Position = new Vector2(left, bottom) + (SizeDelta * pivot);
        return this;
    }

    /// <summary>Puts the element into a rectangle whose origin is the parent's lower left corner.</summary>
    public void PutInto(Area place)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.Zero);
        SizeDelta = place.Size;
        Position = place.Min + (pivot * place.Size);
    }

    /// <summary>Asks the layout groups on and above this element to arrange their children before the next drawing.</summary>
    public void RequestLayout()
    {
        if (!HasOwner)
            return;
        var top = Arranges ? this : null;
        for (var above = ParentElement; above is { Arranges: true }; above = above.ParentElement)
            top = above;
        if (top is not null)
            Host.Current.Layouts.Add(top);
    }

    /// <summary>Arranges this element and all below it now.</summary>
    public void LayOut() => Host.Current.Layouts.Run(this);

    internal Arranger? Arranger { get; set; }
    internal SizeFitter? Fitter { get; set; }
    bool Arranges => Arranger is not null || Fitter is not null;

    protected override void Created()
    {
        Invalidate();
        RequestLayout();
    }

    internal void Invalidate()
    {
        if (!HasOwner)
            return;
        if (Arranges)
            Host.Current.Layouts.Add(this);
        Pose.Invalidate();
        if (stale)
            return;
        stale = true;
        foreach (var child in Owner.Children)
            child.Element?.Invalidate();
    }

    Vector2 ParentSize => ParentElement?.Size ?? Vector2.Zero;

    void Refresh()
    {
        if (!stale)
            return;
        stale = false;
        var parent = ParentElement;
        var outer = parent?.Area ?? default;
        size = ((anchorMax - anchorMin) * outer.Size) + sizeDelta;
        var reference = outer.Min + (Vector2.Lerp(anchorMin, anchorMax, 0) + ((anchorMax - anchorMin) * pivot)) * outer.Size;
        localPosition = new Vector3(reference, 0) + position;
    }

    void Change<T>(ref T field, T value) where T : struct, IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        Invalidate();
        if (HasOwner)
            RequestLayout();
    }
}
