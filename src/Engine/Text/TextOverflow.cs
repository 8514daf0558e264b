namespace Brinewake.Engine;

/// <summary>What happens to a text that is larger than its element.</summary>
public enum TextOverflow
{
    /// <summary>It stands out.</summary>
    Visible,

    /// <summary>Its last word gives way to an ellipsis.</summary>
    Ellipsis,

    /// <summary>It gets smaller until it fits.</summary>
    Shrink,
}
