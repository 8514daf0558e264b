using System.Numerics;

namespace Quarvel.Corvane.Interface;

/// <summary>A strip through which a text runs from right to left.</summary>
public sealed class TextScroller : Component
{
    const float UnitsPerSecond = 25;
    float width;
    float textLength;
    float remaining;
    bool repeat;

    /// <summary>The text that moves, on an element whose left edge its position places.</summary>
    public required Label MovingText { get; init; }

    public void SetText(string text, bool isRepeat)
    {
        Owner.Active = true;
        MovingText.Text = text;
        if (width == 0)
            width = Owner.Element!.Width;
        textLength = MovingText.PreferredWidth;
        MovingText.Owner.Element!.Width = textLength;
        repeat = isRepeat;
        Begin();
    }

    protected override void Frame()
    {
        if (remaining <= 0)
            return;
        var way = UnitsPerSecond * Host.Current.Clock.DeltaSeconds;
        MovingText.Owner.Element!.Position -= new Vector2(way, 0);
        remaining -= way;
        if (remaining > 0)
            return;
        if (repeat)
            Begin();
        else
            Owner.Active = false;
    }

    void Begin()
    {
        remaining = textLength + width;
        var text = MovingText.Owner.Element!;
        text.Position = new Vector2(width / 2, text.Position.Y);
    }
}
