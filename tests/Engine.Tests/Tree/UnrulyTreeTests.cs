/*
 * Runs a random tree for 300 frames per seed and checks it against the rules after each frame. The
 * callbacks of a Rascal go through Tell, which records the step, throws if it is out of order and
 * then calls Misbehave; that may change the tree and so bring on further callbacks. In the end the
 * roots are destroyed, and each Rascal must have been destroyed as often as created.
 */
namespace Brinewake.Engine.Tests;

/// <summary>Components that do anything to each other at any moment, and rules that hold nevertheless.</summary>
public sealed class UnrulyTreeTests : SceneTest
{
    const int MostObjects = 60;
    readonly List<SceneObject> all = [];
    /// <summary>
    /// Keeps destroyed ones too, unlike all, since the last check covers every Rascal made.
    /// </summary>
    readonly List<Rascal> rascals = [];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void The_tree_keeps_its_rules_whatever_its_components_do(int seed)
    {
        Host.Chance.Seed(seed);
        for (var frame = 0; frame < 300; frame++)
        {
            if (all.Count < MostObjects)
                Add(null);
            Step();
            all.RemoveAll(static thing => thing.IsDestroyed);
            all.ForEach(Check);
        }
        // Destroying changes Roots, so a copy is walked.
        Host.Scenes.Roots.ToList().ForEach(static root => root.Destroy());
        Assert.All(rascals, static rascal => Assert.True(rascal.IsDestroyed && !rascal.IsOn && rascal.Farewells == rascal.Births, rascal.Story));
    }

    void Add(SceneObject? parent)
    {
        var thing = new SceneObject($"Thing {rascals.Count}", parent);
        all.Add(thing);
        for (var i = 0; i < 2 && !thing.IsDestroyed; i++)
        {
            var rascal = new Rascal(this);
            // Listed before Add, whose callbacks may already misbehave and even destroy thing;
            // hence the IsDestroyed test in the loop.
            rascals.Add(rascal);
            thing.Add(rascal);
        }
    }

    static void Check(SceneObject thing)
    {
        // A root has no parent, so only its own switch counts.
        Assert.Equal(thing.Active && (thing.Parent?.ActiveInTree ?? true), thing.ActiveInTree);
        Assert.Contains(thing, thing.Parent?.Children ?? thing.Scene.Roots);
        Assert.DoesNotContain(thing.Children, static child => child.IsDestroyed);
        Assert.All(
            thing.GetAll<Rascal>(),
            static rascal => Assert.True(rascal.IsOn == rascal.IsRunning && rascal.IsRunning == (rascal.On && rascal.Owner.ActiveInTree),
            rascal.Story));
    }

    void Misbehave(Rascal self)
    {
        var chance = Host.Chance;
        if (all.Count == 0 || !chance.Percent(12))
            return;
        var other = chance.Pick(all);
        switch (chance.Range(0, 10))
        {
            case 0 or 1:
                other.Destroy();
                break;
            case 2 or 3:
                other.Active = !other.Active;
                break;
            case 4:
                self.On = !self.On;
                break;
            // Moving an object under its own descendant would close a ring. Where a guard fails,
            // no case matches and nothing happens.
            case 5 when !other.IsDestroyed && !self.Owner.IsWithin(other) && !other.IsWithin(self.Owner):
                Move(self.Owner, other);
                break;
            case 6 when !other.IsDestroyed && all.Count < MostObjects:
                Add(other);
                break;
            case 7:
                self.Remove();
                break;
            case 8 when self is { IsDestroyed: false, IsOn: true }:
                self.After(0.05, () => Misbehave(self));
                break;
            case 9:
                // The timer hangs on other but acts for self, which may be destroyed by then.
                Tween.Timer(other, 0.05f, () => Misbehave(self));
                break;
        }
    }

    static void Move(SceneObject moved, SceneObject to)
    {
        try
        {
            moved.SetParent(to);
        }
        catch (InvalidOperationException refusal)
        {
            // The moved object may be in the middle of its own destruction, so this one refusal is
            // allowed; another message fails the assertion.
            Assert.Contains("is being destroyed", refusal.Message, StringComparison.Ordinal);
        }
    }

    sealed class Rascal(UnrulyTreeTests test) : Component
    {
        readonly List<string> story = [];
        public bool IsOn { get; private set; }
        public int Births { get; private set; }
        public int Farewells { get; private set; }
        public string Story => $"{Owner.Name}: {string.Join(", ", story.TakeLast(12))}";

        protected override void Created() => Tell("created", !IsOn && Births++ == 0);
        /// <summary>
        /// The assignment is the last operand: the old state is tested, then IsOn changes before
        /// Tell can lead back here through Misbehave.
        /// </summary>
        protected override void Enabled() => Tell("enabled", !IsOn && (IsOn = true));
        /// <summary>
        /// Tested before Tell adds the step, so the first "started" passes and a second fails.
        /// </summary>
        protected override void Started() => Tell("started", IsOn && !story.Contains("started"));
        protected override void Tick() => Tell("tick", IsOn && story.Contains("started"));
        protected override void Frame() => Tell("frame", IsOn && story.Contains("started"));
        protected override void LateFrame() => Tell("late frame", IsOn && story.Contains("started"));
        protected override void Disabled() => Tell("disabled", IsOn && !(IsOn = false));
        protected override void Destroyed() => Tell("destroyed", !IsOn && Farewells++ == 0);

        /// <summary>A step out of place is thrown, and logged, which fails the test.</summary>
        void Tell(string step, bool isInPlace)
        {
            // Added first, so that a thrown story ends with the step that was out of place.
            story.Add(step);
            if (!isInPlace)
                throw new InvalidOperationException(Story);
            test.Misbehave(this);
        }
    }
}
