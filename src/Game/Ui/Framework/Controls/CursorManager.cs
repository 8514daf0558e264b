using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Puts the game's own pointer in the place of the system's, where there is a mouse. It lies on a canvas above all others.
/// </summary>
public sealed class CursorManager : Component
{
    const int Uppermost = 1000;
    static readonly Vector2 tip = new(0, 1);
    SceneObject? canvas;
    SceneObject? pointer;

    public Image? CursorTexture { get; init; }
    public static bool UsesCursor => QVHelper.IsGooglePlayForPC;

    protected override void Started()
    {
        if (!UsesCursor)
        {
            Remove();
            return;
        }
        Host.Current.Platform.ShowsCursor = false;
        canvas = new SceneObject("Cursor");
        canvas.Add(new Canvas { Order = Uppermost });
        var picture = Kit.Picture(canvas, CursorTexture ?? Plates.Pointer);
        pointer = picture.Owner;
        pointer.Element!.Place(new(0.5f), new(0.5f), tip, Vector2.Zero, new(picture.Image!.Width, picture.Image.Height));
    }

    protected override void Frame()
    {
        if (pointer?.Element is { Canvas: { } screen } element)
            element.Position = screen.ToCanvas(Host.Current.Touches.Pointer);
    }

    protected override void Destroyed()
    {
        canvas.Alive()?.Destroy();
        Host.Current.Platform.ShowsCursor = true;
    }
}
