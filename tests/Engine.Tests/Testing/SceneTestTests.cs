using System.Globalization;
using System.Numerics;

namespace Brinewake.Engine.Tests;

/// <summary>What the base of all other tests holds against a test.</summary>
public sealed class SceneTestTests
{
    static event Action? Rang;
    static string? remembered;

    sealed class Example : SceneTest
    {
        public new HeadlessHost Host => base.Host;
        public Button Button { get; }

        public Example()
        {
            Button = Show(new Button());
            Button.Owner.Name = "Yes";
            Button.Owner.Element!.Place(Vector2.Zero, Vector2.Zero, Vector2.Zero, new Vector2(10), new Vector2(100, 40));
        }

        public new void Tap(string path) => base.Tap(path);
        public new void Step(int frames) => base.Step(frames);
        public new void ExpectError(string words) => base.ExpectError(words);
        public new SeparateRun StartRun(string name) => base.StartRun(name);
        public new void In(SeparateRun run, Action action) => base.In(run, action);
        public void Restart() => RestartProcess(saves: true);
    }

    [Theory]
    [InlineData("There is no object \"Canvas/No\". Buttons are: Yes.", "Canvas/No")]
    [InlineData("Canvas/Yes is covered by Canvas/Curtain", "Yes", "covered")]
    [InlineData("Canvas/Yes is switched off", "Yes", "locked")]
    [InlineData("Canvas/Yes lies off the screen", "Yes", "far")]
    [InlineData("Canvas/Yes is not shown", "Yes", "hidden")]
    [InlineData("Canvas/Yes takes no touches", "Yes", "passed by")]
    public void A_tap_that_cannot_arrive_names_the_obstacle(string complaint, string path, string? state = null)
    {
        using var example = new Example();
        var (button, clicks) = (example.Button, 0);
        button.Clicked += () => clicks++;
        switch (state)
        {
            case "covered":
                var curtain = new SceneObject("Curtain", button.Owner.Parent);
                curtain.Add(new Element()).Fill();
                curtain.Add(new Picture { TakesTouches = true });
                break;
            case "locked":
                button.IsInteractable = false;
                break;
            case "far":
                button.Owner.Element!.Position = new Vector2(-500, 0);
                break;
            case "hidden":
                button.Owner.Parent!.Active = false;
                break;
            case "passed by":
                button.Owner.Add(new ElementGroup { TakesTouches = false });
                break;
        }
        var failure = Assert.ThrowsAny<Exception>(() => example.Tap(path));
        Assert.Contains(complaint, failure.Message, StringComparison.Ordinal);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void A_tap_clicks()
    {
        using var example = new Example();
        var clicks = 0;
        example.Button.Clicked += () => clicks++;
        example.Tap("Canvas/Yes");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Errors_fail_the_test_unless_they_were_expected()
    {
        var surprised = new Example();
        surprised.Host.Log.Error("the boiler burst");
        Assert.Contains("the boiler burst", Assert.ThrowsAny<Exception>(surprised.Dispose).Message, StringComparison.Ordinal);
        var incomplete = new Example();
        incomplete.Host.Assets.Load<Image>("Coal");
        Assert.Contains("Coal", Assert.ThrowsAny<Exception>(incomplete.Dispose).Message, StringComparison.Ordinal);
        var prepared = new Example();
        prepared.ExpectError("boiler");
        prepared.Host.Log.Error("the boiler burst");
        prepared.Dispose();
        var disappointed = new Example();
        disappointed.ExpectError("boiler");
        Assert.Contains("boiler", Assert.ThrowsAny<Exception>(disappointed.Dispose).Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // a lambda with a local variable hides its component in a class of the compiler's
    public void A_destroyed_component_may_not_stay_subscribed(bool hasLocals)
    {
        var example = new Example();
        new SceneObject("Ringer").Add(new Listener { HasLocals = hasLocals });
        remembered = "from this test";
        var failure = Assert.ThrowsAny<Exception>(example.Dispose);
        Assert.Contains("SceneTestTests.Rang by Listener", failure.Message, StringComparison.Ordinal);
        Assert.Null(Rang);
        Assert.Null(remembered);
    }

    sealed class Listener : Component
    {
        int rings;
        public bool HasLocals { get; init; }

        protected override void Created()
        {
            var step = HasLocals ? 2 : 1;
            if (HasLocals)
                Rang += () => rings += step;
            else
                Rang += () => rings++;
        }
    }

    [Fact]
    public void Runs_of_one_test_share_nothing_but_the_clock()
    {
        using var example = new Example();
        var other = example.StartRun("Other");
        remembered = "here";
        example.Host.Preferences.Set("place", "here");
        example.In(other, () =>
        {
            Assert.Null(remembered);
            remembered = "there";
            example.Host.Preferences.Set("place", "there");
            example.Restart();
            Assert.Equal((null, "there"), (remembered, example.Host.Preferences.Get("place", "")));
            example.Step(3);
            Assert.Throws<OutOfReachException>(() => example.Tap("Yes"));
        });
        Assert.Equal(("here", "here"), (remembered, example.Host.Preferences.Get("place", "")));
        var frame = other.Host.Clock.Frame;
        example.Tap("Yes");
        Assert.Equal(frame + 2, other.Host.Clock.Frame);
        other.IsAsleep = true;
        example.Step(1);
        Assert.Equal(frame + 2, other.Host.Clock.Frame);
    }

    [Fact]
    public void Each_test_has_its_data_its_culture_and_its_chance()
    {
        var before = CultureInfo.CurrentCulture;
        string? folder;
        int drawn;
        using (var first = new Example())
        {
            Assert.Equal("0,5", $"{0.5}");
            folder = first.Host.Settings.DataFolder;
            drawn = first.Host.Chance.Range(0, int.MaxValue);
        }
        Assert.False(Directory.Exists(folder));
        Assert.Equal(before, CultureInfo.CurrentCulture);
        using var second = new Example();
        Assert.Equal(drawn, second.Host.Chance.Range(0, int.MaxValue));
    }
}
