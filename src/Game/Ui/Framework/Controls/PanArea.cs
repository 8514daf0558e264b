using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>Tells how far a finger has moved on it, in its own units, and the wheel above it.</summary>
public sealed class PanArea : Component, IDragReceiver, IWheelReceiver
{
    Vector2 before;

    public event Action<Vector2>? Moved;
    public event Action<float>? Scrolled;

    bool IDragReceiver.AcceptsDrag(Vector2 way) => true;
    void IDragReceiver.DragStarted(Touch touch) => before = Owner.Element!.ToLocal(touch.Start);

    void IDragReceiver.Dragged(Touch touch)
    {
        var now = Owner.Element!.ToLocal(touch.Position);
        Moved?.Invoke(now - before);
        before = now;
    }

    bool IWheelReceiver.Wheel(float pixels)
    {
        Scrolled?.Invoke(pixels);
        return true;
    }
}
