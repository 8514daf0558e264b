namespace Brinewake.Engine;

/// <summary>What an element has answered to the groups around it. What was never asked has no bearing on them.</summary>
sealed class Wishes
{
    public float? MinWidth { get; set; }
    public float? PreferredWidth { get; set; }
    public (float For, float Wish)? Height { get; set; }
}
