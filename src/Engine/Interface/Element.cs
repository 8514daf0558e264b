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
    Vector2 reference;
    Vector2? ownSize;
    bool stale = true;

    /// <summary>Where in the parent the lower left anchor stands, from 0 to 1.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => ChangeSize(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => ChangeSize(ref anchorMax, value); }

    /// <summary>The point of the element that its position places, and around which it turns and grows.</summary>
    public Vector2 Pivot { get => pivot; set => Change(ref pivot, value); }

    /// <summary>The size beyond what the anchors span.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => ChangeSize(ref sizeDelta, value); }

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
            // Neither its own size nor anything below it depends on where an element stands: a sliding panel costs no layout.
            if (HasOwner)
                Pose.Invalidate();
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

    public float Width { get => Size.X; set => Size = new Vector2(value, OwnSize.Y); }
    public float Height { get => Size.Y; set => Size = new Vector2(OwnSize.X, value); }

    /// <summary>The rectangle relative to the pivot.</summary>
    public Area Area
    {
        get
        {
            Refresh();
            return new Area(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>The pivot's place relative to the parent's pivot.</summary>
    public Vector3 LocalPosition
    {
        get
        {
            Refresh();
            return new Vector3(reference, 0) + position;
        }
    }

    public Element? ParentElement => HasOwner ? Owner.Parent?.Element : null;
    public Canvas? Canvas => Owner.GetInParents<Canvas>();

    /// <summary>A place of the screen relative to the element's pivot, in its own units.</summary>
    public Vector2 ToLocal(Vector2 screenPoint)
    {
        if (Canvas is not { } canvas)
            return Vector2.Zero;
        var local = Pose.ToLocal(new Vector3(canvas.ToCanvas(screenPoint), Pose.World.M43));
        return new Vector2(local.X, local.Y);
    }

    /// <summary>Where a place of the element shows on the screen.</summary>
    public Vector2 ToScreen(Vector2 localPoint)
    {
        var at = Pose.ToWorld(new Vector3(localPoint, 0));
        return Canvas?.ToScreen(new Vector2(at.X, at.Y)) ?? Vector2.Zero;
    }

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

    /// <summary>
    /// Puts the element into a rectangle whose origin is the parent's lower left corner. Groups do so with their children;
    /// the size that the element had by itself is remembered, so that it gets it back when there is room again.
    /// </summary>
    public void PutInto(Area place)
    {
        var own = OwnSize;
        if (anchorMin != Vector2.Zero || anchorMax != Vector2.Zero || sizeDelta != place.Size)
        {
            (anchorMin, anchorMax, sizeDelta) = (Vector2.Zero, Vector2.Zero, place.Size);
            Invalidate();
        }
        ownSize = own;
        Position = place.Min + (pivot * place.Size);
    }

    /// <summary>
    /// Says that something in this element has changed. Before the next drawing its children are arranged anew, and the groups around it
    /// as far as they feel it: a text that takes the same room moves nobody.
    /// </summary>
    public void RequestLayout()
    {
        if (HasOwner && (Arranges || ParentElement is { Arranges: true }))
            Host.Current.Layouts.Add(this);
    }

    /// <summary>Arranges this element and all below it now.</summary>
    public void LayOut() => Host.Current.Layouts.Run(this);

    /// <summary>The size that the element has by itself, whatever a group has made of it.</summary>
    internal Vector2 OwnSize => ownSize ?? Size;

    internal Arranger? Arranger { get; set; }
    internal SizeFitter? Fitter { get; set; }
    internal bool Arranges => Arranger is not null || Fitter is not null;

    /// <summary>What the groups around it have been told of this element; none before its first arrangement.</summary>
    internal Wishes? Told;

    protected override void Created()
    {
        Host.Current.HasNewPictures = true;
        Invalidate();
        RequestPlace();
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
        var children = Owner.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Element?.Invalidate();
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
        reference = outer.Min + ((anchorMin + ((anchorMax - anchorMin) * pivot)) * outer.Size);
    }

    void ChangeSize(ref Vector2 field, Vector2 value)
    {
        if (ownSize is not null)
        {
            ownSize = null;
            RequestPlace();
        }
        Change(ref field, value);
    }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Invalidate();
        RequestPlace();
    }

    /// <summary>Whoever changes an element's own place and size asks its group to look after it.</summary>
    void RequestPlace()
    {
        RequestLayout();
        if (HasOwner)
            ParentElement?.RequestLayout();
    }
}
