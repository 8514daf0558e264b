namespace Brinewake.Engine;

/// <summary>What shows itself in the world, to the cameras that see its object's layer.</summary>
public abstract class WorldVisual : Component
{
    /// <summary>Lower queues are drawn first; from 2500 on the farther one is drawn before the nearer one.</summary>
    public virtual int Queue { get; set; } = 3000;

    protected override void Enabled() => Host.Current.World.Visuals.Add(this);
    protected override void Disabled() => Host.Current.World.Visuals.Remove(this);

    protected internal abstract void Paint(WorldPainter painter);
}
