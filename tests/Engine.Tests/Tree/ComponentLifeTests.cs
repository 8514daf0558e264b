/*
 * Checks when the engine calls a component's steps, by having components write them into a list. A
 * test builds scene objects, adds a Witness, moves time on with Step and compares the list,
 * clearing it where only the next steps count. The list and the two events belong to the test's
 * instance, which xUnit makes anew for each test, so no test sees another's calls.
 */
namespace Brinewake.Engine.Tests;

public sealed class ComponentLifeTests : SceneTest
{
    readonly List<string> calls = [];

    /// <summary>
    /// The list is handed in, since a nested class has no access to the test's instance; a test can
    /// pass another list to keep steps out of the comparison, as it does for "b".
    /// </summary>
    sealed class Witness(string name, List<string> calls) : Component
    {
        protected override void Created() => calls.Add($"{name} created");
        protected override void Enabled() => calls.Add($"{name} enabled");
        protected override void Started() => calls.Add($"{name} started");
        protected override void Tick() => calls.Add($"{name} tick");
        protected override void Frame() => calls.Add($"{name} frame");
        protected override void LateFrame() => calls.Add($"{name} late");
        protected override void Disabled() => calls.Add($"{name} disabled");
        protected override void Destroyed() => calls.Add($"{name} destroyed");
    }

    [Fact]
    public void Steps_come_in_their_order()
    {
        var thing = new SceneObject("Thing");
        thing.Add(new Witness("a", calls));
        Assert.Equal(["a created", "a enabled"], calls);
        calls.Clear();
        Step();
        Assert.Equal(["a started", "a tick", "a frame", "a late"], calls);
        calls.Clear();
        thing.Destroy();
        Assert.Equal(["a disabled", "a destroyed"], calls);
    }

    [Fact]
    public void Components_of_a_switched_off_object_wake_when_it_is_first_switched_on()
    {
        var parent = new SceneObject("Parent") { Active = false };
        var child = new SceneObject("Child", parent);
        // With the parent off, even Created waits; switching the parent on runs it inside the
        // setter, without a Step.
        child.Add(new Witness("a", calls));
        Step();
        Assert.Empty(calls);
        parent.Active = true;
        Assert.Equal(["a created", "a enabled"], calls);
        parent.Active = false;
        parent.Active = true;
        Assert.Equal(["a created", "a enabled", "a disabled", "a enabled"], calls);
    }

    event Action? Warmed;
    event Action<int>? Cooled;

    [Fact]
    public void A_followed_value_shows_now_and_after_each_change_until_its_follower_goes()
    {
        var degrees = 3;
        var asleep = new SceneObject("Asleep") { Active = false };
        var awake = new SceneObject("Awake");
        // The object is off, so the list gets no "a created", yet Follow hands over the current 3
        // at once and later changes too.
        asleep.Add(new Witness("a", calls))
            .Follow(new LiveValue<int>(() => degrees, told => Warmed += told, told => Warmed -= told), now => calls.Add($"a {now}"));
        // Warmed carries no value, so its follower reads degrees again and gets 4; Cooled carries
        // one, so its follower gets the 2 it was told, not the 4 in degrees.
        awake.Add(new Witness("b", [])).Follow(new LiveValue<int>(() => degrees, told => Cooled += told, told => Cooled -= told), now => calls.Add($"b {now}"));
        degrees = 4;
        Warmed?.Invoke();
        Cooled?.Invoke(2);
        Assert.Equal(["a 3", "b 3", "a 4", "b 2"], calls);
        asleep.Destroy();
        awake.Destroy();
        // An event without handlers is null, so this shows that destroying the object took the
        // handler off.
        Assert.Null(Warmed);
        Assert.Null(Cooled);
    }

    [Fact]
    public void What_is_destroyed_reads_as_none_at_once()
    {
        var parent = new SceneObject("Parent");
        var child = new SceneObject("Child", parent);
        var witness = child.Add(new Witness("a", calls));
        child.Destroy();
        // The reference is still held, so only the type's own == can call it null. Assert.Null
        // looks at the bare reference, which is why Alive first turns it into a real null.
        Assert.True(child == null);
        Assert.True(witness == null);
        Assert.Null(witness.Alive());
        Assert.Empty(parent.Children);
        Assert.Null(Host.Scenes.Find<Witness>());
    }

    [Fact]
    public void A_failing_component_is_logged_with_its_path_and_the_others_go_on()
    {
        var parent = new SceneObject("Parent");
        new SceneObject("Broken", parent).Add(new Broken());
        parent.Add(new Witness("a", calls));
        ExpectError("Broken on Parent/Broken failed");
        Step();
        Assert.Contains("a frame", calls);
    }

    sealed class Broken : Component
    {
        protected override void Frame() => throw new InvalidOperationException("on purpose");
    }

    [Fact]
    public void Objects_may_come_and_go_in_the_middle_of_a_frame()
    {
        var victim = new SceneObject("Victim");
        var killer = new SceneObject("Killer").Add(new Killer { Victim = victim, Calls = calls });
        // Added after the killer, whose Frame must come before the victim's for "victim frame" to
        // stay out of the list.
        victim.Add(new Witness("victim", calls));
        Step();
        Assert.DoesNotContain("victim frame", calls);
        Assert.Equal(1, killer.Frames);
        Step();
        Assert.Contains("late comer frame", calls);
    }

    sealed class Killer : Component
    {
        public required SceneObject Victim { get; init; }
        public required List<string> Calls { get; init; }
        public int Frames { get; private set; }

        protected override void Frame()
        {
            // Frames is 0 at the first call, so that one acts; later calls only count.
            if (Frames++ > 0)
                return;
            Victim.Destroy();
            new SceneObject("Late").Add(new Witness("late comer", Calls));
        }
    }

    sealed class Captain : Singleton<Captain>;

    [Fact]
    public void There_is_one_captain_and_he_survives_the_change_of_scenes()
    {
        Assert.False(Captain.IsAvailable);
        // The first reading of Instance makes the captain, on an object that bears the class's
        // name.
        var captain = Captain.Instance;
        Assert.Equal("Captain", captain.Owner.Name);
        var second = new SceneObject("Second");
        second.Add(new Captain());
        Assert.True(second == null);
        new SceneObject("Passenger");
        Host.Scenes.Register("Next", static () => new SceneObject("Newcomer"));
        var load = Host.Scenes.Load("Next");
        // Load only asks for the change; the next Step carries it out.
        Assert.False(load.IsDone);
        Step();
        Assert.True(load.IsDone);
        Assert.Same(captain, Captain.Instance);
        Assert.Null(Host.Scenes.FindObject("Passenger"));
        Assert.NotNull(Host.Scenes.FindObject("Newcomer"));
    }
}
