using System.Numerics;

namespace Brinewake.Engine;

/// <summary>
/// A window onto larger content, moved by finger and wheel. Positions count from 0 at the lower left to 1 at the upper right.
/// </summary>
public sealed class ScrollView : Component, IDragReceiver, IWheelReceiver, IKeepsState
{
    const float Friction = 4;
    const float SpringBack = 12;

    /// <summary>How quickly the content comes to where the wheel has sent it.</summary>
    const float WheelPace = 18;
    Vector2 speed;
    Vector2 wheeled;
    bool isHeld;

    public Element? Content { get; set; }
    public bool IsHorizontal { get; set; }
    public bool IsVertical { get; set; } = true;

    /// <summary>Whether the player may move the content.</summary>
    public bool IsLocked { get; set; }

    public event Action? Scrolled;

    public Vector2 NormalizedPosition
    {
        get
        {
            // Rows that came in this frame count already.
            Canvas.LayOutAll();
            var room = Room;
            var at = Offset;
            return new Vector2(room.X > 0 ? -at.X / room.X : 0, room.Y > 0 ? -at.Y / room.Y : 1);
        }
        set
        {
            Canvas.LayOutAll();
            speed = wheeled = Vector2.Zero;
            Offset = -value * Room;
        }
    }

    /// <summary>Shows the end of the content that is read first.</summary>
    public void JumpToStart() => JumpTo(new Vector2(0, 1));

    /// <summary>Brings a row into the middle, as far as the content reaches.</summary>
    public void JumpTo(Element row) => JumpTo(PositionFor(row));

    public Tween GlideTo(Element row, float seconds = 0.3f)
    {
        Halt();
        return new Tween(this, seconds, () =>
        {
            var from = NormalizedPosition;
            var to = PositionFor(row);
            return t => Offset = -Vector2.Lerp(from, to, t) * Room;
        }).InRealTime();
    }

    protected override void Created() => Owner.GetOrAdd<Mask>();

    protected override void LateFrame()
    {
        if (Content is null || isHeld)
            return;
        // Screens move in real time: a halted game still lets its lists be read.
        var seconds = Math.Min(0.1f, (float)Host.Current.Clock.RealDelta.TotalSeconds);
        var at = Offset;
        var inside = Vector2.Clamp(at, -Room, Vector2.Zero);
        if (inside != at)
        {
            speed = wheeled = Vector2.Zero;
            var next = Vector2.Lerp(at, inside, Math.Min(1, SpringBack * seconds));
            Offset = Vector2.DistanceSquared(next, inside) < 0.01f ? inside : next;
        }
        else if (wheeled != Vector2.Zero)
        {
            var way = wheeled.LengthSquared() < 0.25f ? wheeled : wheeled * (1 - MathF.Exp(-WheelPace * seconds));
            wheeled -= way;
            Offset = at + way;
        }
        else if (speed != Vector2.Zero)
        {
            Offset = at + (speed * seconds);
            speed *= MathF.Exp(-Friction * seconds);
            if (speed.LengthSquared() < 4)
                speed = Vector2.Zero;
        }
    }

    protected override void Disabled()
    {
        Halt();
        isHeld = false;
    }

    object IKeepsState.State { get => NormalizedPosition; set => JumpTo((Vector2)value); }

    bool IDragReceiver.AcceptsDrag(Vector2 way) =>
        !IsLocked && (MathF.Abs(way.X) > MathF.Abs(way.Y) ? IsHorizontal && Room.X > 0 : IsVertical && Room.Y > 0);

    void IDragReceiver.DragStarted(Touch touch)
    {
        Halt();
        isHeld = true;
    }

    void IDragReceiver.Dragged(Touch touch)
    {
        var way = touch.Delta / (Owner.Element!.Canvas?.Scale ?? 1) * Axes;
        var room = Room;
        var at = Offset;
        // Beyond its end the content follows the finger only half the way.
        if (at.X + way.X > 0 || at.X + way.X < -room.X)
            way.X /= 2;
        if (at.Y + way.Y > 0 || at.Y + way.Y < -room.Y)
            way.Y /= 2;
        Offset = at + way;
        // The last bit of the way ends somewhere within its frame, and would seem slow.
        if (Host.Current.Touches.Touches.Contains(touch))
            speed = Vector2.Lerp(speed, way / Math.Max(0.001f, (float)Host.Current.Clock.RealDelta.TotalSeconds), 0.5f);
    }

    void IDragReceiver.DragEnded(Touch touch)
    {
        isHeld = false;
        if (touch.Delta == Vector2.Zero)
            speed = Vector2.Zero;
    }

    bool IWheelReceiver.Wheel(float pixels)
    {
        var room = Room;
        if (IsLocked || Content is null || (IsVertical ? room.Y : room.X) <= 0)
            return false;
        speed = Vector2.Zero;
        var way = IsVertical ? new Vector2(0, -pixels) : new Vector2(pixels, 0);
        wheeled = Vector2.Clamp(Offset + wheeled + way, -room, Vector2.Zero) - Offset;
        return true;
    }

    void JumpTo(Vector2 position)
    {
        Halt();
        NormalizedPosition = position;
    }

    /// <summary>Ends whatever moves the content.</summary>
    void Halt()
    {
        Tween.Kill(this);
        speed = wheeled = Vector2.Zero;
    }

    /// <summary>How far the content reaches beyond the window.</summary>
    Vector2 Room => Content is null
        ? Vector2.Zero
        : Vector2.Max(Vector2.Zero, Content.Size - Owner.Element!.Size) * Axes;

    Vector2 Axes => new(IsHorizontal ? 1 : 0, IsVertical ? 1 : 0);

    /// <summary>Where the content's lower left corner stands in the window, along the axes that move.</summary>
    Vector2 Offset
    {
        get
        {
            if (Content is null)
                return Vector2.Zero;
            var corner = new Vector2(Content.LocalPosition.X, Content.LocalPosition.Y) + Content.Area.Min - Owner.Element!.Area.Min;
            // Content that is smaller than the window hangs from its top.
            return (corner - new Vector2(0, Math.Max(0, Owner.Element.Height - Content.Height))) * Axes;
        }
        set
        {
            if (Content is null)
                return;
            var moved = value - Offset;
            if (moved == Vector2.Zero)
                return;
            Content.Position += moved;
            Scrolled?.Invoke();
        }
    }

    Vector2 PositionFor(Element row)
    {
        Canvas.LayOutAll();
        var room = Room;
        var center = Content!.Pose.ToLocal(row.Pose.ToWorld(new Vector3(row.Area.Center, 0)));
        var from = new Vector2(center.X, center.Y) - Content.Area.Min - (Owner.Element!.Size / 2);
        return Vector2.Clamp(new Vector2(room.X > 0 ? from.X / room.X : 0, room.Y > 0 ? from.Y / room.Y : 1), Vector2.Zero, Vector2.One);
    }
}
