using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Lets a finger drag an element over the canvas.</summary>
public sealed class Draggable : Component, IDragReceiver
{
    Vector2 grip;

    public event Action<Touch>? Grabbed;
    public event Action<Touch>? Moved;
    public event Action<Touch>? Dropped;

    /// <summary>Whether the element moves with the finger. Otherwise who listens decides what happens.</summary>
    public bool Follows { get; set; } = true;
    public bool IsLocked { get; set; }
    public bool IsDragged { get; private set; }

    bool IDragReceiver.AcceptsDrag(Vector2 way) => !IsLocked && ElementGroup.Allows(this);

    void IDragReceiver.DragStarted(Touch touch)
    {
        IsDragged = true;
        grip = Owner.Element!.Position - Under(touch.Start);
        Grabbed?.Invoke(touch);
    }

    void IDragReceiver.Dragged(Touch touch)
    {
        if (Follows)
            Owner.Element!.Position = Under(touch.Position) + grip;
        Moved?.Invoke(touch);
    }

    void IDragReceiver.DragEnded(Touch touch)
    {
        IsDragged = false;
        Dropped?.Invoke(touch);
    }

    protected override void Disabled() => IsDragged = false;

    /// <summary>A place of the screen in the units in which the element's own position counts.</summary>
    Vector2 Under(Vector2 screenPoint) => (Owner.Element!.ParentElement ?? Owner.Element).ToLocal(screenPoint);
}
