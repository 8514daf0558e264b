namespace Brinewake.Engine;

/// <summary>Moves the parts of its object by animations that are fired by trigger name.</summary>
public sealed class Animator : Component
{
    readonly Dictionary<string, Animation> animations = [];
    Animation? playing;
    TimeSpan at;

    public string? Playing { get; private set; }
    public float Speed { get; set; } = 1;

    public Animator With(string trigger, Animation animation)
    {
        animations[trigger] = animation;
        return this;
    }

    public bool Has(string trigger) => animations.ContainsKey(trigger);

    /// <summary>Begins an animation; an unknown trigger is said once and changes nothing.</summary>
    public bool Fire(string trigger)
    {
        if (!animations.TryGetValue(trigger, out var animation))
        {
            Host.Current.Log.Missing($"{Owner.Name} has no animation \"{trigger}\".");
            return false;
        }
        (Playing, playing, at) = (trigger, animation, TimeSpan.Zero);
        animation.Pose(Owner, 0);
        return true;
    }

    public void Stop() => (Playing, playing) = (null, null);

    protected override void Frame()
    {
        if (playing is not { } animation)
            return;
        Host.Current.Pace.Hurry();
        at += Host.Current.Clock.Delta * Speed;
        var seconds = (float)at.TotalSeconds;
        if (animation.Loops)
            animation.Pose(Owner, (float)(at.TotalSeconds % animation.Seconds));
        else if (seconds < animation.Seconds)
            animation.Pose(Owner, seconds);
        else
        {
            animation.Pose(Owner, animation.Seconds);
            Stop();
            if (animation.Next is { } next)
                Fire(next);
        }
    }
}
