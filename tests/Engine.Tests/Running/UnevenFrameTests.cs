namespace Brinewake.Engine.Tests;

/// <summary>What becomes of game time when frames are long, short or slowed down.</summary>
public sealed class UnevenFrameTests : IDisposable
{
    readonly UnevenHost host = new();
    readonly Counter counter = new SceneObject("Counter").Add(new Counter());

    sealed class UnevenHost() : Host(new HostSettings())
    {
        public void Run(double milliseconds) => RunFrame(TimeSpan.FromMilliseconds(milliseconds));
    }

    sealed class Counter : Component
    {
        public int Ticks { get; private set; }

        protected override void Tick() => Ticks++;
    }

    [Fact]
    public void After_a_stall_at_most_five_ticks_are_made_up()
    {
        host.Run(3000);
        Assert.Equal((5, TimeSpan.FromSeconds(0.25), TimeSpan.FromSeconds(3)), (counter.Ticks, host.Clock.Time, host.Clock.RealTime));
        host.Run(1);
        Assert.Equal(5, counter.Ticks);
    }

    [Fact]
    public void Ticks_follow_the_game_time_whatever_the_frames_last()
    {
        for (var frame = 0; frame < 60; frame++)
            host.Run(1000 / 60.0);
        Assert.Equal(49, counter.Ticks); // sixty frames of 16.6666 ms lack a breath to a second
        host.Run(1);
        host.Clock.Scale = 0.5;
        host.Run(200);
        Assert.Equal(55, counter.Ticks);
        host.Clock.Scale = 0;
        host.Run(200);
        Assert.Equal(55, counter.Ticks);
    }

    public void Dispose() => host.Dispose();
}
