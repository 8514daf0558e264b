namespace Quarvel.Corvane.Tests.Ui.Shared;

/// <summary>How a present is told: at its own pace, or as fast as the player likes.</summary>
public sealed class PresentStageTests : GameTest
{
    public PresentStageTests() : base(culture: "en-US") => GoldCurrency.Set(1250);

    string Balance => Find<Label>("GoldDisplay/Amount").Text;

    [Fact]
    public void The_thing_lands_then_come_the_words_then_the_amount_and_only_then_the_balance_rises()
    {
        var isClosed = false;
        TrialWindow.ShowWindow(250, () => isClosed = true);
        Step(seconds: 0.6);
        Assert.Equal(("1,000", 0f), (Balance, Find("Words/Title").Get<ElementGroup>()!.Opacity));
        StepUntil(() => Find("Words/Title").Get<ElementGroup>()!.Opacity == 1, 5, "the title has come");
        Assert.Equal(("1,000", 0f), (Balance, Find("Words/Gold").Get<ElementGroup>()!.Opacity));
        StepUntil(() => Find<Label>("Words/Gold/Amount").Text == "+250", 5, "the amount has counted up");
        StepUntil(() => Balance == "1,250", 5, "the balance has risen");
        Tap("Close");
        Step(seconds: 1);
        Assert.True(isClosed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_has_landed_has_its_own_size(bool isFast)
    {
        Options.GameOptions.EnableFastResultsScreen = isFast;
        TrialWindow.ShowWindow(250);
        Step(seconds: 6);
        Assert.Equal(1, Find("Room/Thing").Pose.Scale.X, 0.001f);
    }

    [Fact]
    public void The_first_touch_ends_the_show_and_the_next_one_closes_the_window()
    {
        TrialWindow.ShowWindow(250);
        Step(seconds: 0.4);
        Press(Key.Escape);
        Assert.Equal(("1,250", "+250", 1f), (Balance, Find<Label>("Words/Gold/Amount").Text, Find("Words/Buttons").Get<ElementGroup>()!.Opacity));
        Press(Key.Escape);
        Step(seconds: 0.5);
        Assert.True(WindowManager.WindowIsVisible);
        Press(Key.Escape);
        Step(seconds: 0.5);
        Assert.False(WindowManager.WindowIsVisible);
    }

    [Fact]
    public void After_an_interruption_everything_shows_at_once_and_what_is_won_meanwhile_is_counted_on()
    {
        TrialWindow.ShowWindow(250);
        Step(seconds: 0.4);
        TextWindow.ShowWindow("Fog", "", priority: WindowPriority.Alert);
        Step(seconds: 0.5);
        WindowManager.CloseCurrentWindow();
        Step(seconds: 0.6);
        Assert.Equal("+250", Find<Label>("Words/Gold/Amount").Text);
        GoldCurrency.Set(1500);
        TrialWindow.Instance.Win(500);
        Assert.Equal(("1,250", "+250"), (Balance, Find<Label>("Words/Gold/Amount").Text));
        Step(seconds: 4);
        Assert.Equal(("1,500", "+500"), (Balance, Find<Label>("Words/Gold/Amount").Text));
    }

    [Fact]
    public void When_the_window_turns_the_show_goes_on_with_the_words_below()
    {
        TrialWindow.ShowWindow(250);
        Step(seconds: 1);
        Host.Screen.Resize(540, 960);
        Step(seconds: 6);
        var (thing, words) = (Find("Room/Thing").Element!, Find("Panes/Words").Element!);
        Assert.True(thing.ToScreen(thing.Area.Center).Y > words.ToScreen(words.Area.Center).Y + 100);
        Assert.Equal(("1,250", "+250"), (Balance, Find<Label>("Words/Gold/Amount").Text));
        Tap("Close");
        Step(seconds: 0.5);
        Assert.False(WindowManager.WindowIsVisible);
    }

    sealed class TrialWindow : PresentWindow<TrialWindow, int>
    {
        PresentGain gold = null!;

        public static void ShowWindow(int gold, Action? closed = null) => Open(gold, closed: closed);
        public void Win(int amount) => gold.Set(amount);
        protected override void Fill(int request) => gold.Set(request);
        protected override void BuildPresent() => gold = Stage.AddGain(CurrencyType.Gold);
    }
}
