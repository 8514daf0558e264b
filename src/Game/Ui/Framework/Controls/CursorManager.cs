using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>
/// Puts the game's own pointer in the place of the system's, where there is a mouse. It lies on a canvas above all others.
/// </summary>
public sealed class CursorManager : Component
{
    const int Uppermost = 1000;
    static readonly Vector2 tip = new(0, 1);
    SceneObject pointer = null!;

    public Image? CursorTexture { get; init; }
    public static bool UsesCursor => QVHelper.IsGooglePlayForPC;

    /// <summary>Makes the pointer for the whole run.</summary>
    public static void Show()
    {
        var canvas = new SceneObject("Cursor");
        canvas.KeepAcrossScenes();
        canvas.Add(new CursorManager());
    }

    protected override void Created()
    {
        if (!UsesCursor)
        {
            Remove();
            return;
        }
        Owner.Add(new Canvas { Order = Uppermost });
        var picture = Kit.Picture(Owner, CursorTexture ?? Plates.Pointer);
        pointer = picture.Owner;
        pointer.Element!.Place(new(0.5f), new(0.5f), tip, Vector2.Zero, new(picture.Image!.Width, picture.Image.Height));
        Host.Current.Platform.ShowsCursor = false;
    }

    /// <summary>After everything else has moved, so that it is never behind the hand by more than the frame itself.</summary>
    protected override void LateFrame()
    {
        // Outside the window the system shows its own.
        pointer.Active = Host.Current.Platform.HasPointer;
        pointer.Element!.Position = pointer.Element.Canvas!.ToCanvas(Host.Current.Touches.Pointer);
    }

    protected override void Destroyed() => Host.Current.Platform.ShowsCursor = true;
}
