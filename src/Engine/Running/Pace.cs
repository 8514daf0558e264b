namespace Brinewake.Engine;

/// <summary>
/// Whether every frame counts. While only the sea moves and what floats on it, every other frame is enough and spares half the power.
/// </summary>
public sealed class Pace(FrameClock clock)
{
    /// <summary>Who plays on after a moment must not meet a slow frame.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(0.5);
    TimeSpan lastMotion;

    public bool IsCalm => clock.RealTime - lastMotion > patience;

    /// <summary>Something moves that must look smooth, or the player does something.</summary>
    public void Hurry() => lastMotion = clock.RealTime;
}
