namespace Brinewake.Engine;

/// <summary>What shows itself in its object's rectangle on a canvas.</summary>
public abstract class Visual : Component
{
    /// <summary>Multiplies the visual's own colours.</summary>
    public Rgba Tint { get; set; } = Rgba.White;

    /// <summary>Whether touches end here instead of reaching what lies behind.</summary>
    public bool TakesTouches { get; set; }

    /// <summary>Draws into the element's area; the painter already stands in its pose and opacity.</summary>
    protected internal abstract void Paint(Painter painter, Area area);
}
