namespace Quarvel.Corvane.Interface;

/// <summary>The universal blueprints that a match has brought.</summary>
sealed class UniBlueprintListEntry : Component
{
    Label textCounter = null!;

    public int CurrentCount { get; private set; }

    public void SetCounter(int count)
    {
        CurrentCount = count;
        Write(count);
    }

    public void AnimateCount(int targetCount, float duration)
    {
        Tween.Whole(this, CurrentCount, targetCount, duration, count => Write((int)count));
        CurrentCount = targetCount;
    }

    protected override void Created()
    {
        Owner.Add(new Plate { Image = Plates.Card, Reach = Plates.Shadow, TakesTouches = true });
        Kit.Sign(Owner, Icon.Blueprint, Look.Foam, 52).Owner.Element!.Place(new(0.5f), new(0.5f), new(0.5f), new(0, 18), new(52));
        textCounter = Kit.Figure(Owner, "+0", TextAlign.Center, "Amount");
        (textCounter.Tint, textCounter.Style) = (Look.Gain, Look.Figure with { Size = 28 });
        textCounter.Owner.Element!.Place(default, new(1, 0), new(0.5f, 0), new(0, 14), new(-16, 34));
        this.Explained("Windows/Universal blueprints");
    }

    void Write(int count) => textCounter.Text = "+" + QVHelper.GetScoreFormat(count);
}
