namespace Brinewake.Engine;

/// <summary>What an element asks of the group that arranges it. What is not set comes from its content, else from its own size.</summary>
public sealed class LayoutItem : Component
{
    public float? MinWidth { get; set => Set(ref field, value); }
    public float? MinHeight { get; set => Set(ref field, value); }
    public float? PreferredWidth { get; set => Set(ref field, value); }
    public float? PreferredHeight { get; set => Set(ref field, value); }

    /// <summary>The element's share of the room that is left over; 0 takes none.</summary>
    public float FlexibleWidth { get; set => Set(ref field, value); }
    public float FlexibleHeight { get; set => Set(ref field, value); }

    /// <summary>Leaves the element where it is.</summary>
    public bool IsIgnored { get; set => Set(ref field, value); }

    protected override void Enabled() => Ask();

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsRunning)
            Ask();
    }

    void Ask() => Owner.Parent?.Element?.RequestLayout();
}
