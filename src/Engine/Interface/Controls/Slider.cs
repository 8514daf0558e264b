using System.Numerics;

namespace Brinewake.Engine;

/// <summary>A value along a line. Only the player's own hand raises <see cref="Moved"/>.</summary>
public sealed class Slider : Control, ITouchReceiver, IDragReceiver
{
    float value;
    float valueBefore;

    public event Action<float>? Moved;

    /// <summary>Raised when the player lets go.</summary>
    public event Action<float>? Settled;

    public float Min { get; set; }
    public float Max { get; set; } = 1;

    /// <summary>The distance of two allowed values; 0 allows all.</summary>
    public float Step { get; set; }

    /// <summary>Grows with the value; anchored inside the slider.</summary>
    public Element? Bar { get; set; }

    /// <summary>Stands at the value.</summary>
    public Element? Knob { get; set; }

    public float Value
    {
        get => value;
        set
        {
            this.value = Allowed(value);
            Show();
        }
    }

    protected override void Started() => Show();

    void ITouchReceiver.TouchStarted(Touch touch)
    {
        valueBefore = value;
        Follow(touch.Position);
    }

    void ITouchReceiver.TouchEnded(Touch touch, bool isClick)
    {
        // A finger that was put here only to scroll the page leaves no trace.
        if (!isClick)
            Choose(valueBefore);
        else
            Settle();
    }

    bool IDragReceiver.AcceptsDrag(Vector2 way) => Answers && MathF.Abs(way.X) >= MathF.Abs(way.Y);
    void IDragReceiver.Dragged(Touch touch) => Follow(touch.Position);
    void IDragReceiver.DragEnded(Touch touch) => Settle();

    bool Answers => IsInteractable && ElementGroup.Allows(this);

    void Settle()
    {
        if (!Answers)
            return;
        valueBefore = value;
        Settled?.Invoke(value);
    }

    void Follow(Vector2 finger)
    {
        if (!Answers || ((Knob ?? Bar)?.ParentElement ?? Owner.Element) is not { } track)
            return;
        var at = track.ToLocal(finger).X - track.Area.X;
        Choose(Min + ((Max - Min) * Math.Clamp(at / Math.Max(1, track.Width), 0, 1)));
    }

    void Choose(float wanted)
    {
        var before = value;
        Value = wanted;
        if (value != before)
            Moved?.Invoke(value);
    }

    float Allowed(float wanted)
    {
        if (Step > 0)
            wanted = Min + (MathF.Round((wanted - Min) / Step) * Step);
        return Math.Clamp(wanted, Min, Max);
    }

    void Show()
    {
        var part = Max > Min ? (value - Min) / (Max - Min) : 0;
        if (Bar is { } bar)
            bar.AnchorMax = new Vector2(part, bar.AnchorMax.Y);
        if (Knob is { } knob)
            (knob.AnchorMin, knob.AnchorMax) = (new Vector2(part, knob.AnchorMin.Y), new Vector2(part, knob.AnchorMax.Y));
    }
}
