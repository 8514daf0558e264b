using System.Numerics;

namespace Brinewake.Engine;

/// <summary>Hands touches on elements to the controls: presses, clicks, drags, hovering and the wheel.</summary>
sealed class TouchRouter
{
    readonly Dictionary<int, Grip> grips = [];
    const int FramesBetweenLooks = 8;
    Button? hovered;
    Vector2 lastPointer = new(float.NaN);

    sealed class Grip
    {
        public Component? Pressed;
        public Component? Dragging;
        public Component? Draggable;
    }

    public void Started(Touch touch)
    {
        var grip = grips[touch.Id] = new Grip
        {
            Pressed = Nearest(touch.Over, static component => component is ITouchReceiver { AcceptsTouches: true }),
            Draggable = Nearest(touch.Over, static component => component is IDragReceiver),
        };
        if (Host.Current.Keys.Focus.Alive() is { } field && touch.Over?.Owner.IsWithin(field.Owner) != true)
            field.EndEdit();
        (grip.Pressed as ITouchReceiver)?.TouchStarted(touch);
    }

    public void DragStarted(Touch touch)
    {
        if (!grips.TryGetValue(touch.Id, out var grip))
            return;
        var way = touch.Position - touch.Start;
        grip.Dragging = Nearest(grip.Draggable.Alive()?.Owner.Element, component => component is IDragReceiver receiver && receiver.AcceptsDrag(way));
        if (grip.Dragging is not IDragReceiver dragging)
            return;
        if (grip.Pressed.Alive() is ITouchReceiver pressed && !ReferenceEquals(pressed, dragging))
            pressed.TouchEnded(touch, isClick: false);
        grip.Pressed = ReferenceEquals(grip.Pressed, dragging) ? grip.Pressed : null;
        dragging.DragStarted(touch);
    }

    public void Dragged(Touch touch)
    {
        if (grips.TryGetValue(touch.Id, out var grip) && grip.Dragging.Alive() is IDragReceiver dragging)
            dragging.Dragged(touch);
    }

    public void Ended(Touch touch)
    {
        if (!grips.Remove(touch.Id, out var grip))
            return;
        if (grip.Dragging.Alive() is IDragReceiver dragging)
            dragging.DragEnded(touch);
        if (grip.Pressed.Alive() is not { IsRunning: true } pressed)
            return;
        var isClick = grip.Dragging is null && Canvas.ElementAt(touch.Position)?.Owner.IsWithin(pressed.Owner) == true;
        ((ITouchReceiver)pressed).TouchEnded(touch, isClick);
    }

    public bool Wheel(Vector2 at, float pixels)
    {
        for (var from = Canvas.ElementAt(at)?.Owner; from is not null; from = from.Parent)
        {
            foreach (var component in from.Components)
            {
                if (component is IWheelReceiver receiver && component.IsRunning && receiver.Wheel(pixels))
                    return true;
            }
        }
        return false;
    }

    public void Hover(Vector2 pointer, bool isTouching)
    {
        // Under a resting pointer the screen may change too, but nobody notices if that takes some frames.
        if (pointer == lastPointer && !isTouching && hovered is null or { IsRunning: true } && Host.Current.Clock.Frame % FramesBetweenLooks != 0)
            return;
        // A touch ends hovering, so that the pointer must be looked at again when it is over.
        lastPointer = isTouching ? new Vector2(float.NaN) : pointer;
        var now = isTouching ? null : Nearest(Canvas.ElementAt(pointer), static component => component is Button) as Button;
        if (ReferenceEquals(now, hovered))
            return;
        hovered.Alive()?.SetHovered(false);
        hovered = now;
        now?.SetHovered(true);
    }

    static Component? Nearest(Element? from, Func<Component, bool> accept)
    {
        for (var at = from?.Owner; at is not null; at = at.Parent)
        {
            foreach (var component in at.Components)
            {
                if (component.IsRunning && accept(component))
                    return component;
            }
        }
        return null;
    }
}
