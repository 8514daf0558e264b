namespace Quarvel.Corvane.Tests.Ui.Framework;

public sealed class PanelTests : SceneTest
{
    readonly List<string> calls = [];
    SceneObject canvas = null!;
    TestPanel a = null!;
    TestPanel b = null!;
    TestPanel c = null!;

    public PanelTests() => BuildScene();

    void BuildScene()
    {
        canvas = new SceneObject("Canvas");
        canvas.Add(new TestInterface { Left = () => calls.Add("left") });
        (a, b, c) = (Add("A"), Add("B"), Add("C"));
        var back = Kit.SquareButton(canvas, Icon.Back);
        back.Owner.Add(new BackButton());
    }

    TestPanel Add(string name) => new SceneObject(name, canvas).Add(new TestPanel());

    static string Current => Panel.CurrentPanel?.Owner.Name ?? "";

    void Start()
    {
        a.PopIn();
        Step(seconds: 0.3);
    }

    [Fact]
    public void Of_several_panels_asked_for_during_a_transition_the_last_opens()
    {
        Start();
        Assert.False(b.Owner.Active);
        a.OpenPanel(b);
        Step();
        a.OpenPanel(a);
        a.OpenPanel(c);
        Step(seconds: 0.6);
        Assert.Equal("B", Current);
        Step(seconds: 0.6);
        Assert.Equal("C", Current);
        Assert.Equal((false, false, true), (a.Owner.Active, b.Owner.Active, c.Owner.Active));
    }

    [Fact]
    public void The_back_button_and_the_back_key_lead_to_the_previous_panel()
    {
        Start();
        a.OpenPanel(b);
        Step(seconds: 0.7);
        TextWindow.ShowWindow("Wait", "");
        Step(seconds: 0.3);
        Press(Key.Escape);
        Step(seconds: 0.7);
        Assert.Equal("B", Current);
        Tap("Canvas/Back");
        Step(seconds: 0.7);
        Assert.Equal("A", Current);
        Assert.False(Find("Canvas/Back").Active);
        a.OpenPanel(b);
        Step(seconds: 0.7);
        b.OpenPanel(c);
        Step(seconds: 0.7);
        foreach (var expected in (string[])["B", "A", "A"])
        {
            Assert.Empty(calls);
            Press(Key.Escape);
            Step(seconds: 0.7);
            Assert.Equal(expected, Current);
        }
        Assert.Equal(["left"], calls);
    }

    [Fact]
    public void Who_leaves_listens_no_more_and_a_page_that_changes_meanwhile_locks_nothing()
    {
        var pages = AddPages(a);
        Start();
        a.OpenPanel(b);
        Step();
        Assert.False(a.Buttons[0].Answers);
        pages[0].OpenPage(pages[1]);
        Step(seconds: 1);
        Assert.Equal(("B", false), (Current, Panel.TransitionPlaying));
    }

    [Fact]
    public void A_pop_in_cancels_the_pop_out_that_still_runs()
    {
        Start();
        a.PopOut(() => calls.Add("gone"));
        Step();
        a.PopIn(() => calls.Add("back"));
        Step(seconds: 1);
        Assert.Equal(["back"], calls);
        Assert.True(a.Owner.Active);
    }

    [Fact]
    public void A_scene_that_goes_in_the_middle_of_a_transition_does_not_lock_the_next()
    {
        Host.Scenes.Register("Next", BuildScene);
        Start();
        a.OpenPanel(b);
        Step();
        Host.Scenes.Load("Next");
        Step(2);
        Assert.False(Panel.TransitionPlaying);
        Assert.Equal("", Current);
        Start();
        a.OpenPanel(b);
        Step(seconds: 0.7);
        Assert.Equal("B", Current);
    }

    [Fact]
    public void Large_buttons_come_from_alternating_sides_and_skip_who_is_kept_out()
    {
        Start();
        var from = a.Buttons.Select(static button => button.Owner.Active).ToArray();
        Assert.Equal([true, false, true], from);
        a.PopOut();
        Step(seconds: 0.2);
        Assert.True(a.Buttons[0].Pose.Position.X < 0);
        Assert.True(a.Buttons[2].Pose.Position.X > 0);
    }

    [Fact]
    public void A_page_leads_back_to_where_it_was_opened_first()
    {
        var pages = AddPages(a);
        Start();
        Go(0, 1);
        Go(1, 2);
        Go(2, 1);
        Press(Key.Escape);
        Step(seconds: 0.6);
        Assert.Equal([true, false, false], pages.Select(static page => page.Owner.Active));
        Press(Key.Escape);
        Assert.Equal(["left"], calls);

        void Go(int from, int to)
        {
            pages[from].OpenPage(pages[to]);
            Step(seconds: 0.6);
            Assert.True(pages[to].Owner.Active);
        }
    }

    static TestPage[] AddPages(Panel panel)
    {
        var pages = ((string[])["One", "Two", "Three"]).Select(name => new SceneObject(name, panel.Owner).Add(new TestPage())).ToArray();
        panel.CurrentPage = pages[0];
        return pages;
    }

    sealed class TestPanel : Panel
    {
        public IReadOnlyList<LargeButton> Buttons => ListLargeButtons;

        protected override void Build()
        {
            TfInterface = Kit.Box(Owner);
            for (var i = 0; i < 3; i++)
                Kit.LargeButton(Kit.Box(TfInterface, width: 400, height: 84), "EASY").IsVisible = i != 1;
        }
    }

    sealed class TestPage : Page;

    sealed class TestInterface : InterfaceManager
    {
        public required Action Left { get; init; }

        public override void Leave() => Left();
        protected override void Build() { }
    }
}
