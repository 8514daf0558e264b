namespace Quarvel.Corvane.Interface;

/// <summary>
/// Tells the boards that a part of the interface is being dragged, until shortly after it was let go: that touch is none of theirs.
/// </summary>
public sealed class DraggableInterfaceObject : Component
{
    const float Afterwards = 0.1f;
    static int dragCount;
    Touch? dragging;
    bool counts;

    public static bool IsDragActive => dragCount > 0;

    protected override void Enabled()
    {
        Host.Current.Touches.DragStarted += OnDragStart;
        Host.Current.Touches.DragEnded += OnDragEnd;
    }

    protected override void Disabled()
    {
        Host.Current.Touches.DragStarted -= OnDragStart;
        Host.Current.Touches.DragEnded -= OnDragEnd;
        Release();
    }

    void OnDragStart(Touch touch)
    {
        if (dragging is not null || touch.Over.Alive()?.Owner.IsWithin(Owner) != true)
            return;
        dragging = touch;
        StopRoutines();
        if (counts)
            return;
        counts = true;
        dragCount++;
    }

    void OnDragEnd(Touch touch)
    {
        if (!ReferenceEquals(touch, dragging))
            return;
        dragging = null;
        After(Afterwards, Release);
    }

    /// <summary>Each drag is given back once, also when its element goes before it is over.</summary>
    void Release()
    {
        dragging = null;
        if (!counts)
            return;
        counts = false;
        dragCount--;
    }
}
