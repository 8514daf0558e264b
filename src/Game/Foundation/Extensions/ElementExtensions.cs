using System.Numerics;

namespace Quarvel.Corvane;

/// <summary>
/// Small services for elements of the interface. Nothing in the game calls them; <see cref="Element.Place"/> and <see cref="PictureMode.Fitted"/>
/// do this.
/// </summary>
public static class ElementExtensions
{
    /// <summary>Changes the pivot without moving the element on the screen.</summary>
    public static void SetPivot(this Element element, Vector2 pivot)
    {
        var moved = (pivot - element.Pivot) * element.Size * new Vector2(element.Pose.Scale.X, element.Pose.Scale.Y);
        var turned = Vector3.Transform(new Vector3(moved, 0), element.Pose.Rotation);
        var place = element.LocalPosition;
        element.Pivot = pivot;
        element.Pose.Position = place + turned;
    }

    public static Tween DoPunch(this SceneObject t) => t.PunchScale(new Vector3(0.1f), 0.5f);

    /// <summary>The largest size of the picture's proportions that fits its parent, less a part of it.</summary>
    public static Vector2 SizeToParent(this Picture image, float padding = 0)
    {
        var element = image.Owner.Element!;
        if (image.Image is not { } picture)
            return element.Size = Vector2.Zero;
        if (element.ParentElement is not { } parent)
            return element.Size;
        var room = (LiesOnItsSide(element) ? new Vector2(parent.Height, parent.Width) : parent.Size) * (1 - padding);
        return element.Size = Fit(room, picture.Width / picture.Height, preferWidth: false);
    }

    public static Vector2 SizeToParentWithBorder(this Picture image, float border, bool preferWidth)
    {
        var element = image.Owner.Element!;
        if (image.Image is not { } picture)
            return element.Size = Vector2.Zero;
        if (element.ParentElement is not { } parent)
            return element.Size;
        var room = parent.Size - new Vector2(2 * border);
        if (LiesOnItsSide(element))
            room = new Vector2(room.Y, room.X);
        return element.Size = Fit(room, picture.Width / picture.Height, preferWidth);
    }

    /// <summary>In how many rows a grid has arranged its children.</summary>
    public static int GetRowCount(this GridLayout group)
    {
        var rows = 0;
        float? last = null;
        foreach (var child in group.Owner.Children)
        {
            if (!child.Active || child.Element is not { } element || (last is { } row && MathF.Abs(element.Position.Y - row) < 1e-3f))
                continue;
            last = element.Position.Y;
            rows++;
        }
        return rows;
    }

    static Vector2 Fit(Vector2 room, float ratio, bool preferWidth) =>
        ratio * room.Y > room.X || preferWidth ? new Vector2(room.X, room.X / ratio) : new Vector2(ratio * room.Y, room.Y);

    static bool LiesOnItsSide(Element element) => MathF.Abs(MathF.Round(element.Pose.Angles.Z)) % 180 == 90;
}
