namespace Quarvel.Corvane.Interface;

/// <summary>A badge whose number its owner keeps, such as that of the messages nobody has read.</summary>
public sealed class BadgeChatMessage : BadgeController
{
    int count;

    public override int Count => count;

    public void SetCount(int newCount)
    {
        count = Math.Max(0, newCount);
        OnUpdateCounter();
    }

    public void Reset() => SetCount(0);
    public void Increment() => SetCount(count + 1);
    public void Subtract(int read) => SetCount(count - read);
}
