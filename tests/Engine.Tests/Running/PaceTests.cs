using System.Numerics;

namespace Brinewake.Engine.Tests;

public sealed class PaceTests : SceneTest
{
    [Fact]
    public void Only_what_comes_to_an_end_and_the_player_need_every_frame()
    {
        var thing = new SceneObject("Thing");
        var animator = thing.Add(new Animator().With("Turn", new Animation(0.2f, static (_, _) => { })));
        var sparks = thing.Add(new Particles { Burst = 3, PlaysAtOnce = false, Life = (0.2f, 0.2f) });
        thing.Add(new Particles { Rate = 20 });
        thing.RotateTo(new Vector3(0, 5, 0), 1).Loop(kind: LoopKind.BackAndForth);
        Tween.Timer(thing, 60, static () => { });
        (string What, Action Do)[] reasons =
        [
            ("a tween", () => thing.MoveTo(Vector3.One, 0.2f)), ("an animation", () => animator.Fire("Turn")), ("a burst", sparks.Play),
            ("the mouse", () => Host.Touches.Move(0, new Vector2(20, Host.Clock.Frame))), ("the wheel", () => Host.Touches.Wheel(1)),
            ("a key", () => Host.Keys.Press(Key.Tab)),
        ];
        foreach (var (what, act) in reasons)
        {
            Step(seconds: 1);
            Assert.True(Host.Pace.IsCalm, $"not calm before {what}");
            act();
            Step(3);
            Assert.False(Host.Pace.IsCalm, $"calm in spite of {what}");
        }
    }

    [Fact]
    public void After_a_minute_without_a_touch_nobody_seems_to_watch()
    {
        Step(seconds: 50);
        Assert.False(Host.Pace.IsUnwatched);
        Step(seconds: 11);
        Assert.True(Host.Pace.IsUnwatched);
        Host.Touches.Move(0, new Vector2(20, 20));
        Assert.False(Host.Pace.IsUnwatched);
    }
}
