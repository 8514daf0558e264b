namespace Quarvel.Corvane.Tests;

/// <summary>Base of the game's tests: its content is there, and a scene on whose interface windows can show.</summary>
public abstract class GameTest : SceneTest
{
    readonly bool showsContent;

    /// <summary>Whole matches that nobody sees go many times faster without content.</summary>
    protected GameTest(int width = 1280, int height = 720, string culture = "tr-TR", bool showsContent = true) : base(width, height, culture)
    {
        this.showsContent = showsContent;
        Furnish();
    }

    /// <summary>The scene's interface: what a test puts here stands below the windows.</summary>
    protected SceneObject Interface { get; private set; } = null!;

    protected override void RestartProcess(bool saves = false)
    {
        base.RestartProcess(saves);
        Furnish();
    }

    protected override SceneObject MakeCanvas() => Interface;

    /// <summary>What the pointer brings when it rests on a part, line after line.</summary>
    protected string ReadBubble(SceneObject part)
    {
        Host.Touches.Move(0, default);
        Step();
        Host.Touches.Move(0, PlaceOf(part));
        Step(seconds: 1);
        return string.Join(" | ", Find("Bubble").GetAllInTree<Label>().Select(static label => Markup.Strip(label.Text)));
    }

    /// <summary>For scenes that a test registers itself.</summary>
    protected static SceneObject MakeInterface() => new SceneObject("Interface").Add(new Stage()).Room;

    void Furnish()
    {
        if (showsContent)
            BuiltInContent.Register(Host.Assets);
        Interface = MakeInterface();
    }

    sealed class Stage : InterfaceManager
    {
        public SceneObject Room => Screens;

        protected override void Build() { }
    }
}
