namespace Brinewake.Engine;

/// <summary>
/// A run without a window, stepped by hand. A frame lasts 20 ms and runs one tick, so fifty frames are exactly a second.
/// The wall clock moves with the frames.
/// </summary>
public partial class HeadlessHost : Host
{
    public static readonly TimeSpan FrameLength = TimeSpan.FromMilliseconds(20);
    static readonly DateTimeOffset start = new(2026, 5, 4, 12, 0, 0, TimeSpan.Zero);

    public HeadlessHost(HostSettings? settings = null) : this(settings, new Wall()) { }

    HeadlessHost(HostSettings? settings, Wall wall) : base(
        (settings ?? new HostSettings()) with { Now = () => start + wall.Elapsed, Seed = settings?.Seed ?? 1 })
    {
        this.wall = wall;
        Platform = new HeadlessPlatform();
    }

    readonly Wall wall;

    /// <summary>Raised after each frame, for who watches the run or keeps pace with it.</summary>
    public event Action? Stepped;

    public void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
        {
            wall.Elapsed += FrameLength;
            RunFrame(FrameLength);
            Stepped?.Invoke();
        }
    }

    /// <summary>Reports what a window would when the player minimises it, or brings it back.</summary>
    public void Minimise(bool minimised = true) => RaiseMinimised(minimised);

    public void Step(double seconds) => Step(FramesIn(seconds));

    static int FramesIn(double seconds) => (int)Math.Round(TimeSpan.FromSeconds(seconds) / FrameLength);

    sealed class HeadlessPlatform : Platform
    {
        public override void TurnWindow(bool isHigh)
        {
            var screen = Current.Screen;
            if (screen.Height > screen.Width != isHigh)
                screen.Resize(screen.Height, screen.Width);
        }
    }

    sealed class Wall
    {
        public TimeSpan Elapsed;
    }
}
