using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Shows a mark for hits as it looks on a board.</summary>
static class HitPointPicture
{
    /// <param name="isActive">On a ship that still floats, where the light has the color; else the sign has it.</param>
    public static void Make(SceneObject parent, int marker, int color, bool isActive, float size)
    {
        var tint = CustomColorSettings.GetHitpointColor(color);
        var image = HitMarkerResourceSettings.Instance?.GetHitMarkerResourceData(marker)?.Sign();
        var middle = new Vector2(0.5f);
        if (isActive)
            Kit.Glow(parent, tint, size * 1.5f, size * 1.5f);
        var sign = Kit.Picture(parent, image, name: "Sign");
        sign.Owner.Element!.Place(middle, middle, middle, default, new Vector2(size));
        sign.Tint = isActive ? Rgba.White : tint;
    }
}
