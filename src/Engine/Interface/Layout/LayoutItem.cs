namespace Brinewake.Engine;

/// <summary>What an element asks of the group that arranges it. What is not set comes from its content, else from its own size.</summary>
public sealed class LayoutItem : Component
{
    public float? MinWidth { get; set; }
    public float? MinHeight { get; set; }
    public float? PreferredWidth { get; set; }
    public float? PreferredHeight { get; set; }

    /// <summary>The element's share of the room that is left over; 0 takes none.</summary>
    public float FlexibleWidth { get; set; }
    public float FlexibleHeight { get; set; }

    /// <summary>Leaves the element where it is.</summary>
    public bool IsIgnored { get; set; }

    protected override void Enabled() => Owner.Element?.RequestLayout();
}
