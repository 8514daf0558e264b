namespace Brinewake.Engine;

/// <summary>
/// Whether every frame counts. While only the sea moves and what floats on it, every other frame is enough and spares half the power.
/// </summary>
public sealed class Pace(FrameClock clock)
{
    /// <summary>Who plays on after a moment must not meet a slow frame.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(0.5);

    /// <summary>Whoever has done nothing for so long looks elsewhere.</summary>
    static readonly TimeSpan attention = TimeSpan.FromMinutes(1);
    TimeSpan lastMotion;
    TimeSpan lastTouch;

    public bool IsCalm => clock.RealTime - lastMotion > patience;

    /// <summary>Whether nobody seems to sit before the screen. A laptop's battery lasts longer then.</summary>
    public bool IsUnwatched => IsCalm && Rest > attention;

    /// <summary>For how long the player has touched neither mouse nor keys.</summary>
    public TimeSpan Rest => clock.RealTime - lastTouch;

    /// <summary>Something moves that must look smooth.</summary>
    public void Hurry() => lastMotion = clock.RealTime;

    /// <summary>The player does something.</summary>
    public void Wake() => lastTouch = lastMotion = clock.RealTime;
}
