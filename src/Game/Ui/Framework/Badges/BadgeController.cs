namespace Quarvel.Corvane.Interface;

/// <summary>
/// A small mark on a red ground that says that something waits. Without anything it hides, and so do all when the player wants none.
/// It counts when it comes into view; what it counts tells it of changes by <see cref="OnUpdateCounter"/>.
/// </summary>
public abstract class BadgeController : Component
{
    public const float Height = 26;
    const int Most = 99;
    static event Action? OnForceUpdate;

    /// <summary>How much waits.</summary>
    public abstract int Count { get; }

    /// <summary>What is seen of it.</summary>
    protected SceneObject GoBadge { get; private set; } = null!;
    protected Label TextCount { get; private set; } = null!;

    /// <summary>Lets all badges in view count anew.</summary>
    public static void ForceUpdateBadges() => OnForceUpdate?.Invoke();

    public void OnUpdateCounter()
    {
        if (!IsRunning)
            return;
        var count = Options.GameOptions.EnableRedBadges ? Count : 0;
        if (count > 0)
            SetCounter(Write(count));
        GoBadge.Active = count > 0;
    }

    protected virtual string Write(int count) => count > Most ? $"{Most}+" : Figures.Write(count);

    protected override void Created()
    {
        GoBadge = Kit.Box(Owner, "Mark");
        GoBadge.Add(new Plate { Image = Plates.Pill, Tint = Look.Alarm });
        TextCount = Kit.Note(GoBadge, align: TextAlign.Center, name: "Count");
        (TextCount.Style, TextCount.Tint, TextCount.Wraps) = (Look.Note with { LineHeight = 1 }, Look.Text, false);
    }

    protected override void Enabled()
    {
        OnForceUpdate += OnUpdateCounter;
        OnUpdateCounter();
    }

    protected override void Disabled() => OnForceUpdate -= OnUpdateCounter;

    void SetCounter(string text)
    {
        TextCount.Text = text;
        Owner.Element!.Width = Math.Max(Height, TextCount.PreferredWidth + 14);
    }
}
