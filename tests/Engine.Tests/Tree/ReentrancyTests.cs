/*
 * Lets components destroy, remove, move or create things from inside their own callbacks and
 * checks that the tree stays whole. An Actor writes down its creation and destruction and runs the
 * actions a test gives it when it is enabled, disabled or destroyed; the tests then compare the
 * list, the children or the roots.
 */
namespace Brinewake.Engine.Tests;

/// <summary>Callbacks may change the tree that is just calling them.</summary>
public sealed class ReentrancyTests : SceneTest
{
    readonly List<string> calls = [];

    sealed class Actor(string name, List<string> calls) : Component
    {
        public Action<Actor>? WhenDisabled { get; init; }
        public Action<Actor>? WhenDestroyed { get; init; }
        public Action<Actor>? WhenEnabled { get; init; }

        protected override void Created() => calls.Add($"{name} created");

        protected override void Enabled() => WhenEnabled?.Invoke(this);

        protected override void Disabled() => WhenDisabled?.Invoke(this);

        protected override void Destroyed()
        {
            calls.Add($"{name} destroyed");
            WhenDestroyed?.Invoke(this);
        }
    }

    [Fact]
    public void What_destroys_itself_while_it_is_switched_off_is_destroyed_once()
    {
        var thing = new SceneObject("Thing");
        // Destroy calls Disabled, which calls Destroy on the same object again; the inner call
        // must not bring a second Destroyed.
        thing.Add(new Actor("a", calls) { WhenDisabled = static actor => actor.Owner.Destroy() });
        thing.Destroy();
        var removed = new SceneObject("Other").Add(new Actor("b", calls) { WhenDisabled = static actor => actor.Remove() });
        removed.Remove();
        Assert.Equal(["a created", "a destroyed", "b created", "b destroyed"], calls);
    }

    [Fact]
    public void A_component_that_was_removed_before_it_woke_never_wakes()
    {
        var thing = new SceneObject("Thing") { Active = false };
        Actor? second = null;
        // The object is off, so this runs only at Active = true, when second is set; on a live
        // object it would still be null.
        thing.Add(new Actor("a", calls) { WhenEnabled = _ => second!.Remove() });
        second = thing.Add(new Actor("b", calls));
        thing.Active = true;
        Assert.Equal(["a created"], calls);
    }

    [Fact]
    public void A_destroyed_object_cannot_come_back_into_the_tree()
    {
        var parent = new SceneObject("Parent");
        var gone = new SceneObject("Gone", parent);
        var leaving = new SceneObject("Leaving", parent);
        // Thrown inside a callback, the refusal is logged; thrown to the test itself, as for gone
        // below, it reaches the caller.
        leaving.Add(new Actor("a", calls) { WhenDisabled = _ => leaving.SetParent(null) });
        ExpectError("Actor on Parent/Leaving failed");
        gone.Destroy();
        leaving.Destroy();
        gone.SiblingIndex = 0;
        Assert.Throws<InvalidOperationException>(() => gone.SetParent(parent));
        Assert.Empty(parent.Children);
        Assert.DoesNotContain(leaving, Host.Scenes.Roots);
    }

    [Fact]
    public void A_scene_ends_although_its_objects_keep_making_new_ones()
    {
        // Each destroyed ghost makes the next, so a scene that cleared until nothing was left
        // would not end.
        Haunt();
        Host.Scenes.Register("Next", static () => new SceneObject("Newcomer"));
        Host.Scenes.Load("Next");
        Step();
        Assert.Equal(["Newcomer"], Host.Scenes.Current.Roots.Select(static root => root.Name));
        Assert.Contains(Said, static line => line.Contains("Ghost", StringComparison.Ordinal));

        void Haunt() => new SceneObject("Ghost").Add(new Actor("ghost", []) { WhenDestroyed = _ => Haunt() });
    }
}
