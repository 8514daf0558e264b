using System.Numerics;

namespace Brinewake.Engine.Tests;

public sealed class TweenTests : SceneTest
{
    readonly SceneObject moved;
    readonly List<string> calls = [];

    public TweenTests() => moved = new SceneObject("Moved");

    [Fact]
    public void A_tween_waits_starts_moves_and_ends_exactly()
    {
        moved.MoveTo(new Vector3(10, 0, 0), 1).With(Ease.Linear).After(0.5f, () => calls.Add("started")).WhenDone(() => calls.Add("done"));
        Step(seconds: 0.48);
        Assert.Empty(calls);
        moved.Pose.Position = new Vector3(2, 0, 0); // the start is read when it begins to move
        Step(seconds: 0.52);
        Assert.Equal(6, moved.Pose.Position.X, 0.01f);
        Step(seconds: 0.5);
        Assert.Equal(new Vector3(10, 0, 0), moved.Pose.Position);
        Assert.Equal(["started", "done"], calls);
    }

    /// <summary>What comes in would stand in its place for a frame otherwise, and come in after that.</summary>
    [Fact]
    public void A_tween_shows_its_start_in_the_frame_in_which_it_is_made()
    {
        Host.Post(() => Count(1).WhenDone(() => Count(5)));
        Host.Post(() => Tween.Timer(moved, 0, () => calls.Add("at once")));
        Host.Stepped += () => calls.Add("|");
        Step(4);
        Assert.Equal("1 | 1.5 at once | 2 5 | 5.5 |", string.Join(' ', calls));

        Tween Count(float from) => Tween.Value(moved, from, from + 1, 0.04f, value => calls.Add(FormattableString.Invariant($"{value}"))).With(Ease.Linear);
    }

    [Fact]
    public void Killing_by_target_completes_nothing()
    {
        Tween.Timer(moved, 0.1f, () => calls.Add("timer"));
        var other = Tween.Timer(this, 0.1f, () => calls.Add("other"));
        Tween.Kill(moved);
        Step(seconds: 0.2);
        Assert.Equal(["other"], calls);
        Assert.False(other.IsAlive);
        moved.MoveTo(Vector3.One, 1).WhenDone(() => calls.Add("ghost"));
        moved.Destroy();
        Step(seconds: 2);
        Assert.Equal(["other"], calls);
    }

    [Theory]
    [InlineData(LoopKind.Restart, 0.5f, 0.5f)]
    [InlineData(LoopKind.BackAndForth, 0.5f, 0f)]
    [InlineData(LoopKind.Add, 1.5f, 2f)]
    public void Loops_restart_come_back_or_add_up(LoopKind kind, float inSecondRound, float atEnd)
    {
        var value = 0f;
        Tween.Value(moved, 0, 1, 1, now => value = now).With(Ease.Linear).Loop(2, kind);
        Step(seconds: 1.5);
        Assert.Equal(inSecondRound, value, 0.01f);
        Step(seconds: 0.6);
        Assert.Equal(kind == LoopKind.Restart ? 1 : atEnd, value, 0.01f);
    }

    [Fact]
    public void Punches_come_back_to_rest()
    {
        moved.PunchScale(Vector3.UnitY, 0.5f, vibrato: 4);
        moved.PunchRotation(Vector3.UnitZ, 0.5f);
        Step(seconds: 0.1);
        Assert.NotEqual(Vector3.One, moved.Pose.Scale);
        Assert.NotEqual(Vector3.Zero, moved.Pose.Angles);
        Step(seconds: 0.5);
        Assert.Equal(Vector3.One, moved.Pose.Scale);
        Assert.Equal(Vector3.Zero, moved.Pose.Angles);
    }

    [Theory]
    [InlineData(10.1f)] // a little more than 10.1 as a float
    [InlineData(0.7f)]
    [InlineData(65.3f)]
    public void Lengths_that_no_float_can_hold_end_in_their_frame(float seconds)
    {
        Tween.Timer(moved, seconds, () => calls.Add("timer"));
        new SceneObject("Worker").Add(new Canvas()).After(seconds, () => calls.Add("routine"));
        Step((int)Math.Round(seconds * 50) - 1);
        Assert.Empty(calls);
        Step();
        Assert.Equal(["routine", "timer"], calls);
    }

    [Fact]
    public void Nothing_moves_what_has_been_destroyed()
    {
        moved.Destroy();
        var tween = moved.MoveTo(Vector3.One, 0.1f).WhenDone(() => calls.Add("ghost"));
        tween.Restart();
        Step(seconds: 1);
        Assert.False(tween.IsAlive);
        Assert.Empty(calls);
    }

    [Fact]
    public void A_tween_that_begins_anew_as_it_ends_keeps_its_pace()
    {
        Tween? timer = null;
        timer = Tween.Timer(moved, 0.2f, () =>
        {
            calls.Add("round");
            timer!.Restart();
        });
        Step(seconds: 0.6);
        Assert.Equal(3, calls.Count);
    }

    [Fact]
    public void Completing_a_tween_early_calls_what_waits_for_its_end_once()
    {
        Tween? tween = null;
        tween = Tween.Value(moved, 0, 1, 1, _ => tween!.Complete()).After(1, () => calls.Add("started")).WhenDone(() => calls.Add("done"));
        tween.Complete();
        Step(seconds: 3);
        Assert.Equal(["started", "done"], calls);
    }
}
