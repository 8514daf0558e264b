namespace Brinewake.Engine;

/// <summary>
/// A lamp that shines along its forward axis. A directional one takes the place of the world's sun while it is on. The world has
/// one of each kind at a time: the one that was switched on last.
/// </summary>
public sealed class Light : Component
{
    public LightKind Kind { get; init; }
    public Rgba Color { get; set; } = Rgba.White;

    /// <summary>The whole angle of a spot's cone in degrees.</summary>
    public float Angle { get; set; } = 45;

    /// <summary>Where a spot has faded to nothing.</summary>
    public float Range { get; set; } = 20;

    protected override void Enabled() => Host.Current.World.Lights.Add(this);
    protected override void Disabled() => Host.Current.World.Lights.Remove(this);
}
