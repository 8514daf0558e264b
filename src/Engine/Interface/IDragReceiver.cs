using System.Numerics;

namespace Brinewake.Engine;

/// <summary>A component that a finger can move. The innermost one that accepts the direction gets the drag.</summary>
public interface IDragReceiver
{
    bool AcceptsDrag(Vector2 way);
    void DragStarted(Touch touch) { }
    void Dragged(Touch touch);
    void DragEnded(Touch touch) { }
}
